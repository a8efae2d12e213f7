import { beforeEach, expect, test, vi } from 'vitest'
import { hasReached } from '@/flows/leasing/hasReached'
import { EXECUTED } from '@/records/leasing/serviceWorkOrder'

beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}))

const OPEN = [{ workOrderId: 1, implStatus: '2' }, { workOrderId: 2, implStatus: '1' }, { workOrderId: 3 }]
const OVER = [{ workOrderId: 4, signOutTime: '2027-01-01 10:00:00' }]

test.each([
  ['an order that has been carried out', OPEN, '1', true],
  ['one that has only been signed in', OPEN, '2', false],
  ['one that does not say how far it is', OPEN, '3', undefined],
  ['one that is over, whose list tells its times alone', OPEN, '4', true],
  ['one that is over while nothing is open', null, '4', true],
  ['an unknown one', OPEN, '5', undefined],
])('%s', async (_name, open, workOrderId, reached) => {
  vi.stubGlobal('fetch', async (url: string) =>
    Response.json({ code: 200, data: url.includes('/getUnExecuted') ? open : OVER }),
  )
  expect(await hasReached('adaptation', workOrderId, EXECUTED)).toBe(reached)
})
