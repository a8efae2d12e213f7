import { beforeEach, expect, test, vi } from 'vitest'
import { at, World } from '../../../backend/core.ts'
import { createBackend } from '../../../backend/index.ts'
import { leasingBook } from '../../../backend/leasing/book.ts'
import type { Book } from '../../../backend/leasing/events.ts'
import { orderCustomer } from '../../../backend/leasing/customerViews.ts'
import { saleOrderView } from '../../../backend/leasing/deviceViews.ts'
import { CENTRAL } from '../../../backend/leasing/places.ts'
import { named } from '../../../backend/leasing/sampleCustomers.ts'
import { devices } from '../../../backend/leasing/sampleOrders.ts'
import { workToDo } from '../../../backend/leasing/workLists.ts'
import { sessions } from '../../../backend/session.ts'
import { users } from '../../../backend/users.ts'
import type { MenuItem } from '@/records/menuItem'
import { routes } from '@/routes'
import { readDeviceLabel } from '@/records/leasing/deviceLabel'

const HERE = '121.473700,31.230400'

let book: Book
let answer: (request: Request) => Promise<Response>

async function call(method: string, path: string, body?: object) {
  const headers = { authorization: 'everybody', 'content-type': 'application/json' }
  const request = { method, headers, body: body && JSON.stringify(body) }
  return (await answer(new Request(`http://phone/api${path}`, request))).json()
}
const post = (path: string, body: object = {}) => call('POST', `/assistive${path}`, body)

beforeEach(() => {
  vi.setSystemTime(new Date().setHours(12, 0, 0, 0)) // the day's orders are due, and no midnight falls into a test
  const world = new World()
  world.use(sessions).set('everybody', users[0]!)
  book = world.use(leasingBook)
  answer = createBackend(world)
  return () => vi.useRealTimers()
})

const order = (name: string, type: string) =>
  book.workOrders.findLast(
    ({ custId, workOrderType }) => custId === named(book, name).info.custId && workOrderType === type,
  )!
const delivery = (saleOrderNum: string) => book.deliveries.find((one) => one.saleOrderNum === saleOrderNum)!
const stateOf = (nuiqueCode?: string) => {
  const { operateStatus, warehouseId, custId } = book.unit(nuiqueCode)!
  return [operateStatus, warehouseId, custId]
}

test('devices go from the request over the driver to the customer, and a part of them comes back', () => {
  const work = order('严福根', '2')
  const { custId } = work
  const pads = () => book.stock(CENTRAL, '10111')
  book.officeReviews()
  book.warehousePacks() // what others had asked for
  const before = pads()
  const lines = devices('10111x4 20211')
  expect(book.request({ custId, serviceType: '1', deliveryPointId: '601', lines })).toBeUndefined()
  const sale = book.saleOrders[0]!
  expect(book.collect(sale)).toBe('该订单尚未到达配送点')

  book.officeReviews()
  book.warehousePacks()
  const { nuiqueCode } = sale.lines[1]!
  expect([pads(), stateOf(nuiqueCode)]).toEqual([before - 4, ['7', CENTRAL, undefined]])
  expect(book.returnRefusal(sale)).toContain('正在配送')
  const way = delivery(sale.saleOrderNum)
  expect([book.pickUp(way), book.deliver(way), book.collect(sale)]).toEqual([undefined, undefined, undefined])
  expect([book.pickUp(way), book.deliver(way), book.collect(sale)].every(Boolean)).toBe(true)

  const lease = { startDate: at(0), endDate: at(30) }
  work.saleOrderNum = sale.saleOrderNum
  book.signIn(work)
  const brought = orderCustomer(book, work).allos!.lease!
  expect(brought.map((unit) => unit.nuiqueCode)).toEqual([nuiqueCode])
  expect(book.carryOut(work, { lines: sale.lines.map((line) => ({ ...line, ...lease })) })).toBeUndefined()
  expect(book.signOut(work)).toBeUndefined()
  expect([sale.requestStatus, stateOf(nuiqueCode)]).toEqual(['10', ['2', '', custId]])

  const three = [{ ...sale.lines[0]!, num: 3 }]
  expect(book.returnDevices(sale, three, '质量原因')).toBeUndefined()
  expect(book.returnDevices(sale, three, '质量原因')).toBe('退货数量超过订单数量')
  const shown = saleOrderView(book, sale).sysSaleAssistives!
  expect(shown.map(({ number, fallbackReason = '' }) => [number, fallbackReason])).toEqual([
    [1, ''],
    [1, ''],
    [3, '质量原因'],
  ])

  const back = book.saleOrders[0]!
  book.officeReviews()
  expect(back.requestStatus).toBe('15')
  book.arriveBack(back)
  book.pickUp(delivery(back.saleOrderNum))
  book.deliver(delivery(back.saleOrderNum))
  expect([back.requestStatus, pads()]).toEqual(['9', before - 1])
})

test('a leased unit is taken back, disinfected and in stock again', () => {
  const visit = order('路长根', '3')
  const [unit] = book.leasedTo(visit.custId)
  const { nuiqueCode } = unit!
  const line = { astType: 2 as const, astProductId: unit!.astProductId, num: 1, nuiqueCode }
  expect(book.carryOut(visit, { lines: [line] })).toBe('请先签到')
  book.signIn(visit)
  book.carryOut(visit, { lines: [line] })
  expect(stateOf(nuiqueCode)[0]).toBe('5')
  book.signOut(visit)
  book.handIn(visit, '601')
  expect(book.takeIn('701', [unit!])).toContain('由送货员配送')

  const recycling = book.deliveries[0]!
  book.pickUp(recycling)
  book.deliver(recycling)
  expect(stateOf(nuiqueCode)).toEqual(['14', '701', undefined])
  expect(book.disinfectRefusal('702', unit)).toBe('该辅具不在该消洗中心待消毒')
  expect(book.pickUpAtCentre('701', [unit!])).toContain('未消毒完成')
  book.disinfect(unit!)
  expect(book.disinfect(unit!)).toBe('该辅具已消毒完成')
  book.pickUpAtCentre('701', [unit!])
  book.deliver(book.deliveries[0]!)
  expect(stateOf(nuiqueCode)).toEqual(['1', CENTRAL, undefined])
})

test('nobody has to hand in what a centre has taken in already', () => {
  const visit = order('邬美华', '3')
  const isWaiting = () => workToDo(book, '3').some(({ workOrderId }) => workOrderId === visit.workOrderId)
  expect(isWaiting()).toBe(true)
  const units = visit.lines.map(({ nuiqueCode }) => book.unit(nuiqueCode)!)
  expect(book.takeIn('701', units)).toBeUndefined()
  expect(isWaiting()).toBe(false)
  expect(book.handIn(visit, '601')).toBe('该回收单已确认送达')
})

test('the driver waits for the adapter where devices are fetched from the customer', () => {
  const visit = order('海兰芳', '3')
  const fetching = book.deliveries.find(({ workOrderId }) => workOrderId === visit.workOrderId)!
  expect(book.pickUp(fetching)).toBe('回收工单尚未执行，不能取货')
  const units = book.leasedTo(visit.custId)
  book.signIn(visit)
  book.carryOut(visit, {
    lines: units.map(({ astProductId, nuiqueCode }) => ({ astType: 2, astProductId, num: 1, nuiqueCode })),
  })
  book.signOut(visit)
  expect(book.pickUp(fetching)).toBeUndefined()
  expect(units.map(({ nuiqueCode }) => stateOf(nuiqueCode)[0])).toEqual(units.map(() => '5'))
})

test('a stock movement that is sent twice moves stock once; a refused one may be sent again', async () => {
  const take = (num: number) =>
    book.once('7allo/outbound', () => book.takeOut('601', devices(`10111x${num}`)))
  const left = book.stock('601', '10111')
  expect(await take(99)).toContain('库存不足')
  expect([await take(2), await take(2)]).toEqual([undefined, '请勿重复提交'])
  expect(book.stock('601', '10111')).toBe(left - 2)
  expect(book.putBack('601', devices('10111x99'))).toBe('回退数量超过已领用数量')
})

test('visits are signed in near the customer, or at the door plate', async () => {
  await call('GET', `/system/map/regeo/${HERE}`) // settles where the customers live
  const sign = async (name: string, type: string, kind: string) => {
    const { workOrderId } = order(name, type)
    const check = { workOrderId, implStatus: 1, signInLnglat: HERE }
    return (await post(`/${kind}/checkPosition`, check)).msg
  }
  expect(await sign('沈阿宝', '1', 'adapt')).toBe('操作成功')
  expect(await sign('郭秀珍', '1', 'adapt')).toContain('超出500米')
  expect(await sign('傅连生', '1', 'adapt')).toContain('该工单已跨月')
  const photo = { bizId: order('郭秀珍', '1').workOrderId, base64: 'data:image/png;base64,AAAA' }
  expect(await post('/adapt/addSignInPng', photo)).toMatchObject({ code: 200 })
})

test('a driver is where an order wants him, also when it was loaded before the first position', async () => {
  const { data } = await post('/deliveryWorkOrder/getDeliveryList', { statusList: [0, 1] })
  const check = (targetLngLat: string) =>
    post('/validate/lnglat', { targetLngLat, currentLngLat: '104.06,30.57' })
  expect(await check(data[0].fromLnglat)).toMatchObject({ code: 200 })
  const far = data.find((row: { toWarehouseName: string }) => row.toWarehouseName.includes('安泰路'))
  expect((await check(far.toLnglat)).msg).toContain('超出500米')
})

test('the entries of the home menu lead to screens', async () => {
  const menu = async (path: string, body = {}): Promise<MenuItem[]> =>
    (await call('POST', `/app/menu/${path}`, body)).data
  const own = (await menu('homePage')).filter(({ path }) => path?.includes('assistiveLease'))
  const groups = (await Promise.all(own.map(({ menuId }) => menu('getChildMenuList', { menuId })))).flat()
  const paths = [...own, ...groups.flatMap((group) => group.children ?? group)].map(({ path = '' }) =>
    path.replace(/^\/?/, '/').replace(/\?.*/, ''),
  )
  expect(paths.length).toBeGreaterThan(10)
  expect(paths.filter((path) => !(routes as readonly string[]).includes(path))).toEqual([])
})

test('the home menu tells how much a driver still has to bring somewhere', async () => {
  const toDo = async () => {
    const { data } = await call('POST', '/app/menu/homePage', {})
    return data.find(({ menuName }: MenuItem) => menuName === '司机管理').undoNum
  }
  const before = await toDo()
  const under = book.deliveries.find(({ status }) => status === 2)!
  expect(book.deliver(under)).toBeUndefined()
  expect(await toDo()).toBe(before - 1)
})

test('the home shows the first customers of its lists, and nobody has to call who has died', async () => {
  const home = (await post('/adapt/spsHomePage')).data
  const names = (rows: { custName: string }[]) => rows.map(({ custName }) => custName)
  for (const [list, shown] of [
    ['listFollowUp', home.followUpList],
    ['leaseTermWarning', home.leaseTermList],
  ]) {
    const { rows } = await post(`/adapt/${list}`, { pageNum: 1, pageSize: 50 })
    expect(names(rows.slice(0, 3))).toEqual(names(shown))
    expect(names(rows)).not.toContain('戚宝生')
  }
})

test('a label is drawn and looked up', async () => {
  const { nuiqueCode } = book.units[0]!
  const label = await answer(new Request(`http://phone/api/assistive/label/${nuiqueCode}`))
  expect(await label.text()).toContain('<svg')
  expect(readDeviceLabel(JSON.stringify({ id: nuiqueCode, type: 1 }))?.id).toHaveLength(19)
  expect((await call('GET', `/assistive/adapt/getAstDetail/${nuiqueCode}`)).data).toMatchObject({
    nuiqueCode,
  })
})
