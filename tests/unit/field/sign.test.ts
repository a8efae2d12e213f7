import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { useSignStep } from '@/flows/sign/useSignStep'
import { feedback } from '@/platform/feedback'
import { readSignIn, readSignOut } from '@/records/signAnswers'
import type { ApiResult } from '@/utils/request'

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})
afterEach(() => void vi.useRealTimers())

const MISMATCH = '检测到当前用户的位置和系统位置不一致，是否需要核定位置？'
const refusal = (msg: string, data: unknown = null): ApiResult => ({ code: 500, msg, data })

test.each([
  [readSignIn, { code: 200, data: null }, 'accepted'],
  [readSignIn, refusal('未到预约时间，无法签到'), 'refused'],
  [readSignIn, refusal(MISMATCH), 'mismatch'],
  [readSignIn, refusal('距离客户地址过远'), 'far'],
  [readSignIn, refusal('服务时间未满足计划时间，无法签退！'), 'far'], // belongs to the sign-out
  [readSignIn, { code: 401, data: null }, 'ended'],
  [readSignOut, refusal('服务时间未满足计划时间，无法签退！'), 'refused'],
  [readSignOut, refusal(MISMATCH), 'far'],
])('%o reads %o as %s', (read, answer, kind) => {
  expect(read(answer).kind).toBe(kind)
})

test('a visit too soon after the last one tells the minutes to wait', () => {
  expect(readSignIn(refusal('未达到间隔时间，无法签到', 25))).toMatchObject({
    kind: 'refused',
    text: expect.stringContaining('请25分钟后签到！'),
    ms: 5000,
  })
})

function signIn(check: () => Promise<ApiResult | undefined>, mismatch?: () => Promise<boolean>) {
  const accepted = vi.fn()
  const refused = vi.fn()
  const photo = vi.fn()
  const step = useSignStep({
    maskText: '发起签到中',
    check,
    photo,
    read: readSignIn,
    accepted,
    refused,
    mismatch,
  })
  return { step, accepted, refused }
}

test.each([
  ['without a position', async () => undefined],
  ['without an answer', () => Promise.reject(new Error('offline'))],
  ['too far away', async () => refusal('距离客户地址过远')],
  ['for a position that the user declines to correct', async () => refusal(MISMATCH)],
])('the pop-up offers the other ways %s', async (_, check) => {
  const { step, accepted } = signIn(check, async () => false)
  await step.start()
  expect(step.relocating).toBe(true)
  expect(accepted).not.toHaveBeenCalled()
  expect(feedback.masks).toHaveLength(0)
})

test('a refusal is read to its end before the screen reacts', async () => {
  const { step, refused } = signIn(async () => refusal('无法重复签到'))
  const done = step.start()
  await vi.advanceTimersByTimeAsync(1000)
  expect(feedback.notice?.text).toBe('无法重复签到')
  expect(refused).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1000)
  await done
  expect(refused).toHaveBeenCalledWith('position')
  expect(step.relocating).toBe(false)
})

test('an ended session leaves the visit to the login page', async () => {
  const { step, accepted, refused } = signIn(async () => ({ code: 401, data: null }))
  await step.start()
  expect(step.relocating).toBe(false)
  expect([accepted, refused].some((reaction) => reaction.mock.calls.length)).toBe(false)
})

test('a second tap does not send the check again', async () => {
  const check = vi.fn(async () => ({ code: 200, data: null }))
  const { step, accepted } = signIn(check)
  await Promise.all([step.start(), step.start()])
  expect(check).toHaveBeenCalledOnce()
  expect(accepted).toHaveBeenCalledOnce()
})
