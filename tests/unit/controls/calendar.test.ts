import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp, h, nextTick, reactive, type App } from 'vue'
import { api } from '@/api'
import CalendarVacation from '@/components/calendar/CalendarVacation.vue'
import { pageKey, questions } from '@/platform/pages/page'
import type { PageEntry } from '@/platform/pages'
import type { DayMark } from '@/records/dayMark'
import { mutations, store } from '@/utils/store'

const state = reactive({ holidayData: [] as DayMark[] })
let events: unknown[][]
let app: App
let root: HTMLElement

const button = (label: string) => root.querySelector<HTMLElement>(`[aria-label^="${label}"]`)!
const leave = () => root.querySelector<HTMLElement>('button.leave')!

beforeEach(async () => {
  vi.useFakeTimers({ now: new Date(2026, 11, 28), toFake: ['Date'] })
  mutations.CHANGECHOOSETIME('')
  state.holidayData = []
  events = []
  vi.spyOn(api.hlyHomePage, 'getCalendarMark').mockResolvedValue({
    code: 200,
    data: [{ date: '2027-01-02', id: 'next', vacationStatus: 1 }],
  })
  const note =
    (name: string) =>
    (...values: unknown[]) =>
      events.push([name, ...values])
  root = document.createElement('div')
  app = createApp(() =>
    h(CalendarVacation, {
      leave: true,
      holidayData: state.holidayData,
      onOnChangeWeek: note('week'),
      onOnChangeDate: note('date'),
      onOnChangeMonth: note('month'),
      onOnApplyHoliday: note('apply'),
      onOnCancelHoliday: note('cancel'),
    }),
  )
  app.provide(pageKey, { id: 1, backKey: [] } as unknown as PageEntry)
  app.mount(root)
  await new Promise((resolve) => setTimeout(resolve)) // the marks have arrived
})
afterEach(() => {
  app.unmount()
  vi.useRealTimers()
})

test('the strip runs into the next year with its marks, and reports today at first', () => {
  expect(api.hlyHomePage.getCalendarMark).toHaveBeenCalledWith(
    expect.objectContaining({ date: '2027-01-01 00:00:00' }),
  )
  const labels = [...root.querySelectorAll('.strip button')].map((day) => day.textContent)
  expect(labels).toEqual(['今天', '12.29', '12.30', '12.31', '1.1', '1.2休', '1.3'])
  expect(events).toEqual([['week', '2026-12-28']])
  expect(store.chooseTime).toBe('')
})

test('a day of the month stays chosen after folding, and is named where the strip does not reach it', async () => {
  button('展开日历').click()
  await nextTick()
  button('12月3日').click()
  await nextTick()
  button('下个月').click()
  await nextTick()
  expect(button('下个月')).toHaveProperty('disabled', true)
  button('收起日历').click()
  await nextTick()
  expect(events.slice(1)).toEqual([
    ['month', '2026-12-28'],
    ['date', '2026-12-03'],
    ['month', '2027-1-1 00:00:00'],
    ['month', '2026-12-03'],
  ])
  expect(store.chooseTime).toBe('2026-12-03')
  const chosen = () => [...root.querySelectorAll('.chosen')].map((day) => day.textContent)
  expect(chosen()).toEqual(['12月3日'])
  button('2026-12-30').click()
  await nextTick()
  expect(chosen()).toEqual(['12.30'])
})

test('the leave button follows the marks, not the request', async () => {
  expect(leave().textContent).toBe('申请休假')
  leave().click()
  questions.get(1)!.answer(true)
  await nextTick()
  expect(events.at(-1)).toEqual(['apply', '2026-12-28 00:00:00', '2026-12-28 23:59:59'])
  expect(leave().textContent).toBe('申请休假')

  state.holidayData = [
    { date: '2026-12-28', info: '约', id: 'visit' },
    { date: '2026-12-28', info: '休', id: 'leave' },
  ]
  await nextTick()
  expect(leave().textContent).toBe('取消假期')
  leave().click()
  questions.get(1)!.answer(true)
  await nextTick()
  expect(events.at(-1)).toEqual(['cancel', 'leave'])
})
