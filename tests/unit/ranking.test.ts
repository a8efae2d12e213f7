import { expect, test } from 'vitest'
import { monthBefore } from '@/records/ranking/sysDeptExt'
import { figureText } from '@/pages/workBench/storeRanking/addRanking/figureText'

test.each([
  ['12.5', false, '125'],
  ['1.2.3元', true, '1.23'],
  ['ab', true, ''],
])('of %s remains a number (amount: %s)', (typed, isAmount, text) => {
  expect(figureText(typed, isAmount)).toBe(text)
})

test.each([
  ['2027-03-31', '2027-02'],
  ['2027-01-15', '2026-12'],
])('the month before %s is %s', (day, month) => {
  expect(monthBefore(new Date(`${day}T12:00:00`))).toBe(month)
})
