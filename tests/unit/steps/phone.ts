/** A phone on a bad line, and a back end that books: for tests of what becomes of a step. */
import { afterEach, beforeEach, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import { topPage } from '@/platform/pages'
import { questions } from '@/platform/pages/page'
import { installStack, open } from '@/platform/pages/stack'
import { formatDate } from '@/utils/date'
import { request } from '@/utils/request'

interface Booking {
  time?: string
  /** When the back end has stored it. */
  made?: string
  operIdentification?: unknown
}

/** What the back end holds, what has reached it, and what happens on the way. */
export const back = {
  rows: [] as Booking[],
  sent: [] as Booking[],
  onBooking: (_: Booking): Response | Promise<Response> => book(_),
  onQuestion: (): Response | Promise<Response> => held(),
}

export const refuse = (msg?: string) => Response.json({ code: 500, msg })
/** Each number is taken once. */
export function book(booking: Booking) {
  const { operIdentification: number } = booking
  if (number && back.rows.some((row) => row.operIdentification === number)) return refuse('请勿重复提交')
  back.rows.push({ ...booking, made: formatDate(new Date()) })
  return Response.json({ code: 200 })
}
export const cut = () => Promise.reject(new TypeError('Failed to fetch'))
export const late = () => Promise.reject(new DOMException('', 'TimeoutError'))
export const held = () => Response.json({ code: 200, data: back.rows })

export const send = (booking: Booking) => request('POST', '/book', booking)
export const bookings = () => request<Booking[]>('GET', '/booked')

/** Time passes until the task has ended; what the user has read and been asked meanwhile. */
export async function pass<T>(task: Promise<T>, seconds = 30, agrees = true) {
  const notices = new Set<string>()
  const asked: string[] = []
  for (let second = 0; second < seconds; second++) {
    await vi.advanceTimersByTimeAsync(1000)
    if (feedback.notice) notices.add(feedback.notice.text)
    const question = questions.get(topPage()!.id)
    if (!question) continue
    asked.push(question.message)
    await vi.advanceTimersByTimeAsync(1000) // to read it
    question.answer(agrees)
  }
  return { result: await task, notices: [...notices], asked }
}

beforeEach(async () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.spyOn(console, 'error').mockImplementation(() => {})
  localStorage.clear()
  Object.assign(back, { rows: [], sent: [], onBooking: book, onQuestion: held })
  vi.stubGlobal('fetch', (url: string, { body }: { body?: string }) => {
    if (url.endsWith('/booked')) return back.onQuestion()
    const booking = JSON.parse(body ?? '{}')
    back.sent.push(booking)
    return back.onBooking(booking)
  })
  installStack(
    () => async () => ({ default: {} }),
    () => {},
  )
  await open('/pages/index/index', 'relaunch')
})
afterEach(() => vi.useRealTimers())
