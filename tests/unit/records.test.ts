import { expect, test } from 'vitest'
import { labelOf, sameCode, SEXES } from '@/records/codes'
import { batchReturnFault, type MaterialWorkOrder } from '@/records/leasing/materialWorkOrder'
import {
  chooseBrand,
  chooseModel,
  chooseSpec,
  chosenSpec,
  listFirst,
  repeatsSpec,
  type ListedCard,
  type ProductNode,
} from '@/records/leasing/productCard'
import { salesProgress, saleProgress } from '@/records/leasing/serviceWorkOrder'

test('a code is the same as a number and as a text, and absent codes are no codes', () => {
  expect(sameCode(1, '1')).toBe(true)
  expect(sameCode(undefined, undefined)).toBe(false)
  expect([0, '1', 2, null, 'toString'].map((sex) => labelOf(SEXES, sex, '未知'))).toEqual([
    '男',
    '女',
    '未知',
    '未知',
    '未知',
  ])
})

const node = (id: number, parentId?: string): ProductNode => ({ id, label: `${id}`, parentId })

// the category's first model belongs to the second brand
const wheelchairs = listFirst({
  astId: 1,
  astName: '轮椅',
  price: 800,
  unit: '台',
  brands: [node(1), node(2)],
  models: [node(21, '2'), node(11, '1'), node(12, '1')],
  specs: [node(211, '21'), node(111, '11'), node(121, '12'), node(122, '12')],
})

const shown = (card: ListedCard) =>
  [card.brands, card.modelList, card.specList].map((nodes) =>
    nodes.map(({ id, check }) => (check ? `[${id}]` : `${id}`)).join(' '),
  )

test('a choice on a product card keeps brand, model and specification together', () => {
  expect(shown(wheelchairs)).toEqual(['1 2', '11 12', '111'])
  expect(chosenSpec(wheelchairs)).toBeUndefined()

  const second = chooseModel(wheelchairs, wheelchairs.modelList[1]!)
  expect(shown(second)).toEqual(['[1] 2', '11 [12]', '[121] 122'])

  const third = chooseSpec(second, second.specList[1]!)
  expect(shown(third)).toEqual(['[1] 2', '11 [12]', '121 [122]'])

  const other = chooseBrand(third, third.brands[1]!)
  expect(shown(other)).toEqual(['1 [2]', '[21]', '[211]'])

  expect(repeatsSpec([second, third, wheelchairs, wheelchairs])).toBe(false)
  expect(repeatsSpec([second, third, second])).toBe(true)
})

test('the work list names how far an order has come', () => {
  expect(salesProgress({ implStatus: 2, workOrderType: '3' })).toBe('已回收')
  expect(salesProgress({ implStatus: '-1', workOrderType: '1' })).toBe('已电话适配')
  const configuration = (requestStatus: string | null, alloServiceType = '1') =>
    saleProgress({ alloServiceType, sysSaleOrder: { requestStatus } })
  expect([configuration(null), configuration('13'), configuration(null, '2')]).toEqual([
    '待申请',
    '申请中',
    '待执行',
  ])
})

test('returns are picked up together from one store for one warehouse', () => {
  const order = (storeId: number, warehouseId: number) => ({ storeId, warehouseId }) as MaterialWorkOrder
  expect(batchReturnFault([])).toBe('请选择订单')
  expect(batchReturnFault([order(1, 1), order(2, 1)])).toBe('请选择相同目的地的订单')
  expect(batchReturnFault([order(1, 1), order(1, 2)])).toBe('请选择相同库房的订单')
  expect(batchReturnFault([order(1, 1), order(1, 1)])).toBeUndefined()
})
