import { beforeEach, expect, test } from 'vitest'
import { forgetLifeData, keepLifeData, storedLifeData } from '@/flows/care/lifeData'
import { monthChoice } from '@/pages/longCareDropIn/careDropIn/planList/monthChoice'
import { $storage } from '@/platform/storage'
import { isBookable, isTakable, type CarePlan } from '@/records/care/carePlan'

const vitals = { temperature: '36.5', pulse: '72', breathing: '', highPressure: '', lowPressure: '' }
const order = { careOrderId: 7, careCustName: '陈桂芳' }

beforeEach(() => localStorage.clear())

test('typed vital signs come back into their own order alone', () => {
  keepLifeData(vitals, order)
  expect(storedLifeData({ ...order, careOrderId: '7' })).toEqual(vitals)
  const other = { careOrderId: 8, careCustName: '陈桂芳' }
  expect(storedLifeData(other)).toBeUndefined()
  forgetLifeData(other)
  expect(storedLifeData(order)).toEqual(vitals)
  forgetLifeData(order)
  expect(storedLifeData(order)).toBeUndefined()
})

test('a copy without an order goes by the name of its customer', () => {
  $storage.set('lifeData', JSON.stringify({ ...vitals, name: '陈桂芳' }))
  expect(storedLifeData({ careOrderId: 8, careCustName: '刘德顺' })).toBeUndefined()
  expect(storedLifeData({ careOrderId: 8, careCustName: '陈桂芳' })).toEqual(vitals)
})

const today = new Date(2026, 11, 31)

test.each([
  ['a customer whom the nurse looks up', {}, '2027-01-02', '1', false],
  ['a day in next month', { homeJoin: '1' }, '2027-01-02', '2', true],
  ['a day in this month', { homeJoin: '1' }, '2026-12-01', '1', true],
  ['the same month a year ago', { homeJoin: '1' }, '2025-12-31', '2', true],
  ['no chosen day', { homeJoin: '1' }, '', '2', true],
  ['an order without a plan', { homeJoin: '1', carePlanId: 'null' }, '2027-01-02', '1', true],
])('the plans for %s', (_, query, chosenDay, month, locked) => {
  expect(monthChoice(query, chosenDay, today)).toEqual({ month, locked })
})

test.each([
  ['', true, true, true],
  ['', false, false, true],
  ['1', true, false, true],
  [2, true, false, false],
])('a plan with the order status "%s", may be booked: %s', (careOrderStatus, canDo, bookable, takable) => {
  const plan = { careOrderStatus, canDo } as CarePlan
  expect([isBookable(plan), isTakable(plan)]).toEqual([bookable, takable])
})
