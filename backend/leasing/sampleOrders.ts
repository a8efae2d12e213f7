/*
 * Fills a book with sample work orders, sale orders, returns and leased units, largely by calling
 * the book's own events. Past visits are booked first, because the open orders after them reuse
 * the units and the advice they leave behind. Photos follow once the work orders are there, and
 * sale requests come last, the first group tied to configurations already booked. New work orders
 * go to the end of their list, while new sale orders are read from the front of theirs.
 */
import { keepsakes, photo } from '../care/samplePictures.ts'
import { after, at, earlierToday, type World } from '../core.ts'
import { fileStore } from '../files.ts'
import type { Book } from './events.ts'
import { categories, isLeased, product } from './products.ts'
import { named, people } from './sampleCustomers.ts'
import type { Line, SaleOrder, WorkOrder } from './tables.ts'

type Change = Partial<WorkOrder>
/** The last is how far the driver has come with recycled devices. */
type Row = [
  name: string,
  type: WorkOrder['workOrderType'],
  appointTime: string,
  change?: Change,
  driven?: 2 | 3,
]

/** "10111x4 20211": so many of a product, and units to lease. */
export const devices = (text: string): Line[] =>
  text.split(' ').map((part) => {
    // A part without a count stands for one: "20211" leaves num undefined, Number(undefined) is
    // NaN, and NaN || 1 is 1, while "10111x4" gives 4.
    const [astProductId = '', num] = part.split('x')
    const lease = isLeased(product(astProductId)!.astId)
    return { astType: lease ? 2 : 1, astProductId, num: Number(num) || 1 }
  })

/** What customers usually get. */
const SETS = ['10111x4 10211x2 20111', '10112x4 20211', '10121x3 10221x2 20311', '10131x4 20212 20311']
/**
 * The index wraps around: 5 takes SETS[1], as 5 % 4 is 1. Each call builds new lines, so orders
 * share no line objects through it.
 */
const setOf = (index: number) => devices(SETS[index % SETS.length]!)
/** What a first configuration is booked with: leased units have their days. */
const bookedSet = (index: number) =>
  setOf(index).map((line) => (line.astType === 2 ? { ...line, startDate: at(0), endDate: at(90) } : line))

/**
 * The hour becomes part of the time text, so it needs two digits: '09' gives 09:05:00 and
 * 09:40:00.
 */
const takenBack = (day: number, hour: string, pickSignUp: string): Change => ({
  pickSignUp,
  implStatus: '3',
  signInTime: at(day, `${hour}:05:00`),
  signOutTime: at(day, `${hour}:40:00`),
})

/** The adapter's open orders: what is booked for today, and what refuses to be carried out. */
const open = (): Row[] => [
  ['沈阿宝', '1', earlierToday(240)],
  ['郭秀珍', '1', earlierToday(230)],
  ['傅连生', '1', at(-35, '10:00:00')],
  ['闵桂英', '1', earlierToday(220)],
  ['万国庆', '1', earlierToday(210), { implStatus: '1' }],
  ['施金凤', '1', earlierToday(200), { implStatus: '-1' }],
  ['滕建国', '1', earlierToday(190)],
  ['季淑芬', '2', earlierToday(180)],
  ['严福根', '2', earlierToday(170)],
  ['冷志强', '2', earlierToday(160)],
  ['佟美娟', '2', earlierToday(150)],
  ['熊正华', '2', earlierToday(140)],
  ['奚桂珍', '2', earlierToday(130), { serviceType: '2' }],
  ['滕建国', '2', earlierToday(120)],
  ['纪兰英', '2', earlierToday(110)],
  ['路长根', '3', earlierToday(100), { pickSignUp: '0' }],
  ['虞彩凤', '3', earlierToday(90), { pickSignUp: '0' }],
  ['花德林', '3', earlierToday(80), { pickSignUp: '0', implStatus: '1' }],
  ['邬美华', '3', at(-1, '14:00:00'), takenBack(-1, '14', '0')],
  ['海兰芳', '3', at(1, '14:00:00'), { pickSignUp: '1' }],
  ['车永年', '3', at(-1, '16:00:00'), takenBack(-1, '16', '1')],
  ['费大勇', '3', at(-2, '09:00:00'), takenBack(-2, '09', '1'), 2],
  ['宗桂香', '3', at(-3, '09:00:00'), takenBack(-3, '09', '1'), 3],
  ['鲍根宝', '1', at(1, '09:30:00'), { receivingOrderId: '7001' }],
  ['娄巧云', '2', at(1, '10:30:00'), { receivingOrderId: '7002' }],
]

/** How far the devices of a configuration have come. */
const requested: [name: string, requestStatus: string, deliveryPointId: string][] = [
  ['季淑芬', '3', '601'],
  ['冷志强', '13', '601'],
  ['佟美娟', '5', '601'],
  ['熊正华', '8', '603'],
  ['滕建国', '8', '603'],
  ['纪兰英', '8', '602'],
]

/** Requests without a configuration; those that came back have a reason. */
const requests: [
  name: string,
  requestStatus: string,
  deliveryPointId: string,
  reason?: string,
  returned?: string,
][] = [
  ['苗秀芝', '1', '601'],
  ['祝建华', '2', '601'],
  ['宗桂香', '4', '603'],
  ['费大勇', '4', '602'],
  ['路长根', '10', '601'],
  ['苗秀芝', '12', '601'],
  ['祝建华', '8', '603', '颜色/款式/大小不合适', '1'],
  ['宗桂香', '8', '601', '不想要了', '15'],
  ['费大勇', '5', '601', '收到商品破损/污渍', '4'],
  ['路长根', '5', '603', '质量原因', '13'],
  ['虞彩凤', '5', '601', '少件（含缺少配件）', '9'],
]

function addOrder(book: Book, [name, workOrderType, appointTime, change]: Row): WorkOrder {
  // Values in change win over these defaults because they are spread last. An order in state '1'
  // without its own signInTime gets one from appointTime.
  const order: WorkOrder = {
    workOrderId: book.newId(),
    workOrderType,
    custId: named(book, name).info.custId,
    appointTime,
    implStatus: '0',
    advice: [],
    lines: [],
    serviceType: '1',
    signInTime: change?.implStatus === '1' ? after(appointTime, 5) : undefined,
    ...change,
  }
  book.workOrders.push(order)
  return order
}

/**
 * State '3' needs a signOutTime, which addPictures cuts for the caption without checking.
 */
const executed = (appointTime: string): Change => ({
  implStatus: '3',
  signInTime: after(appointTime, 5),
  signOutTime: after(appointTime, 50),
  evaluateScore: 5,
})

/** What was advised to a customer who gets these devices. */
const adviceOf = (lines: Line[]) =>
  categories.map(({ astId }) => {
    const isAdvised =
      astId === '104' || lines.some(({ astProductId }) => product(astProductId)!.astId === astId)
    // Each category gets an entry, with choose 0 if advised and 1 if not. A filled list is how
    // fillOrders finds a past adaptation, as new orders start with an empty one.
    return { astId, msg: isAdvised ? '建议配置' : '', choose: isAdvised ? 0 : 1 }
  })

/** Adaptations and configurations that are over; the units of the last one are with the customer. */
function addHistory(book: Book) {
  people.forEach(([name, , , , , , traits], index) => {
    const { adapted, configured = [] } = traits ?? {}
    // Zero is a valid day, today, so only undefined skips a person.
    if (adapted === undefined) return
    const lines = setOf(index)
    const adaptedAt = at(-adapted, '09:00:00')
    addOrder(book, [name, '1', adaptedAt, { ...executed(adaptedAt), advice: adviceOf(lines) }])
    const { custId } = named(book, name).info
    const last = configured.at(-1)
    // The lease runs from the first visit to 90 days after the last: configured [100, 10] gives
    // 100 days ago to 80 days ahead.
    const [startDate, endDate] = [at(-(configured[0] ?? 0)), at(90 - (last ?? 0))]
    const leased = lines.map((line) => {
      if (line.astType === 1 || last === undefined) return line
      // These values replace those of a unit in stock, and leasedTo later finds it by custId. It
      // is made once per line, so repeated visits name the same unit.
      const lease = { operateStatus: '2', warehouseId: '', custId, startDate, endDate }
      return { ...line, startDate, endDate, nuiqueCode: book.addUnit(line.astProductId, lease).nuiqueCode }
    })
    const first = { lines: [...leased, ...(traits?.once ? devices(traits.once) : [])], serviceType: '1' }
    const again = { lines: leased, serviceType: '3' }
    configured.forEach((day, visit) => {
      // A fixed 10:00 today could still lie ahead, so day 0 counts back from now.
      const time = day ? at(-day, '10:00:00') : earlierToday(300)
      addOrder(book, [name, '2', time, { ...executed(time), ...(visit ? again : first) }])
    })
  })
}

/** Lets a request go its way through the book as far as wanted. */
function bring(book: Book, order: SaleOrder, requestStatus: string) {
  if (['1', '2', '12'].includes(requestStatus)) return void (order.requestStatus = requestStatus)
  const delivery = () => book.deliveries.find(({ saleOrderNum }) => saleOrderNum === order.saleOrderNum)!
  const steps = [
    () => book.grant(order),
    () =>
      order.returnOf
        ? order.requestStatus === '15' && requestStatus !== '15' && book.arriveBack(order)
        : book.pack(order),
    () => book.pickUp(delivery()),
    () => book.deliver(delivery()),
    () => {
      book.collect(order)
      // Set after collect, so that this time is the one that stays.
      order.collectTime = after(order.requestTime, 24 * 60)
    },
    () => (order.requestStatus = '10'),
  ]
  // The state is checked before each step, so the walk stops once the wanted one is reached. A
  // state that no step yields ends at '10'.
  for (const step of steps) if (order.requestStatus !== requestStatus) step()
}

function request(
  book: Book,
  name: string,
  deliveryPointId: string,
  lines: Line[],
  requestTime: string,
): SaleOrder {
  book.request({
    custId: named(book, name).info.custId,
    serviceType: '1',
    deliveryPointId,
    lines,
    requestTime,
  })
  return book.saleOrders[0]!
}

/** Executed orders have a signature, a spoken opinion and photos. */
function addPictures(book: Book, world: World) {
  const store = world.use(fileStore)
  for (const order of book.workOrders.filter(({ implStatus }) => implStatus === '3')) {
    Object.assign(order, world.use(keepsakes))
    const { custName, medicalInsurancePicture } = book.customer(order.custId)!.info
    const add = (group: unknown, title: string, hue: number) =>
      store.add(String(group), 'photo.svg', photo(title, [custName, order.signOutTime!.slice(0, 16)], hue))
    add(order.workOrderId, '与客户合照', 205)
    add(order.workOrderId, '辅具安装完成', 150)
    // Orders of one customer share this group, so the form is added only while it is empty.
    if (!store.group(String(medicalInsurancePicture)).length) add(medicalInsurancePicture, '医保确认单', 265)
  }
}

export function fillOrders(book: Book, world: World) {
  addHistory(book)
  for (const [index, row] of open().entries()) {
    const [order, driven] = [addOrder(book, row), row[4]]
    const isTakenBack = order.workOrderType === '3'
    // A recycling keeps the lease dates, while an extension starts where they end: a lease until
    // day 80 becomes day 80 to day 120.
    const units = book.leasedTo(order.custId).map(({ nuiqueCode, astProductId, startDate, endDate }) => ({
      astType: 2 as const,
      astProductId,
      num: 1,
      nuiqueCode,
      ...(isTakenBack ? { startDate, endDate } : { startDate: endDate, endDate: at(120) }),
    }))
    // The row with index 7 takes bookedSet(8), which is SETS[0], as 8 % 4 is 0.
    if (order.workOrderType === '2') order.lines = order.serviceType === '2' ? units : bookedSet(index + 1)
    const adaptation = book.workOrders.find(({ custId, advice }) => custId === order.custId && advice.length)
    // Makes the advice fit what is now booked. Recyclings have serviceType '1' too, but no lines
    // yet at this point.
    if (order.serviceType === '1' && order.lines.length && adaptation)
      adaptation.advice = adviceOf(order.lines)
    if (!isTakenBack) continue
    order.lines = order.implStatus === '3' ? units : []
    // A disinfection centre takes in only units in state '5'.
    if (order.implStatus === '3') book.place(units, '5')
    if (order.pickSignUp === '1') {
      order.handedIn = order.implStatus === '3'
      const fetching = book.recycle(order, { custId: order.custId })
      // Without driven, Number(undefined) is NaN and nothing moves; 2 picks up, 3 also delivers.
      if (Number(driven) >= 2) book.pickUp(fetching)
      if (driven === 3) book.deliver(fetching)
    }
  }

  addPictures(book, world)

  requested.forEach(([name, requestStatus, deliveryPointId], index) => {
    const { custId } = named(book, name).info
    const work = book.workOrders.find((order) => order.custId === custId && order.workOrderType === '2')!
    // The index gives the hour, 01:20:00 for 0 and 06:20:00 for 5, so the fixed zero allows nine
    // rows at most.
    const sale = request(book, name, deliveryPointId, work.lines, at(-3, `0${index + 1}:20:00`))
    bring(book, sale, requestStatus)
    work.saleOrderNum = sale.saleOrderNum
  })

  requests.forEach(([name, requestStatus, deliveryPointId, reason, returned], index) => {
    const sale = request(book, name, deliveryPointId, setOf(index), at(-1 - index, '11:20:00'))
    bring(book, sale, requestStatus)
    if (!reason || !returned) return
    book.returnDevices(sale, sale.lines, reason)
    // The return is expected at the front by now, so this moves the return and not the sale.
    bring(book, book.saleOrders[0]!, returned)
  })
}
