import { describe, expect, test, vi } from 'vitest'
import { api } from '@/api'
import type { CardStatus } from '@/components/care/customers/customerCards'
import { isAccepted } from '@/flows/care/isAccepted'
import { isAppealed } from '@/flows/care/isAppealed'
import { listTells } from '@/flows/listTells'
import { homeVisitBooking } from '@/pages/homeVisit/shared/booking'
import { homeVisitCards } from '@/pages/homeVisit/shared/customerCards'
import { homeVisit } from '@/pages/homeVisit/shared/line'
import { visitRoad } from '@/pages/homeVisit/shared/roads'
import { shownProject } from '@/pages/homeVisit/shared/shownProject'
import { NURSE } from '@/pages/homeVisit/shared/visit/roles'
import { useVisit } from '@/pages/homeVisit/shared/visit/useVisit'
import { VISIT_PAGES } from '@/pages/homeVisit/shared/visitPages'
import { homeVisitOrders } from '@/pages/homeVisit/shared/workOrders'
import { longCare } from '@/pages/longCareDropIn/shared/line'
import type { CareOrderRow } from '@/records/care/careOrder'
import { servedFigures, type ProjectCustomerRow } from '@/records/care/projectCustomer'
import { totalOf } from '@/records/care/projectOrder'
import { inPage } from '../inPage'

const { choice, nursing, training } = VISIT_PAGES

test.each([
  ['10', choice, 'sign-in'],
  ['20', choice, choice],
  ['31', undefined, training],
  ['32', nursing, training],
  ['40', nursing, training],
])('a visit at "%s" goes on where nurse and trainer carry it out', (status, nurse, trainer) => {
  expect([visitRoad(status, true), visitRoad(Number(status), false)]).toEqual([nurse, trainer])
})

test.each<[string, Partial<ProjectCustomerRow>, CardStatus, string]>([
  ['a customer to book', {}, 1, 'revisit report book'],
  ['a booked one', { customerStatus: 2 }, 1, 'revisit operate execute'],
  ['a booked one with a report', { customerStatus: 2, reportType: '3' }, 1, 'revisit cancelReport'],
  ['one in hospital without a report', { customerStatus: 3 }, 1, 'revisit'],
  ['one whose visit has begun', { customerStatus: 20, reportType: 0 }, 1, 'revisit'],
  ['one in another institution', { customerStatus: '8', reportType: '8' }, 2, 'cancelReport book'],
  ['one without the insurance', { customerStatus: 11, reportType: '11' }, 2, ''],
  ['anyone among the abnormal ones', { customerStatus: 1 }, 4, ''],
])('the card of %s offers what its list allows', (_, customer, status, actions) => {
  const buttons = homeVisitCards.buttons({ careCustId: 7, ...customer }, status)
  expect(buttons.map(({ action }) => action).join(' ')).toBe(actions)
})

describe('the list of all orders', () => {
  const [all, toConfirm] = homeVisitOrders.tabs

  test.each<[CareOrderRow, string, string]>([
    [{ careOrderStatus: '1' }, '服务中', 'confirm'],
    [{ careOrderStatus: 10 }, '已预约', 'operate execute'],
    [{ careOrderStatus: '31', auditStatus: '' }, '服务中', 'operate execute'],
    [{ careOrderStatus: '3' }, '已取消', ''],
    [{ careOrderStatus: '50', auditStatus: 0 }, '待审核', 'view'],
    [{ careOrderStatus: '50', auditStatus: '2' }, '审核拒绝', 'view operate'],
    [{ careOrderStatus: '50', auditStatus: '2', childrenOrderId: 8 }, '审核拒绝', 'view'],
  ])('tells the state of %j', (order, state, actions) => {
    expect(homeVisitOrders.stateOf(order, all!).label).toBe(state)
    expect(homeVisitOrders.actionsOf(order, all!).join(' ')).toBe(actions)
  })

  test('names what awaits the staff', () =>
    expect(homeVisitOrders.stateOf({ careOrderStatus: '1' }, toConfirm!).label).toBe('待确认'))

  test('hands the photos of an appeal over under the names that they are stored by', async () => {
    const send = vi.spyOn(api.homeVisitHlyWorkOrder, 'applyForAppeal').mockResolvedValue({ code: 200 })
    const stored = { status: 'success', message: '', url: '/a.jpg', bizFileId: 5, md5: 'd4' } as const
    await homeVisitOrders.appeal({ careOrderId: 9 }, '已补拍', [{ ...stored, name: 'a.jpg', id: 'new-1' }])
    expect(send.mock.calls[0]![0]).toMatchObject({ bizFiles: [{ ...stored, filename: 'a.jpg' }] })
  })

  test('sends a photo of an appeal also where the order has no file group yet', () => {
    const send = vi.spyOn(globalThis, 'fetch').mockResolvedValue(Response.json({ code: 200 }))
    void homeVisitOrders.storePhoto(new File(['a'], 'a.jpg'), { representationsPicture: undefined })
    expect(send).toHaveBeenCalledOnce()
  })
})

test('beside a booking stand the visits of its customer, whether or not they say so, but none that is cancelled', async () => {
  vi.spyOn(api.homeVisitHlyWorkOrder, 'findCanAppointCareOrderList').mockResolvedValue({
    code: 200,
    rows: [
      { careOrderId: 1, careOrderStatus: '10', careCustId: undefined },
      { careOrderId: 2, careOrderStatus: 3 },
    ],
  })
  const { data } = await homeVisitBooking.loadDay({ careCustId: 7 }, '2027-01-02')
  expect(data!.map(({ row, customer }) => [row.careOrderId, customer.careCustId])).toEqual([[1, 7]])
})

test.each([
  [{ servedType: 1, enjoyAmount: 300, useAmount: 350 }, ['350', '0']],
  [{ servedType: '2', minEnjoyCount: 5 }, ['0', '5']],
  [{ servedType: 3, minEnjoyTime: '10' as never, useTime: 4 }, ['4小时', '6小时']],
  [{ servedType: 4 }, []],
])('what is left of %j', (benefit, texts) => {
  expect(servedFigures(benefit).map(({ text }) => text)).toEqual(texts)
})

test('prices add up to the cent', () =>
  expect(
    totalOf([
      { serviceAmount: 0.1, serviceCount: 1 },
      { serviceAmount: -0.1, serviceCount: 2 },
    ]),
  ).toBe(0.3))

test.each([
  ['a refused visit', { careOrderStatus: '50', auditStatus: '2' }, true],
  ['one that has been appealed', { careOrderStatus: '50', auditStatus: '0' }, false],
  ['one that has been booked anew', { careOrderStatus: '10' }, false],
])('an old notice of a refused audit leads to the appeal of %s: %j', async (_, order, appeals) => {
  vi.spyOn(api.homeVisitHlyHomePage, 'detailById').mockResolvedValue({ code: 200, data: { order } } as never)
  const query = { careOrderId: '7', disabled: '1', auditStatus: '2' }
  const { result: visit, leave } = inPage(() => useVisit(NURSE), query)
  await visit.load()
  expect([visit.appeals, visit.closed]).toEqual([appeals, !appeals])
  leave()
})

describe('after a lost answer', () => {
  const order = { careOrderId: 7, careCustName: '严素琴' }
  const listOrders = (rows: CareOrderRow[]) =>
    vi.spyOn(api.homeVisitHlyWorkOrder, 'getFindCareOrderList').mockResolvedValue({ code: 200, rows })

  test.each([
    ['appealed', [{ careOrderId: '7', auditStatus: 0 }], true],
    ['still refused', [{ careOrderId: 7, auditStatus: '2' }], false],
    ['in the list without its audit', [{ careOrderId: 7 }], undefined],
    ['not in the list', [], undefined],
  ])('an order that is %s tells so', async (_, rows, held) => {
    shownProject.value = 9001
    const ask = listOrders(rows)
    expect(await isAppealed(homeVisit, order)).toBe(held)
    expect(ask).toHaveBeenLastCalledWith(expect.objectContaining({ projectId: 9001 }))
  })

  test.each([
    ['still to be accepted', 5, true, false],
    ['still to be accepted, without a number', undefined, true, false],
    ['accepted', 5, false, true],
  ])('a visit among the booked ones that is %s tells so', async (_, receivingOrderId, isOffered, held) => {
    const offer = { ...order, careCustId: 9, receivingOrderId, appointTime: '2027-01-05 10:30:00' }
    vi.spyOn(api.hlyWorkOrder, 'getFindCareOrderList').mockImplementation(
      async ({ custAppointmentStatus }) => ({
        code: 200,
        rows: custAppointmentStatus && !isOffered ? [] : [offer],
      }),
    )
    const isSent = (values: object) => 'appointTime' in values && values.appointTime === offer.appointTime
    expect(await isAccepted(longCare, offer, isSent)).toBe(held)
  })

  test('a list that no project is known for proves nothing', async () => {
    shownProject.value = ''
    listOrders([])
    expect(await listTells(homeVisit.ordersOf(order), (rows) => !rows.length)).toBeUndefined()
  })
})
