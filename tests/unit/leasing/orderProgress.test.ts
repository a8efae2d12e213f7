import { beforeEach, expect, test, vi } from 'vitest'
import { orderProgress } from '@/flows/leasing/orderProgress'
import { useServiceVisit } from '@/flows/leasing/useServiceVisit'
import { inPage } from '../inPage'

beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}))

const OPEN = [{ workOrderId: 1, implStatus: '2' }, { workOrderId: 2 }]
const OVER = [{ workOrderId: 3, signOutTime: '2027-01-01 10:00:00' }]

test.each([
  ['an order that is under way', OPEN, OVER, '1', 2],
  ['one that has not begun', OPEN, OVER, '2', 0],
  ['one that is over, whose list tells its times alone', OPEN, OVER, '3', 3],
  ['one that is over while nothing is open', null, OVER, '3', 3],
  ['an unknown one', OPEN, null, '4', null],
])('%s', async (_name, open, over, workOrderId, progress) => {
  vi.stubGlobal('fetch', async (url: string) =>
    Response.json({ code: 200, data: url.includes('/getUnExecuted') ? open : over }),
  )
  expect(await orderProgress('adaptation', workOrderId)).toBe(progress)
})

test('a visit is as far as the back end says, never as its address does', async () => {
  let isLineDown = true
  vi.stubGlobal('fetch', async (url: string) => {
    if (url.includes('getCustInfo')) return Response.json({ code: 200, data: { custId: 1 } })
    return isLineDown ? Response.json({ code: 500 }) : Response.json({ code: 200, data: OPEN })
  })
  const none = async () => ({ code: 200, data: [] })
  const { result: visit } = inPage(
    () => useServiceVisit('adaptation', { upload: vi.fn(), remove: vi.fn(), stored: none }),
    { workOrderId: '1', implStatus: '0' },
  )
  await vi.waitUntil(() => visit.failed)
  expect(visit.status).toBeUndefined()
  isLineDown = false
  void visit.load()
  await vi.waitFor(() => expect(visit.status).toBe(2))
})
