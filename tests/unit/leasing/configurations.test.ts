import { expect, test, vi } from 'vitest'
import { onlineOrder } from '@/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/workList/appConfig/onlineOrder'
import { renewedCards } from '@/records/leasing/configuration'
import type { LeasedDevice } from '@/records/leasing/leaseDevice'
import type { ProductCard } from '@/records/leasing/productCard'

const card = (astId: number, product: number): ProductCard => ({
  astId,
  astName: '',
  price: 1,
  unit: '台',
  brands: [{ id: 1, label: '', check: true }],
  models: [{ id: 2, label: '', parentId: 1, check: true }],
  specs: [{ id: product, label: '', parentId: 2, check: true }],
})
const unit = (astId: number, astProductId: number, nuiqueCode: string) =>
  ({
    astId: `${astId}`,
    astProductId: `${astProductId}`,
    nuiqueCode,
    astSubId: `${nuiqueCode}s`,
  }) as LeasedDevice

test('each leased unit is renewed on one card: its product’s, else one of its category', () => {
  const lease = [unit(20, 201, 'A'), unit(20, 202, 'B'), unit(20, 201, 'C'), unit(30, 309, 'D')]
  const leaseTreeList = [card(20, 202), card(20, 201), card(20, 201), card(30, 301), card(20, 201)]
  const { buy, lease: cards } = renewedCards('2', { buy: [card(10, 101)], lease, leaseTreeList })!
  expect(buy).toEqual([])
  expect(cards.map(({ nuiqueCode, astSubId }) => [nuiqueCode, astSubId])).toEqual([
    ['B', 'Bs'],
    ['A', 'As'],
    ['C', 'Cs'],
    ['D', 'Ds'],
    [undefined, undefined],
  ])
})

test('a service type renews what the customer had of its kind', () => {
  const had = { buy: [card(10, 101)], lease: [unit(20, 201, 'A')], leaseTreeList: [card(20, 201)] }
  const count = (type: number, proposal: object) => {
    const cards = renewedCards(type, proposal)
    return cards && [cards.buy.length, cards.lease.length]
  }
  expect([1, 2, 3, 4].map((type) => count(type, had))).toEqual([undefined, [0, 1], [1, 0], [1, 1]])
  expect([2, 3, 4].map((type) => count(type, { ...had, lease: [] }))).toEqual([undefined, [1, 0], [1, 1]])
  expect(count(4, {})).toBeUndefined()
})

test('an ordered product without brands or specifications leaves the others where they are', async () => {
  const { brands: _, specs: __, ...bare } = card(10, 101)
  const answers: Record<string, unknown> = {
    selectAppointmentDetailList: {
      onlineCustAppointmentDetailDtoList: [10, 20].map((astId) => ({ astId, astProductId: 201, num: 1 })),
    },
    10: [bare],
    20: [card(20, 201)],
  }
  vi.spyOn(globalThis, 'fetch').mockImplementation(async (url) =>
    Response.json({ code: 200, data: answers[String(url).split('/').pop()!] }),
  )
  const order = await onlineOrder(1, { buy: [card(10, 101), card(20, 201)] })
  expect(order?.buy.map(({ specList }) => specList.length)).toEqual([0, 1])
})
