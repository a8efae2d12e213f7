import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { api } from '@/api'
import { takeStep } from '@/flows/steps/takeStep'
import { sentMovement, stockMovement } from '@/pages/assistiveManage/shared/stockMovement'
import type { ListedCard } from '@/records/leasing/productCard'
import type { StockOperation } from '@/records/leasing/stockLine'
import { RequestFailure } from '@/utils/request'

const node = (label: string, parentId?: string) => ({ id: label, label, parentId, check: true })
const card = {
  astName: '成人纸尿裤',
  number: '1',
  brands: [node('安心')],
  models: [node('夜用', '安心')],
  specs: [node('L', '夜用')],
  modelList: [node('夜用', '安心')],
  specList: [node('L', '夜用')],
} as ListedCard

const BEFORE = '2027-01-04 09:00:00'
beforeEach(() => void vi.useFakeTimers({ now: new Date(2027, 0, 5, 9) }))
afterEach(() => void vi.useRealTimers())

test.each([
  ['the same', {}, 'done'],
  ['another size of it', { spec: 'M' }, 'refused'],
  ['two packs', { operateNum: 2 }, 'refused'],
  ['only the same of the day before', { createTime: BEFORE }, 'refused'],
])('a pack was taken, its answer lost; the history tells since of %s', async (_, row, told) => {
  const movement = {
    createTime: '2027-01-05 09:00:00',
    operateType: '3',
    operateNum: 1,
    astName: '成人纸尿裤',
    brand: '安心',
    model: '夜用',
    spec: 'L',
  }
  vi.spyOn(api.operationDetail, 'getOperationDetail').mockResolvedValue({
    code: 200,
    rows: [{ ...movement, ...row } as StockOperation],
  })
  const taken = takeStep({
    ...stockMovement('601'),
    form: sentMovement(3, [card], []),
    send: () => Promise.reject(new RequestFailure('网络异常')),
  })
  await vi.runAllTimersAsync()
  expect(await taken).toBe(told)
  localStorage.clear()
})
