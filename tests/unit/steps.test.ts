import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { accepted } from '@/flows/accepted'
import { carryOut } from '@/flows/carryOut'
import { useFormStep } from '@/flows/useFormStep'
import { feedback } from '@/platform/feedback'
import { installStack, open, topPage } from '@/platform/pages/stack'
import { request } from '@/utils/request'

/** A back end that books: how often it has, and what happens to the request and to the questions about it. */
let booked = 0
let sent = 0
const book = () => {
  booked++
  return Response.json({ code: 200 })
}
const cut = () => Promise.reject(new TypeError('Failed to fetch'))
const late = () => Promise.reject(new DOMException('', 'TimeoutError'))
const held = async () => Response.json({ code: 200, data: booked })

let onBooking: () => Response | Promise<Response>
let onQuestion: () => Promise<Response>

const step = (how: { byAnyone?: boolean } = {}) =>
  carryOut({
    ...how,
    send: () => request('POST', '/book'),
    holds: async () => {
      const answer = await accepted(() => request<number>('GET', '/booked'))
      return answer && answer.data! > 0
    },
  })

/** Time passes until the step has ended. */
async function run(how?: { byAnyone?: boolean }) {
  const outcome = step(how)
  await vi.advanceTimersByTimeAsync(30_000)
  return outcome
}

beforeEach(async () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.spyOn(console, 'error').mockImplementation(() => {})
  booked = 0
  sent = 0
  onQuestion = held
  vi.stubGlobal('fetch', (url: string) => {
    if (url.endsWith('/booked')) return onQuestion()
    sent++
    return onBooking()
  })
  installStack(
    () => async () => ({ default: {} }),
    () => {},
  )
  await open('/pages/index/index', 'relaunch')
})
afterEach(() => vi.useRealTimers())

type Case = [name: string, booking: typeof onBooking, outcome: string, booked: number, notice?: string]

test.each<Case>([
  ['carried out', book, 'done', 1],
  ['cut before it arrives', cut, 'refused', 0, '网络不稳，没有成功，请再试一次'],
  ['carried out, its answer cut', () => (book(), cut()), 'done', 1],
  ['carried out, its answer late', () => (book(), late()), 'done', 1],
  ['carried out only after its time', () => (setTimeout(book, 3000), late()), 'done', 1],
  ['answered by a gateway', () => (book(), new Response('', { status: 504 })), 'done', 1],
  ['refused', () => Response.json({ code: 500, msg: '时间冲突' }), 'refused', 0, '时间冲突'],
  ['500 without a message', () => Response.json({ code: 500 }), 'refused', 0, '后端接口异常'],
  ['answered without a word', () => new Response(''), 'refused', 0, '后端接口异常'],
  ['500 although carried out', () => (book(), Response.json({ code: 500 })), 'done', 1],
  ['the session has ended', () => Response.json({ code: 401 }), 'refused', 0, '登录失效，请重新登录'],
  ['a plain 401', () => new Response('no', { status: 401 }), 'refused', 0, '登录失效，请重新登录'],
])('%s: the screen says what the back end holds', async (_name, booking, outcome, times, text) => {
  onBooking = booking
  const result = step()
  const notices = new Set<string | undefined>()
  for (let second = 0; second < 10; second++) {
    await vi.advanceTimersByTimeAsync(1000)
    notices.add(feedback.notice?.text)
  }
  expect([await result, booked]).toEqual([outcome, times])
  expect([...notices].filter(Boolean)).toEqual(text ? [text] : [])
  expect(feedback.masks).toHaveLength(0)

  if (topPage()!.route !== 'pages/index/index') return
  onBooking = book // the line is good again, and the user tries once more
  if (outcome === 'refused') expect([await run(), booked]).toEqual(['done', 1])
})

test('a refusal is believed where its reason can also be why something has gone', async () => {
  onBooking = () => (book(), Response.json({ code: 500, msg: '已开始执行，不能删除' }))
  expect(await run({ byAnyone: true })).toBe('refused')
  onBooking = () => (book(), cut())
  expect(await run({ byAnyone: true })).toBe('done')
})

test('while nobody knows, nothing is sent again', async () => {
  onBooking = () => (book(), cut())
  onQuestion = cut
  expect(await run()).toBe('unknown')
  expect(await run()).toBe('unknown')
  expect(sent).toBe(1)
  onQuestion = held
  expect([await run(), sent, booked]).toEqual(['done', 1, 1])
})

const form = (asked: string[] = []) =>
  useFormStep({
    send: () => request('POST', '/book'),
    async holds({ time }: { time: string }) {
      asked.push(time)
      return (await request<number>('GET', '/booked')).data! > 0
    },
    done: () => {},
  })

test('a form that is refused does not pass for saved because a colleague has sent another', async () => {
  onBooking = () => (book(), Response.json({ code: 500, msg: '该客户已有未完成的工单' }))
  expect(await form()({ time: '9:00' })).toBe(false)
  expect(feedback.notice?.text).toBe('该客户已有未完成的工单')
})

test('who changes a form while nobody knows learns that only the first one is saved', async () => {
  const asked: string[] = []
  const submit = form(asked)
  onBooking = () => (book(), cut())
  onQuestion = cut
  const first = submit({ time: '9:00' })
  await vi.advanceTimersByTimeAsync(30_000)
  expect(await first).toBe(false)
  onQuestion = held
  const isDone = submit({ time: '10:00' })
  await vi.advanceTimersByTimeAsync(1000)
  expect(feedback.notice?.text).toBe('上一次提交已成功，之后的修改没有保存')
  expect([await isDone, booked, new Set(asked)]).toEqual([true, 1, new Set(['9:00'])])
})

test('a form goes out though the answer to another step of its page was lost', async () => {
  onBooking = cut
  onQuestion = cut
  await run()
  onBooking = book
  const asked: string[] = []
  const isDone = form(asked)({ time: '9:00' })
  await vi.advanceTimersByTimeAsync(1000)
  expect([await isDone, booked, asked]).toEqual([true, 1, []])
})

test('what travels with photos or sound gets time for it', async () => {
  const timeout = vi.spyOn(AbortSignal, 'timeout')
  onBooking = book
  await request('POST', '/book', { remark: 'x' })
  await request('POST', '/book', { voice: 'x'.repeat(1_000_000) })
  expect(timeout.mock.calls[0]![0]).toBe(6000)
  expect(timeout.mock.calls[1]![0]).toBeGreaterThan(120_000)
})
