import { after, at, dayText, earlierToday, type World } from '../core.ts'
import type { Caseload, Order } from './caseload.ts'
import type { Line } from './person.ts'
import { fileOrder } from './samplePictures.ts'
import { itemNames } from './services.ts'

export const named = (work: Caseload, name: string) =>
  work.customers.find(({ info }) => info.careCustName === name)!

/** A plan is served within its month: at the month's end the visit is due tonight. */
const sameMonth = (time: string) => (time.startsWith(dayText().slice(0, 7)) ? time : at(0, '20:00:00'))

function book(work: Caseload, line: Line, name: string, appointTime: string, more?: Partial<Order>) {
  const customer = named(work, name)
  const { carePlanId } = work.freePlans(customer, line, appointTime.slice(0, 7))[0] ?? {}
  return work.book(line, { careCustId: customer.info.careCustId, carePlanId }, appointTime, more)
}

function carryOut(work: Caseload, world: World, order: Order, auditStatus: Order['auditStatus']) {
  const service = work.serviceOf(order)
  const nursing = order.careOrderType === '1'
  const spread = Number(order.careOrderId) % 5
  Object.assign(order, {
    implStatus: 3,
    careOrderSignStatus: '2',
    careOrderStatus: '2',
    auditStatus,
    auditRefuseReason: auditStatus === '2' ? '服务后照片不清晰，请补充' : undefined,
    signInTime: after(order.appointTime, 3),
    signOutTime: after(order.appointTime, service.minutes + 5),
    actualContent: service.items.join(','),
    actualContentDesc: itemNames(service).join(','),
    evaluateScore: 5 - (spread % 2),
    ...(nursing && {
      temperature: (362 + spread) / 10,
      pulse: 68 + spread * 3,
      breathing: 16 + (spread % 4),
      highPressure: 122 + spread * 2,
      lowPressure: 74 + spread,
      performerMark: '老人精神状态良好，已提醒家属注意补水',
    }),
  })
  fileOrder(world, order, work.customerOf(order).info.careCustName)
}

/** The visits of the last weeks: who, how many days ago, and what the audit said. */
const history: [name: string, daysAgo: number, audit: '0' | '1' | '2'][] = [
  ['何美珍', 1, '1'],
  ['许文忠', 2, '2'],
  ['郑永安', 3, '2'],
  ['曹凤英', 4, '1'],
  ['陈桂芳', 6, '1'],
  ['高振华', 8, '1'],
  ['刘德顺', 9, '1'],
  ['邓秀英', 11, '2'],
  ['王秀兰', 13, '1'],
  ['彭大海', 15, '1'],
  ['何美珍', 17, '1'],
  ['尤桂珍', 19, '1'],
  ['吴淑华', 22, '1'],
  ['许文忠', 24, '1'],
  ['陈桂芳', 27, '1'],
]

/**
 * One line's month behind, day and days ahead. Today's visits show, in their order: the whole road, an order without a
 * plan, a home too far away, one at an unconfirmed position, an interval too short, a long service, an order booked
 * anew, and one whose time has not come.
 */
export function fillOrders(work: Caseload, world: World, line: Line) {
  for (const [name, daysAgo, audit] of history) {
    carryOut(work, world, book(work, line, name, at(-daysAgo, '09:10:00')), audit)
  }
  carryOut(work, world, book(work, line, '何美珍', earlierToday(240)), '0')

  book(work, line, '陈桂芳', earlierToday(100))
  book(work, line, '刘德顺', earlierToday(90), { carePlanId: null })
  book(work, line, '王秀兰', earlierToday(80))
  book(work, line, '赵国强', earlierToday(70))
  book(work, line, '孙玉珍', earlierToday(60))
  book(work, line, '吴淑华', earlierToday(50))
  const refused = work.executed(named(work, '郑永安'), line)[0]!
  refused.childrenOrderId = book(work, line, '郑永安', earlierToday(40), {
    carePlanId: refused.carePlanId,
    parentOrderId: refused.careOrderId,
  }).careOrderId
  book(work, line, '周福生', at(0, '23:59:59'))

  book(work, line, '许文忠', at(1, '09:30:00'))
  book(work, line, '高振华', at(2, '14:00:00'))
  book(work, line, '冯桂英', at(-new Date().getDate(), '10:00:00')) // the last day of last month
  book(work, line, '曹凤英', at(-5, '10:00:00'), { careOrderStatus: '3', cancelTime: at(-5, '09:10:00') })
  book(work, line, '彭大海', at(0, '15:00:00'), { performerUserId: '1999', performerUserName: '李敏' })

  for (const [name, day] of [
    ['邓秀英', 1],
    ['叶小兰', 3],
  ] as const) {
    const customer = named(work, name)
    work.offers.push({
      receivingOrderId: work.newId(),
      careOrderType: line,
      careCustId: customer.info.careCustId,
      carePlanId: work.freePlans(customer, line)[0]!.carePlanId,
      appointTime: sameMonth(at(day, '10:30:00')),
    })
  }
}
