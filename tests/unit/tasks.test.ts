import { expect, test, vi } from 'vitest'
import { World } from '../../backend/core.ts'
import { taskBook } from '../../backend/tasks/book.ts'
import { decide, submit } from '../../backend/tasks/events.ts'
import { windowsOf } from '../../backend/tasks/windows.ts'
import { buildRule, newRule, ruleFault } from '@/records/tasks/executionRule'
import type { WorkbenchTaskTemplate } from '@/records/tasks/workbenchTaskTemplate'

const ORDER = '结束时间必须大于开始时间'
const INCOMPLETE = '请选择完整的开始时间和结束时间'

test.each([
  ['20', '', '', '08:00:00', '17:00:59', undefined],
  ['20', '', '', '17:00:00', '08:00:59', ORDER],
  ['10', '2027-03-01', '2027-03-01', '08:00:00', '08:00:59', undefined],
  ['10', '2027-03-02', '2027-03-01', '08:00:00', '17:00:59', ORDER],
  ['50', '9', '10', '08:00:00', '07:00:59', undefined],
  ['50', '10', '9', '08:00:00', '17:00:59', ORDER],
  ['40', '1', '1', '17:00:00', '08:00:59', ORDER],
  ['40', '1', '', '08:00:00', '17:00:59', INCOMPLETE],
])(
  'a rule of frequency %s from day "%s" to "%s", %s to %s',
  (executionFrequency, startDay, endDay, startTime, endTime, fault) => {
    expect(ruleFault({ executionFrequency, startDay, endDay, startTime, endTime })).toBe(fault)
  },
)

test('the rule travels with its keys in the order that the back end knows', () => {
  const week = { ...newRule(), executionFrequency: '40', startDay: '1', endDay: '5', startTime: '08:30:00' }
  expect(JSON.stringify(buildRule(week))).toBe(
    '{"dayStartTime":"08:30:00","dayEndTime":"23:59:59","weekStartDay":"1","weekEndDay":"5"}',
  )
})

const whole = { dayStartTime: '00:00:00', dayEndTime: '23:59:59' }
const long = { startTime: '2027-01-15 00:00:00', endTime: '2027-03-31 23:59:59' }
test.each([
  ['10', long, ['2027-01-15/2027-03-31']],
  ['30', whole, ['2027-02-26/2027-02-26', '2027-03-01/2027-03-01']],
  ['40', { ...whole, weekStartDay: '6', weekEndDay: '7' }, ['2027-02-27/2027-02-28']],
  ['50', { ...whole, monthStartDay: '31', monthEndDay: '31' }, ['2027-02-28/2027-02-28']],
])('tasks of frequency %s from Friday to Monday', (frequency, rule, expected) => {
  const windows = windowsOf(frequency, rule, new Date(2027, 1, 26), new Date(2027, 2, 1))
  expect(
    windows.map(({ startTime, endTime }) => `${startTime.slice(0, 10)}/${endTime.slice(0, 10)}`),
  ).toEqual(expected)
})

test('approval passes over empty levels, needs everybody, begins anew and pays by the time of the last submission', () => {
  vi.useFakeTimers({ now: new Date(2027, 2, 3, 10), toFake: ['Date'] })
  const book = new World().use(taskBook)
  const template = {
    taskType: '10',
    taskName: '自查',
    executionFrequency: '20',
    effectiveDate: '2027-03-01 00:00:00',
    executionTimeRule: JSON.stringify(whole),
    executionValue: '1001',
    allowedOvertime: '1',
    allowedType: '20',
    ontimeRewardPoints: '10',
    overtimePointsType: '20',
    overtimePoints: '3',
    unfinishedPenaltyPoints: '5',
    workbenchTaskTemplateApprovals: ['', '1006,1007'].map((approverValue, sortOrder) => ({
      approverType: '10',
      approvalType: '10',
      sortOrder,
      approverValue,
    })),
  } as WorkbenchTaskTemplate
  book.publish(template, '1006')
  const own = () => book.all().filter(({ taskName }) => taskName === '自查')
  const [task] = own()
  expect(own()).toHaveLength(1)

  submit(task!, '')
  const levels = () => task!.approvalVoList.map(({ approvalStatus }) => approvalStatus)
  expect(levels()).toEqual(['-1', '10'])
  decide(task!, '1006', true)
  expect([task!.status, ...levels()]).toEqual(['30', '-1', '20'])
  expect(decide(task!, '1006', true)).toBeTruthy()
  decide(task!, '1007', false, '不清楚')
  expect([task!.status, ...levels()]).toEqual(['31', '-1', '40'])

  vi.setSystemTime(new Date(2027, 2, 4, 9))
  submit(task!, '')
  decide(task!, '1006', true)
  decide(task!, '1007', true)
  expect(task).toMatchObject({ status: '40', rewardPoints: -3 })

  vi.setSystemTime(new Date(2027, 2, 6, 9))
  expect(own().map(({ status, rewardPoints }) => [status, rewardPoints])).toEqual([
    ['10', undefined],
    ['10', undefined],
    ['00', -5],
    ['40', -3],
  ])
  vi.useRealTimers()
})
