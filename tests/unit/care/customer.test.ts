import { describe, expect, test, vi } from 'vitest'
import { careReport, fileReport, reportOf } from '@/components/care/report/specialReport'
import { takeStep } from '@/flows/steps/takeStep'
import type { CustServiceDetail } from '@/records/care/careService'
import { planStep, type CarePlan } from '@/records/care/carePlan'
import { periodOf } from '@/records/periodQuery'
import { firstPeriod, periodLabel, recordsQuery, type RecordsQuery } from '@/records/care/serviceRecords'
import { addDays, formatDate } from '@/utils/date'
import { RequestFailure } from '@/utils/request'
import { isWithin } from '../../../backend/care/period.ts'

describe('the period of the points', () => {
  const own = { dateType: '', startTime: '2024-02-01 00:00:00', endTime: '2024-02-29 23:59:59' }
  const before = { dateType: '2', startTime: '', endTime: '' }

  test.each([
    ['2024-02', before, own],
    ['2025-02', own, { dateType: '', startTime: '2025-02-01 00:00:00', endTime: '2025-02-28 23:59:59' }],
    ['2025', own, { dateType: '', startTime: '2025-01-01 00:00:00', endTime: '2025-12-31 23:59:59' }],
    ['本周', own, { ...own, dateType: '1' }],
    ['', own, own],
  ])('"%s" after %o', (told, last, period) => {
    expect(periodOf(told, last)).toEqual(period)
  })
})

describe('the service records', () => {
  const first = firstPeriod(new Date(2026, 2, 1, 8))

  test('begin with this month, and carry the days of yesterday and today', () => {
    expect(periodLabel(first)).toBe('本月')
    expect(recordsQuery('7', '1', first)).toEqual({
      careCustId: '7',
      orderTypeList: ['1', '3'],
      dateType: 2,
      startTime: '2026-02-28 00:00:00',
      endTime: '2026-03-01 23:59:59',
      pageSize: 10_000,
      pageNum: 1,
    })
  })

  test('are asked for by days of the user’s own without a named period', () => {
    const own = { days: first.days }
    expect(periodLabel(own)).toBe('2026-02-28至2026-03-01')
    expect(recordsQuery('7', '', own)).toMatchObject({ dateType: '', orderTypeList: ['3', '3'] })
  })
})

const inDays = (count: number) => formatDate(addDays(new Date(), count))
test.each<[string, Partial<CarePlan>, string | undefined, string, boolean]>([
  ['an executed visit', { careOrderStatus: 2 }, '3', '详情', true],
  ['a visit booked for today', { careOrderStatus: '1', appointTime: inDays(0) }, undefined, '去执行', true],
  ['a visit booked for tomorrow', { careOrderStatus: 1, appointTime: inDays(1) }, undefined, '去执行', false],
  ['a plan without a visit', { careOrderStatus: '' }, undefined, '去预约', true],
  ['a plan of a customer in hospital', {}, '3', '去预约', false],
  ['a plan of a customer who came home', {}, '2', '去预约', true],
])('%s offers its next step', (_, plan, reportType, label, active) => {
  expect(planStep(plan as CarePlan, reportType)).toMatchObject({ label, active })
})

describe('a special report', () => {
  const report = reportOf({ careCustId: '7' }, { reportTime: '2026-03-01 08:00:00', remark: '' }, ['a.jpg'])
  const answer = <T>(code: number, data: T) => vi.fn(async () => ({ code, msg: '', data }))

  test('without a type is of type 0', () => expect(report.reportType).toBe(0))

  test.each([
    ['no booked visit', answer(200, false), undefined, false, true],
    ['booked visits, and the user agrees', answer(200, true), '有已预约', true, true],
    ['booked visits, and the user declines', answer(200, true), '有已预约', false, false],
    ['a refused check, and the user agrees', answer(500, false), '没有查到', true, true],
    ['a refused check, and the user declines', answer(500, false), '没有查到', false, false],
    ['an ended session', answer(401, false), undefined, true, false],
  ])('with %s', async (_, check, question, agrees, filed) => {
    const send = vi.fn(async () => true)
    const agree = vi.fn(async (_question: string) => agrees)
    expect(await fileReport(report, { check, send }, agree)).toBe(filed)
    expect(agree.mock.calls.flat()).toEqual(question ? [expect.stringContaining(question)] : [])
    expect(send).toHaveBeenCalledTimes(filed ? 1 : 0)
  })

  test.each([
    ['refused', answer(500, null)],
    ['lost', () => Promise.reject(new RequestFailure('网络异常'))],
  ])('that is %s does not pass for filed because an earlier one names the same moment', async (_, file) => {
    const records = async () => ({
      code: 200,
      rows: [{ firstTime: '2026-01-01 10:00:00', secondTime: report.reportTime } as CustServiceDetail],
    })
    expect(await takeStep({ ...careReport('careorder', '7', records), form: report, send: file })).toBe(
      'refused',
    )
  })

  test('is found when another week has begun since', async () => {
    vi.useFakeTimers({ now: new Date(2026, 2, 2, 8) }) // a Monday
    const filed = { firstTime: '2026-03-01 21:00:00' } as CustServiceDetail
    const records = async (query: RecordsQuery) => ({
      code: 200,
      rows: [filed].filter(({ firstTime }) => isWithin(firstTime, query)),
    })
    expect(await careReport('careorder', '7', records).holds!(() => true)).toBe(true)
    vi.useRealTimers()
  })
})
