import { expect, test } from 'vitest'
import { boundsOf, momentOf, timeColumns, timeText, type TimeMode } from '@/components/pickers/timeColumns'
import { DAY_PERIODS } from '@/records/periodQuery'

const offered = (mode: TimeMode, wanted: string, min: string, max: string) => {
  const { chosen, columns } = timeColumns(mode, new Date(wanted.replace(' ', 'T')), boundsOf(mode, min, max))
  return [timeText(mode, chosen), ...columns.map((column) => `${column[0]!.text}-${column.at(-1)!.text}`)]
}

test.each<[string, TimeMode, string, string, string, string[]]>([
  [
    'an overdue appointment opens on the first moment allowed',
    'datetime',
    '2026-03-01 09:00:00',
    '2026-03-30 14:05:37',
    '2026-03-31 23:59:59',
    ['2026-03-30 14:05:37', '2026年-2026年', '3月-3月', '30日-31日', '14时-23时', '5分-59分'],
  ],
  [
    'the next day is free from its first minute',
    'datetime',
    '2026-03-31 09:00:00',
    '2026-03-30 14:05:37',
    '2026-03-31 23:59:59',
    ['2026-03-31 09:00:00', '2026年-2026年', '3月-3月', '30日-31日', '0时-23时', '0分-59分'],
  ],
  [
    'nothing later than now',
    'date',
    '2026-12-24',
    '2025-12-30',
    '2026-02-10',
    ['2026-02-10', '2025年-2026年', '1月-2月', '1日-10日'],
  ],
  ['a time of day', 'time', '2026-03-01 09:05:00', '00:00', '23:59', ['09:05', '0时-23时', '0分-59分']],
])('%s', (_, mode, wanted, min, max, expected) => {
  // times of day are bounded on the day of `wanted` here, wherever today is
  const day = mode === 'time' ? `${wanted.slice(0, 10)} ` : ''
  expect(offered(mode, wanted, day + min, day + max)).toEqual(expected)
})

test('the 31st turned to a shorter month is its last day', () => {
  expect(timeText('date', momentOf('date', [2028, 2, 31], new Date(2028, 0, 31)))).toBe('2028-02-29')
})

test.each([
  ['本周', new Date(2027, 1, 28), ['2027-02-22', '2027-02-28']], // a Sunday ends its week
  ['本周', new Date(2027, 2, 1), ['2027-03-01', '2027-03-07']],
  ['本月', new Date(2028, 1, 10), ['2028-02-01', '2028-02-29']],
])('%s of %s', (name, today, days) => expect(DAY_PERIODS[name]!(today)).toEqual(days))
