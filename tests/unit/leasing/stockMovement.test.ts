import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { api } from '@/api'
import { takeStep } from '@/flows/steps/takeStep'
import { sentMovement, stockMovement } from '@/pages/assistiveManage/shared/stockMovement'
import type { ListedCard } from '@/records/leasing/productCard'
import type { StockOperation } from '@/records/leasing/stockLine'
import { RequestFailure } from '@/utils/request'

const node = (label: string, parentId?: string) => ({ id: label, label, parentId, check: true })
const MODELS = ['夜用', '日用']
const cards = MODELS.map((model) => {
  const [models, specs] = [[node(model, '安心')], [node('L', model)]]
  const lists = { brands: [node('安心')], models, specs, modelList: models, specList: specs }
  return { astName: '成人纸尿裤', number: '1', ...lists } as ListedCard
})

const BEFORE = '2027-01-04 09:00:00'
beforeEach(() => void vi.useFakeTimers({ now: new Date(2027, 0, 5, 9) }))
afterEach(() => void vi.useRealTimers())

test.each([
  ['the same', [{}, {}], 'done'],
  ['the same, written a second apart', [{ createTime: '2027-01-05 09:00:01' }, {}], 'done'],
  ['another size of one', [{ spec: 'M' }, {}], 'refused'],
  ['two packs of one', [{ operateNum: 2 }, {}], 'refused'],
  ['only the same of the day before', [{ createTime: BEFORE }, { createTime: BEFORE }], 'refused'],
  ['its oldest movements alone', [{ createTime: BEFORE }], 'unknown', 60],
])('two packs were taken, the answer lost; the history tells of %s', async (_, rows, told, total = 2) => {
  const line = {
    createTime: '2027-01-05 09:00:00',
    operateType: '3',
    operateNum: 1,
    astName: '成人纸尿裤',
    brand: '安心',
    spec: 'L',
  }
  vi.spyOn(api.operationDetail, 'getOperationDetail').mockResolvedValue({
    code: 200,
    rows: rows.map((row, index) => ({ ...line, model: MODELS[index], ...row }) as StockOperation),
    total,
  })
  const taken = takeStep({
    ...stockMovement('601'),
    form: sentMovement(3, cards, []),
    send: () => Promise.reject(new RequestFailure('网络异常')),
  })
  await vi.runAllTimersAsync()
  expect(await taken).toBe(told)
  localStorage.clear()
})
