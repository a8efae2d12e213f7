/*
 * Tests the stored copy of typed vital signs, which is handed back to and deleted for its own
 * order alone.
 */
import { beforeEach, expect, test } from 'vitest'
import { forgetLifeData, keepLifeData, storedLifeData } from '@/flows/lifeData'
import { $storage } from '@/platform/storage'

const vitals = { temperature: '36.5', pulse: '72', breathing: '', highPressure: '', lowPressure: '' }
const order = { careOrderId: 7, careCustName: '陈桂芳' }

beforeEach(() => localStorage.clear())

test('typed vital signs come back into their own order alone', () => {
  keepLifeData(vitals, order)
  // The id matches as number or text: 7 and '7' are the same order.
  expect(storedLifeData({ ...order, careOrderId: '7' })).toEqual(vitals)
  const other = { careOrderId: 8, careCustName: '陈桂芳' }
  expect(storedLifeData(other)).toBeUndefined()
  // Forgetting goes by the order too, so order 8 cannot delete the copy of order 7.
  forgetLifeData(other)
  expect(storedLifeData(order)).toEqual(vitals)
  forgetLifeData(order)
  expect(storedLifeData(order)).toBeUndefined()
})

test('a copy without an order goes by the name of its customer', () => {
  $storage.set('lifeData', JSON.stringify({ ...vitals, name: '陈桂芳' }))
  expect(storedLifeData({ careOrderId: 8, careCustName: '刘德顺' })).toBeUndefined()
  // The stored name serves the comparison and is not handed back.
  expect(storedLifeData({ careOrderId: 8, careCustName: '陈桂芳' })).toEqual(vitals)
})
