/** Whether a step has added its row, told from a list that others add to as well. */
import { expect, test, vi } from 'vitest'
import { api } from '@/api'
import { useNewRows } from '@/flows/useNewRows'
import { useHistoryWatch } from '@/pages/assistiveManage/shared/useHistoryWatch'
import type { ProductCard } from '@/records/leasing/productCard'
import type { StockOperation } from '@/records/leasing/stockLine'
import { RequestFailure, type ApiResult } from '@/utils/request'

const list = (rows: number[], total = rows.length): ApiResult<number[]> => ({ code: 200, rows, total })
const refused = { code: 500, msg: '没有权限' }

test.each([
  ['its row has come', list([1, 2]), list([3, 1, 2]), true],
  ['a colleague was quicker, it has not come', list([1, 2]), list([4, 1, 2]), false],
  ['nothing has come', list([1, 2]), list([1, 2]), false],
  ['something has come that is not on the first page', list([1, 2], 60), list([1, 2], 61), undefined],
  ['the list is not for this user', refused, refused, undefined],
])('%s', async (_, before, after, told) => {
  const load = vi.fn<() => Promise<ApiResult<number[]>>>().mockResolvedValueOnce(before)
  const rows = useNewRows<number>(load, (row) => row)
  expect(await rows.begin('601')).toBe(true)
  load.mockResolvedValue(after)
  expect(await rows.begin('601')).toBe(true) // another try after a lost answer goes on from the first one's beginning
  expect(await rows.holds('601', (added) => added.includes(3))).toBe(told)
})

test('nothing can begin while the line is down', async () => {
  const load = vi.fn(() => Promise.reject(new RequestFailure('网络异常')))
  expect(await useNewRows<number>(load, (row) => row).begin('601')).toBe(false)
})

test.each([
  ['成人纸尿裤', true],
  ['护理垫', false],
])('one pack of %s has left a warehouse since: whether that was ours is %s', async (astName, told) => {
  const row = { warehouseOrderId: 1, operateType: '3', operateNum: 1, astName } as StockOperation
  vi.spyOn(api.operationDetail, 'getOperationDetail')
    .mockResolvedValueOnce({ code: 200, rows: [], total: 0 })
    .mockResolvedValueOnce({ code: 200, rows: [row], total: 1 })
  const history = useHistoryWatch()
  await history.begin('601')
  expect(await history.holds('601', 3, [{ astName: '成人纸尿裤', number: '1' } as ProductCard], [])).toBe(
    told,
  )
})
