import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { NoPlace, recentPlace } from '@/flows/sign/locate'
import { useSignStep } from '@/flows/sign/useSignStep'
import { feedback } from '@/platform/feedback'
import { getFix } from '@/platform/position'
import { $storage } from '@/platform/storage'
import { readSignIn, readSignOut } from '@/records/signAnswers'
import { RequestFailure, SERVICE_FAULT, type ApiResult } from '@/utils/request'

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

const done = async () => ({ code: 200 })

function signIn({
  locate = async () => ({ lnglat: '1,2' }),
  check = done,
  held,
  holds = async () => held,
  mismatch,
}: {
  locate?: () => Promise<{ lnglat: string }>
  check?: () => Promise<ApiResult>
  held?: boolean
  holds?: () => Promise<boolean | undefined>
  mismatch?: () => Promise<boolean>
}) {
  const accepted = vi.fn()
  const refused = vi.fn()
  const step = useSignStep({
    maskText: '发起签到中',
    locate,
    isStandIn: ({ lnglat }) => !lnglat,
    check,
    photo: done,
    read: readSignIn,
    holds,
    accepted,
    refused,
    mismatch,
  })
  return { step, accepted, refused }
}

const noPlace = async () => {
  throw new NoPlace('手机没有找到当前位置')
}
const lost = async () => {
  throw new RequestFailure('网络异常，请检查网络连接')
}

test.each([
  ['without a position', { locate: noPlace }, '手机没有找到当前位置', 'lost'],
  ['without an answer', { check: lost, held: false }, '网络异常，请检查网络连接', 'unheard'],
  ['while nobody knows', { check: lost }, '网络异常，请检查网络连接', 'unheard'],
  [
    'where a stand-in for the place is refused',
    { locate: async () => ({ lnglat: '' }), check: async () => refusal('未获取到有效定位') },
    '未获取到有效定位',
    'lost',
  ],
  [
    'after a fault of the service',
    { check: async () => refusal(SERVICE_FAULT) },
    SERVICE_FAULT,
    'unconfirmed',
  ],
  ['too far away', { check: async () => refusal('不在签到范围内') }, '不在签到范围内'],
  [
    'for a position that the user declines to correct',
    { check: async () => refusal(MISMATCH), mismatch: async () => false },
    '',
  ],
])('the pop-up offers the other ways %s, and tells why', async (_, way, reason, problem = 'far') => {
  const { step, accepted } = signIn(way)
  const ended = step.start()
  await vi.advanceTimersByTimeAsync(10_000)
  await ended
  expect(step).toMatchObject({ relocating: true, reason, problem })
  expect(accepted).not.toHaveBeenCalled()
  expect(feedback.masks).toHaveLength(0)
})

test('the pop-up names the setting where the phone keeps the position to itself, whatever the screen made of it', async () => {
  const refuse = (_: unknown, refused: (error: object) => void) => refused({ code: 1 })
  vi.stubGlobal('navigator', { geolocation: { getCurrentPosition: refuse } })
  await getFix().catch(() => {})
  const { step } = signIn({ locate: noPlace })
  await step.start()
  expect(step.reason).toBe('手机不允许本应用获取位置，请在手机设置中打开')
  vi.unstubAllGlobals()
})

test('a sign-in whose answer is lost counts once the back end holds it', async () => {
  const { step, accepted } = signIn({ check: lost, held: true })
  const ended = step.start()
  await vi.runAllTimersAsync()
  await ended
  expect(accepted).toHaveBeenCalledOnce()
})

test('a sign-in in doubt stays so until the back end has told what it holds', async () => {
  const check = vi.fn(async () => refusal('工单状态已变更')).mockImplementationOnce(lost)
  const holds = vi.fn(async (): Promise<boolean | undefined> => undefined)
  const { step, accepted } = signIn({ check, holds })
  for (const held of [undefined, undefined, true]) {
    holds.mockResolvedValue(held)
    const ended = step.start()
    await vi.runAllTimersAsync()
    await ended
  }
  expect(accepted).toHaveBeenCalledOnce()
})

test('a refusal is read to its end before the screen reacts', async () => {
  const { step, refused } = signIn({ check: async () => refusal('未到预约时间，无法签到') })
  const ended = step.start()
  await vi.advanceTimersByTimeAsync(1000)
  expect(feedback.notice?.text).toBe('未到预约时间，无法签到')
  expect(refused).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1000)
  await ended
  expect(refused).toHaveBeenCalledWith('position')
  expect(step.relocating).toBe(false)
})

test('a refusal leaves the page to the step that has begun since', async () => {
  const { step, refused } = signIn({ check: async () => refusal('未到预约时间，无法签到') })
  const older = step.start()
  await vi.advanceTimersByTimeAsync(1000)
  await signIn({}).step.start()
  await vi.runAllTimersAsync()
  await older
  expect(refused).not.toHaveBeenCalled()
})

test.each([
  ['the check', { check: async () => ({ code: 401 }) }],
  [
    'the search for the place',
    {
      async locate() {
        $storage.remove('token')
        throw new NoPlace('地图服务没有给出地址')
      },
    },
  ],
])('a session that ends with %s leaves the visit to the login page', async (_name, how) => {
  $storage.set('token', 'old')
  const { step, accepted, refused } = signIn(how)
  await step.start()
  expect(step.relocating).toBe(false)
  expect([accepted, refused].some((reaction) => reaction.mock.calls.length)).toBe(false)
})

test('a second tap does not send the check again', async () => {
  const check = vi.fn(done)
  const { step, accepted } = signIn({ check })
  await Promise.all([step.start(), step.start()])
  expect(check).toHaveBeenCalledOnce()
  expect(accepted).toHaveBeenCalledOnce()
})

test('the place is asked for again as soon as the line is back', async () => {
  $storage.set('lonLat', JSON.stringify({ location: '121.47,31.23', date: Date.now() }))
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('offline')))
  expect(await recentPlace()).toBeUndefined()
  const map = { infocode: '10000', regeocode: { formatted_address: '康宁路18号' } }
  vi.stubGlobal('fetch', async () => Response.json({ code: 200, msg: JSON.stringify(map) }))
  expect(await recentPlace()).toMatchObject({ address: '康宁路18号' })
})
