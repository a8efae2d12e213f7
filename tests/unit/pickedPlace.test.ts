import { expect, test, vi } from 'vitest'
import { usePickedPlace } from '@/pages/evaluate/evaluateTaskProjectBased/evaluateExecuteProjectBased/checkIn/usePickedPlace'

const found = { address: '康宁路62号', lnglat: '121.47,31.23' }
const findPlace = vi.hoisted(() => vi.fn())
vi.mock('@/flows/sign/locate', () => ({ findPlace }))

test.each([
  ['', '康宁路62号'],
  ['康宁路9号（侧门）', '康宁路9号（侧门）'],
])('the address of a late position stands unless one was typed: "%s"', async (typed, address) => {
  findPlace.mockResolvedValueOnce(found)
  const place = usePickedPlace()
  const located = place.locate()
  place.address = typed
  await located
  expect([place.address, place.lnglat()]).toEqual([address, found.lnglat])
})
