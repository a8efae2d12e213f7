import { expect, test } from 'vitest'
import { isOverdue } from '@/records/crm/crmOrder'
import { getEnumLabel, getEnumValue, intentionBusinessEnum, intentionText } from '@/records/crm/enums'

test('intentions show in the order of the list on a page, and as they were ticked in a row', () => {
  expect(getEnumLabel(intentionBusinessEnum, ['30', '10', '99'])).toBe('长护业务, 居家业务')
  expect(intentionText('30,10')).toBe('居家业务,长护业务')
  expect([getEnumLabel(intentionBusinessEnum, 10), intentionText(undefined)]).toEqual(['', ''])
  expect(getEnumValue(intentionBusinessEnum, ['居家业务', '长护业务', '其他'])).toEqual(['10', '30'])
})

test.each([
  ['10', '2027-05-12 00:00:00', false],
  ['10', '2027-05-11 23:59:00', true],
  ['20', '2027-05-11 23:59:00', false],
])('an order in status %s for %s is overdue: %s', (status, appointTime, overdue) => {
  const order = { orderId: 1, custId: 1, type: '10', status, appointTime }
  expect(isOverdue(order, new Date(2027, 4, 12, 9))).toBe(overdue)
})
