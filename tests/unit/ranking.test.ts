import { expect, test } from 'vitest'
import { monthBefore } from '@/records/ranking/sysDeptExt'

test.each([
  ['2027-03-31', '2027-02'],
  ['2027-01-15', '2026-12'],
])('the month before %s is %s', (day, month) => {
  expect(monthBefore(new Date(`${day}T12:00:00`))).toBe(month)
})
