import { beforeEach, expect, test, vi } from 'vitest'
import { orderProgress } from '@/flows/leasing/orderProgress'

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
