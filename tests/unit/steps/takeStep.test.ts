import { expect, test } from 'vitest'
import { listTells } from '@/flows/listTells'
import type { IsSent } from '@/flows/steps/subject'
import { takeStep, type Step } from '@/flows/steps/takeStep'
import { formatDate } from '@/utils/date'
import { feedback } from '@/platform/feedback'
import { topPage } from '@/platform/pages'
import { back, book, bookings, cut, held, late, pass, refuse, send } from './phone'

/** The same booking, known by what it says, by when it was made as well, or not at all. */
const WAYS = {
  holds: {
    holds: (isSent) => listTells(bookings(), (rows) => rows.some((row) => isSent({ time: row.time }))),
  },
  made: {
    holds: (isSent) => listTells(bookings(), (rows) => rows.some(({ time, made }) => isSent({ time }, made))),
  },
  guard: { guard: true },
} satisfies Record<string, Partial<Step>>
type Way = keyof typeof WAYS

const step = (time: string, way: Way = 'holds', more: Partial<Step> = {}) =>
  takeStep({
    about: 'visit/17',
    form: { time },
    send: (operIdentification) => send({ time, operIdentification }),
    text: '预约成功',
    ...WAYS[way],
    ...more,
  })

const NOT_DONE = '网络不稳，没有成功，请再试一次'
const UNKNOWN = '网络不稳，还不知道是否成功。再试一次时会先查明'

type Case = [name: string, booking: typeof back.onBooking, outcome: string, booked: number, notice: string]

test.each<Case>([
  ['carried out', book, 'done', 1, '预约成功'],
  ['cut before it arrives', cut, 'refused', 0, NOT_DONE],
  ['carried out, its answer cut', (one) => (book(one), cut()), 'done', 1, '预约成功'],
  ['carried out a moment later', (one) => (setTimeout(book, 1500, one), cut()), 'done', 1, '预约成功'],
  ['carried out, its answer late', (one) => (book(one), late()), 'done', 1, '预约成功'],
  ['carried out soon after its time', (one) => (setTimeout(book, 3000, one), late()), 'done', 1, '预约成功'],
  ['carried out long after its time', (one) => (setTimeout(book, 9000, one), late()), 'unknown', 1, UNKNOWN],
  ['answered by a gateway', (one) => (book(one), new Response('', { status: 504 })), 'done', 1, '预约成功'],
  ['refused', () => refuse('时间冲突'), 'refused', 0, '时间冲突'],
  ['500 without a message', () => refuse(), 'refused', 0, '后端接口异常'],
  ['answered without a word', () => new Response(''), 'refused', 0, '后端接口异常'],
  ['500 without a message although carried out', (one) => (book(one), refuse()), 'done', 1, '预约成功'],
  ['the session has ended', () => Response.json({ code: 401 }), 'refused', 0, '登录失效，请重新登录'],
])('%s: the user reads what the back end holds', async (_, booking, outcome, times, text) => {
  back.onBooking = booking
  const { result, notices } = await pass(step('9:00'), 15)
  expect([result, back.rows.length, notices]).toEqual([outcome, times, [text]])
  expect(feedback.masks).toHaveLength(0)
  if (topPage()!.route !== 'pages/index/index') return
  back.onBooking = book // the line is good again, and the user tries once more
  if (outcome !== 'done') expect([(await pass(step('9:00'))).result, back.rows.length]).toEqual(['done', 1])
})

/** What was sent at 9:00 is stored, and nobody knows. Then the phone starts anew. */
async function leaveInDoubt(way: Way) {
  Object.assign(back, { onBooking: (one: object) => (book(one), cut()), onQuestion: cut })
  expect((await pass(step('9:00', way))).result).toBe('unknown')
  topPage()!.doubts.clear()
  Object.assign(back, { onBooking: book, onQuestion: held })
}

test.each<Way>(['holds', 'made'])('known by "%s": after a restart nothing is stored twice', async (way) => {
  await leaveInDoubt(way)
  const { result, notices, asked } = await pass(step('9:00', way))
  expect([result, notices, asked, back.sent.length]).toEqual(['done', ['预约成功'], [], 1])
  expect(localStorage.doubts).toBe('{"":{}}')
})

const ANOTHER = '现在填写的也要提交吗'
test.each<[Way, agrees: boolean, asked: string[], stored: number]>([
  ['holds', true, [ANOTHER], 2],
  ['holds', false, [ANOTHER], 1],
  ['guard', true, ['可能会重复', ANOTHER], 2], // the back end has taken the number
  ['guard', false, ['可能会重复'], 1],
])('known by "%s": another record goes out if the user wants it (%s)', async (way, agrees, asked, stored) => {
  await leaveInDoubt(way)
  const told = await pass(step('10:00', way), 30, agrees)
  expect(told.asked).toEqual(asked.map((text) => expect.stringContaining(text)))
  expect(back.rows).toHaveLength(stored)
})

test.each<Way>(['holds', 'made'])(
  'known by "%s": a fault of the service stays in doubt while nobody can tell what it has done',
  async (way) => {
    back.onBooking = (one) => (book(one), refuse())
    back.onQuestion = cut
    const { result, notices } = await pass(step('9:00', way))
    expect([result, notices]).toEqual(['unknown', ['后端接口异常，还不知道是否成功。请稍后再试一次']])
    Object.assign(back, { onBooking: book, onQuestion: held })
    expect([(await pass(step('9:00', way))).result, back.rows.length]).toEqual(['done', 1])
  },
)

test('a long upload that the phone has given up can still arrive: its next try waits for that', async () => {
  back.onBooking = async (one) => {
    setTimeout(book, 90_000, one)
    await new Promise((resolve) => setTimeout(resolve, 70_000))
    return late()
  }
  expect((await pass(step('9:00'), 80)).result).toBe('unknown')
  back.onBooking = book
  expect((await pass(step('9:00'), 30, false)).result).toBe('unknown')
  expect([(await pass(step('9:00'))).result, back.rows.length]).toEqual(['done', 1])
})

test("a refusal is believed, though a colleague's record looks the same", async () => {
  back.rows = [{ time: '9:00' }]
  back.onBooking = () => refuse('该客户已有未完成的工单')
  const { result, notices } = await pass(step('9:00'))
  expect([result, notices]).toEqual(['refused', ['该客户已有未完成的工单']])
})

test('a refusal without a reason tells at least what has failed', async () => {
  back.onBooking = () => refuse()
  expect((await pass(step('9:00', 'holds', { refusal: '预约失败' }))).notices).toEqual(['预约失败'])
})

test.each([
  ['of last week is not taken for what was lost', 7 * 24 * 60, 'refused'],
  ['of ten minutes ago leaves it to the user', 10, 'unknown'],
])('an older record that looks the same %s', async (_, minutes, outcome) => {
  back.rows = [{ time: '9:00', made: formatDate(new Date(Date.now() - minutes * 60_000)) }]
  back.onBooking = cut
  expect((await pass(step('9:00', 'made'))).result).toBe(outcome)
})

test('a number makes no promise: while nobody can tell, the user decides', async () => {
  back.onBooking = (one) => (book(one), cut())
  expect((await pass(step('9:00', 'guard'))).result).toBe('unknown')
  back.onBooking = book
  const { notices, asked } = await pass(step('9:00', 'guard'))
  expect([notices, asked.length, back.rows.length]).toEqual([['预约成功'], 1, 1])
})

test('a refusal of the first try is believed, whatever its words', async () => {
  back.onBooking = () => refuse('请勿重复提交')
  expect((await pass(step('9:00', 'guard'))).notices).toEqual(['请勿重复提交'])
})

test('where nobody can tell and nothing guards, the user decides; the last try is the one that counts', async () => {
  back.onBooking = (one) => (book(one), cut())
  back.onQuestion = () => refuse('没有权限')
  expect((await pass(step('9:00'))).result).toBe('unknown')
  back.onBooking = (one) => ((back.onQuestion = held), book(one), cut())
  const { notices, asked } = await pass(step('10:00'))
  expect([notices, asked, back.rows.length]).toEqual([
    ['预约成功'],
    [expect.stringContaining('可能会重复')],
    2,
  ])
})

test('a record that does not tell what was sent is named as no twin of it', async () => {
  await leaveInDoubt('made')
  const made = formatDate(new Date())
  const more = { holds: async (isSent: IsSent) => isSent({ time: undefined }, made) }
  const { asked } = await pass(step('9:00', 'made', more), 30, false)
  expect(asked).toEqual([expect.stringMatching(/^(?!.*相同的记录).*可能会重复/)])
})

test('what the phone keeps of a doubt names nobody', async () => {
  back.onBooking = cut
  back.onQuestion = cut
  await pass(step('9:00', 'holds', { form: { custName: '王秀英', phone: '13800001234', photo: 'data:…' } }))
  expect(localStorage.doubts).toContain('visit/17')
  expect(localStorage.doubts).not.toMatch(/王秀英|13800001234|data/)
})

test('a list that fails to load anew does not hide what has become of the step', async () => {
  back.onQuestion = cut
  const reload = () => bookings().catch(() => {})
  expect((await pass(step('9:00').then(reload), 6)).notices).toEqual(['预约成功', '网络异常，请检查网络连接'])
})

test('nothing is promised of a step that nobody can look up', async () => {
  back.onBooking = cut
  const { notices } = await pass(takeStep({ about: 'feedback', send: () => send({}) }))
  expect(notices).toEqual(['网络不稳，还不知道是否成功'])
})
