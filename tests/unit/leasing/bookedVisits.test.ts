import { beforeEach, expect, test, vi } from 'vitest'
import { isBookedAt } from '@/flows/leasing/bookedVisits'

beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}))

const SENT = '2027-01-05 09:00:00'
const EARLIER = '2027-01-03 09:00:00'
const waiting = { custId: '7', custName: '费大勇', workOrderType: 2 }
const moved = { ...waiting, workOrderId: 1 }

test.each([
  ['a visit that is booked', waiting, { custId: 7, appointTime: SENT }, true],
  ['one that stands at its old time', waiting, { custId: 7, appointTime: EARLIER }, false],
  ['another customer’s', waiting, { custId: 8, appointTime: SENT }, false],
  ['one that does not say whose it is', waiting, { appointTime: SENT }, undefined],
  ['the same, known by its order', moved, { appointTime: SENT }, true],
])('%s', async (_name, visit, booked, answer) => {
  vi.stubGlobal('fetch', async () => Response.json({ code: 200, data: [{ workOrderId: '1', ...booked }] }))
  const isSent = (values: object) => (values as { appointTime?: string }).appointTime === SENT
  expect(await isBookedAt(visit, isSent)).toBe(answer)
})
