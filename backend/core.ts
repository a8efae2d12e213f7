/** What the areas of the local back end are written with: a table of routes over a world that lives in memory. */
import type { SampleUser } from './users.ts'

export interface Call {
  body: never
  query: Record<string, string>
  /** Parts of the path that the route names with ":". */
  params: Record<string, string>
  /** The fields and files of a multipart upload. */
  form?: FormData
  request: Request
  /** Who is logged in; routes marked `open` are called without one. */
  user: SampleUser
}

export type Handler = ((call: Call) => unknown) & { open?: boolean }
/** "POST /auth/login" to its handler. An answer is an `ok(…)`, a `fail(…)` or a whole `Response`. */
export type Routes = Record<string, Handler>
export type Area = (world: World) => Routes

export const ok = (data: unknown = null, more: object = {}) => ({ code: 200, msg: '操作成功', data, ...more })
export const fail = (msg: string, code = 500, more: object = {}) => ({ code, msg, data: null, ...more })

/**
 * What the page of a record asks for, in its order: the notice of the first thing that is not there. Every record is
 * refused that lacks what its page asks for, so that a road which passes has sent it all.
 */
export const missing = (...asked: [there: unknown, notice: string][]): string | undefined =>
  asked.find(([there]) => !there)?.[1]

/** A number of things. */
export const isCount = (value: unknown) => Number.isInteger(Number(value)) && Number(value) > 0

/** A page of a list, as {`pageNum`, `pageSize`} ask for it. */
export function paged<T>(rows: T[], ask: { pageNum?: number; pageSize?: number } = {}) {
  const size = Number(ask.pageSize) || 10
  const from = ((Number(ask.pageNum) || 1) - 1) * size
  return { code: 200, msg: '查询成功', rows: rows.slice(from, from + size), total: rows.length }
}

/** For `sort`: what happened last comes first, and what has not happened stays in its order. */
export const newestFirst =
  <T>(timeOf: (row: T) => string | undefined) =>
  (a: T, b: T) =>
    (timeOf(b) ?? '').localeCompare(timeOf(a) ?? '')

/** Marks a route that needs no login. */
export const open = (handler: Handler): Handler => Object.assign(handler, { open: true })

/** Everything that one running back end remembers. A test makes a world of its own. */
export class World {
  private parts = new Map<unknown, unknown>()

  /** The one instance of some shared data: `world.use(careData)` gives every area the same customers and orders. */
  use<T>(make: (world: World) => T): T {
    if (!this.parts.has(make)) this.parts.set(make, make(this))
    return this.parts.get(make) as T
  }
}

export const digits = (number: number, length: number) => String(number).padStart(length, '0')
export const pad = (value: number) => digits(value, 2)

/** "yyyy-MM-dd HH:mm:ss", as the service writes every time. */
export function timeText(date = new Date()): string {
  return `${dayText(date)} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(pad).join(':')}`
}
export const dayText = (date = new Date()) =>
  [date.getFullYear(), pad(date.getMonth() + 1), pad(date.getDate())].join('-')

/** Reads such a time, or a day alone. */
export const dateOf = (time: string) => new Date(time.replace(' ', 'T'))
/** With its fraction; negative for a time to come. */
export const daysSince = (time: string) => (Date.now() - dateOf(time).getTime()) / 86_400_000

/** Today plus some days, at a time of day. */
export function at(days: number, time = '00:00:00'): string {
  const date = new Date()
  date.setDate(date.getDate() + days)
  return `${dayText(date)} ${time}`
}

const FIVE_MINUTES = 300_000

/** So long ago, but still today. */
export function earlierToday(minutes: number) {
  const moment = Date.now() - minutes * 60_000
  const time = timeText(new Date(moment - (moment % FIVE_MINUTES)))
  return time.startsWith(dayText()) ? time : at(0, '00:00:00')
}

/** So many minutes after a time, but not in the future. */
export function after(time: string, minutes: number) {
  const moment = dateOf(time).getTime() + minutes * 60_000
  return timeText(new Date(Math.min(moment, Date.now())))
}

/** The year in which somebody of that age today was born, by the month and day of the birthday. */
export function birthYear(age: number, month: number, day: number) {
  const today = new Date()
  const isToCome = dayText(today).slice(5) < `${pad(month)}-${pad(day)}`
  return today.getFullYear() - age - (isToCome ? 1 : 0)
}
