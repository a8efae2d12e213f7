import { expect, test } from 'vitest'
import { sideBySide } from '@/pages/driverManage/shared/orderWithLines'
import { clueChoices, clueFaults } from '@/records/customerClue'
import {
  canReport,
  customerState,
  isBookable,
  isReported,
  type AssistiveCustomerRow,
} from '@/records/leasing/customerRow'
import { isUnitLabel, readDeviceLabel } from '@/records/leasing/deviceLabel'
import { batchReturnFault, type MaterialWorkOrder } from '@/records/leasing/materialWorkOrder'
import {
  chooseBrand,
  chooseModel,
  chooseSpec,
  chosenSpec,
  listFirst,
  purchaseFault,
  type ListedCard,
  type ProductNode,
} from '@/records/leasing/productCard'
import { dayName } from '@/records/leasing/salesHome'
import { isExecutable, salesProgress, saleProgress } from '@/records/leasing/serviceWorkOrder'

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
})

test('a category without models shows its brands alone', () => {
  const { models: _, specs: __, ...mat } = wheelchairs
  expect(shown(listFirst(mat as unknown as ListedCard))).toEqual(['1 2', '', ''])
})

test('purchases are refused for their first fault', () => {
  const chosen = chooseModel(wheelchairs, wheelchairs.modelList[1]!)
  const other = chooseSpec(chosen, chosen.specList[1]!)
  const empty = '辅具数量不能为空'
  const faults = [
    [wheelchairs],
    [{ ...chosen, number: '' }],
    [
      { ...chosen, number: '-1' },
      { ...other, number: 2 },
    ],
    [
      { ...chosen, number: 1 },
      { ...chosen, number: 2 },
    ],
    [
      { ...chosen, number: '1.5' },
      { ...other, number: 2 },
    ],
  ].map((cards) => purchaseFault(cards, { empty }))
  expect(faults).toEqual(['请选择购买类规格', empty, '辅具数量必须大于0', '购买类规格不能重复', undefined])
  expect(purchaseFault([chosen])).toBe('辅具数量必须大于0')
})

test('of the codes that a phone may scan, only labels with an id are labels', () => {
  const id = '1'.padStart(19, '0')
  const label = JSON.stringify({ id, type: '1' })
  expect(isUnitLabel(readDeviceLabel(label)!)).toBe(true)
  expect(isUnitLabel(readDeviceLabel(`{"id":"${id}","type":2}`)!)).toBe(false)
  const escaped = label.replaceAll('"', '\\"')
  expect(readDeviceLabel(escaped)).toBeUndefined()
  expect(readDeviceLabel(escaped, { unescape: true })?.id).toBe(id)
  const others = ['6901234567892', 'null', '"text"', '{"id":""}', '[]', 'https://a.example']
  expect(others.map((text) => readDeviceLabel(text)).filter(Boolean)).toEqual([])
})

test('a customer card offers what the reported and the open orders leave to do', () => {
  const row = (fields: object) => ({ hasAdaptOrder: 1, ...fields }) as AssistiveCustomerRow
  const cases: [row: AssistiveCustomerRow, state: string, report: boolean, booking: boolean][] = [
    [row({ hasAdaptOrder: 0, reportType: null }), '待适配', true, true],
    [row({ reportType: '1', configOrderId: 5 }), '待配置', true, false],
    [row({ reportType: 2 }), '待配置', false, true],
    [row({ reportType: 0 }), '', true, true],
    [row({ reportType: '3' }), '住院中', false, false],
    [row({ reportType: 11 }), '复评取消长护险', false, true],
    [row({ reportType: 6, adaptOrderId: 5 }), '', false, false],
  ]
  for (const [customer, ...offer] of cases)
    expect([customerState(customer), canReport(customer), isBookable(customer)]).toEqual(offer)
})

test.each([
  ['a stay in hospital', 3, ['3', 3], ['', '4', null]],
  ['a discharge', 1, ['', '1', null, undefined], ['3', 4]],
  ['a cancellation', '9', ['', null], ['3', '10', 11]],
])('the customer’s state tells whether %s has been reported', (_, report, states, others) => {
  const tells = (reportType?: string | number | null) => isReported(report, { reportType })
  expect([...states.map(tells), ...others.map(tells)]).toEqual([
    ...states.map(() => true),
    ...others.map(() => false),
  ])
})

test('a clue needs a name, sex, mobile number and age', () => {
  const clue = { custName: '李', sex: clueChoices('sex')[0]!.value, phone: '13912345678', age: '0' }
  const clueFault = (one: object) => clueFaults(one)[0]?.text
  expect(clueFault(clue)).toBeUndefined()
  expect(clueFault({ ...clue, sex: undefined })).toBe('请填写必填项')
  expect(clueFault({ ...clue, phone: '1391234567' })).toBe('请输入正确的手机号')
  expect(clueFault({ ...clue, age: '7.5' })).toBe('请输入正确的年龄')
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

test('an order is carried out in its month, a configuration with its devices', () => {
  const order = { workOrderType: '2', kipMonthFlag: 0, implStatus: '0', alloServiceType: '1' }
  const cases = [
    [{ workOrderType: '1' }, true],
    [{ workOrderType: '1', kipMonthFlag: 1 }, false],
    [{ workOrderType: '3', kipMonthFlag: '1', implStatus: '2' }, false],
    [{ sysSaleOrder: { requestStatus: '5' } }, false],
    [{ sysSaleOrder: { requestStatus: '8' } }, true],
    [{ alloServiceType: '2' }, true],
    [{ alloServiceType: '2', kipMonthFlag: 1 }, false],
    [{ kipMonthFlag: 1, implStatus: '2' }, true],
  ] as const
  expect(cases.map(([change]) => isExecutable({ ...order, ...change }))).toEqual(cases.map(([, can]) => can))
})

test('a delivery that comes without its order counts as missing', async () => {
  const answer = { code: 200, data: { deliveryOrderDetailVo: undefined } }
  expect((await sideBySide(Promise.resolve(answer))).data).toBeUndefined()
})

test('returns are picked up together from one store for one warehouse', () => {
  const order = (storeId: number, warehouseId: number) => ({ storeId, warehouseId }) as MaterialWorkOrder
  expect(batchReturnFault([])).toBe('请选择订单')
  expect(batchReturnFault([order(1, 1), order(2, 1)])).toBe('请选择相同目的地的订单')
  expect(batchReturnFault([order(1, 1), order(1, 2)])).toBe('请选择相同库房的订单')
  expect(batchReturnFault([order(1, 1), order(1, 1)])).toBeUndefined()
  expect(batchReturnFault([{}, {}] as MaterialWorkOrder[])).toBeUndefined() // none says where: the back end knows
})

test('a return visit is due today, tomorrow, the day after, or in so many days', () => {
  expect([0, 1, 2, 3, 12].map(dayName)).toEqual(['今天', '明天', '后天', '3天后', '12天后'])
})
