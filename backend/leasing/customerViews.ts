import type { AssistiveCustomerRow } from '../../src/records/leasing/customerRow.ts'
import type { OrderCustomer, ServiceWorkOrder } from '../../src/records/leasing/serviceWorkOrder.ts'
import { daysSince, timeText } from '../core.ts'
import type { Book } from './events.ts'
import { orderedDevices } from './deviceViews.ts'
import { categories, categoryOf, product } from './products.ts'
import type { Customer, Line, WorkOrder } from './tables.ts'
import { executedOrders, isOfEarlierMonth } from './visits.ts'

/** An adaptation is due so many days after the customer was pushed, a configuration so many after the adaptation. */
const DUE_DAYS = 30

/** What is bought month by month counts as interrupted after so many days. */
export const PURCHASE_DAYS = 31

/** After these reports a customer gets nothing more. */
const LAST = ['5', '6', '7', '11']
export const hasLeft = (reportType: unknown) => LAST.includes(String(reportType))

/** By the calendar, as people count. */
const fullDaysSince = (time: string) => Math.max(0, Math.floor(daysSince(`${time.slice(0, 10)} 00:00:00`)))
const daysUntil = (time: string) => Math.ceil(-daysSince(time))

const nameDevices = (ids: string[], adapted: string[] = ids) =>
  [...new Set(ids)].map((astId) => ({
    astId,
    astName: categoryOf(astId)!.astName,
    existsAdapt: adapted.includes(astId),
  }))

const monthOf = (time?: string) => time?.slice(0, 7)

/** A customer of a list, with what is due and what came last. */
export function customerRow(book: Book, customer: Customer): AssistiveCustomerRow {
  const { info, intention, reportType, medicalPushTime, followUps } = customer
  const { custId } = info
  const [adaptation] = executedOrders(book, custId, '1')
  const [configuration] = executedOrders(book, custId, '2')
  const adaptOrder = book.openOrder(custId, '1')
  const configOrder = book.openOrder(custId, '2')
  const advised = adaptation?.advice.filter(({ choose }) => !choose).map(({ astId }) => astId) ?? []
  const had = (configuration?.lines ?? []).map((line) => product(line.astProductId)!.astId)
  const end = book
    .leasedTo(custId)
    .map(({ endDate }) => endDate!)
    .sort()[0]
  const followUp = followUps.at(-1)
  const lastMonth = new Date()
  lastMonth.setDate(0)
  const bought = configuration && monthOf(configuration.signOutTime) === monthOf(timeText(lastMonth))
  const isInterrupted = configuration && fullDaysSince(configuration.signOutTime!) > PURCHASE_DAYS
  const steady = had.filter((astId) => categoryOf(astId)!.trade === 'steady')
  return {
    ...info,
    intention,
    reportType: reportType || null,
    hasAdaptOrder: adaptation ? 1 : 0,
    workOrderType: adaptation ? '2' : '1',
    workOrderId: (adaptOrder ?? configOrder)?.workOrderId ?? null,
    adaptOrderId: adaptOrder?.workOrderId ?? null,
    configOrderId: configOrder?.workOrderId ?? null,
    alloWorkOrderId: configOrder?.workOrderId ?? null,
    implStatus: (adaptOrder ?? configOrder)?.implStatus ?? null,
    medicalPushTime,
    remainingDays:
      DUE_DAYS - fullDaysSince(configuration?.signOutTime ?? adaptation?.signOutTime ?? medicalPushTime),
    signOutTime: configuration?.signOutTime ?? null,
    lastDeliveryTime: configuration && fullDaysSince(configuration.signOutTime!),
    endDate: end ?? null,
    expirationTime: end ? daysUntil(end) : undefined,
    recommendList: nameDevices(
      categories.map(({ astId }) => astId).filter((astId) => !had.includes(astId)),
      advised,
    ),
    astInfo: nameDevices(had),
    lastMonthConfiguredAssistiveList: bought
      ? configuration.lines.map(({ astProductId, num }) => ({ ...product(astProductId)!, num }))
      : [],
    interruptedPurchaseAssistiveList: nameDevices(isInterrupted ? steady : []),
    followUpId: followUp?.followUpId ?? null,
    followUpTime: followUp?.followUpTime ?? null,
    followUpMark: followUp?.followUpMark ?? null,
    nextFollowUpTime: followUp?.nextFollowUpTime ?? null,
    nextFollowUpMark: followUp?.nextFollowUpMark ?? null,
  }
}

/** An order that comes too late is explained before it is carried out. */
export const isOverdue = (book: Book, order: WorkOrder) =>
  order.workOrderType !== '3' &&
  !order.overdue &&
  customerRow(book, book.customer(order.custId)!).remainingDays! < 0

/** An order of a list, with its customer. */
export function workOrderRow(book: Book, order: WorkOrder): ServiceWorkOrder {
  const { implStatus, serviceType, saleOrderNum } = order
  const row = customerRow(book, book.customer(order.custId)!)
  return {
    ...row,
    workOrderId: order.workOrderId,
    workOrderType: order.workOrderType,
    implStatus,
    workOrderStatus: implStatus === '3' ? 2 : 1,
    appointTime: order.appointTime,
    signInTime: order.signInTime,
    signOutTime: order.signOutTime,
    kipMonthFlag: isOfEarlierMonth(order) ? 1 : 0,
    alloServiceType: serviceType,
    sysSaleOrder: {
      saleOrderNum: saleOrderNum ?? null,
      requestStatus: book.saleOrder(saleOrderNum)?.requestStatus ?? null,
    },
    bindFlag: saleOrderNum ?? null,
    alloWorkOrderId: row.alloWorkOrderId ?? undefined,
    receivingOrderId: order.receivingOrderId ?? null,
    remainingDays: row.remainingDays ?? undefined,
    lastAlloTime: row.signOutTime ?? undefined,
    lastTime: row.signOutTime ?? undefined,
    endTime: row.endDate ?? undefined,
  }
}

/** Categories of a first configuration that is booked already: a new adaptation cannot change them. */
export function settledCategories(book: Book, custId: string): Set<string> | undefined {
  const configuration = book.openOrder(custId, '2')
  if (!configuration || !book.openOrder(custId, '1') || executedOrders(book, custId, '2').length)
    return undefined
  return new Set(configuration.lines.map((line) => product(line.astProductId)!.astId))
}

/** What an order is about. A configuration hands over the very units that came for it, less what has gone back. */
export function devicesOf(book: Book, { lines, implStatus, saleOrderNum }: WorkOrder): Line[] {
  const sale = book.saleOrder(saleOrderNum)
  if (!sale || Number(implStatus) >= 2) return lines
  return book.linesLeft(sale).map((line) => {
    const { startDate, endDate } = lines.find((one) => one.astProductId === line.astProductId) ?? line
    return { ...line, startDate, endDate }
  })
}

/** The customer of an order, as the pages see it that carry the order out or show it. */
export function orderCustomer(book: Book, order: WorkOrder): OrderCustomer {
  const { info } = book.customer(order.custId)!
  const { appointTime, signInTime, signOutTime, sign, evaluateScore, evaluateFile, serviceType } = order
  return {
    ...info,
    appointTime,
    signInTime,
    signOutTime,
    alloWorkOrderId:
      order.workOrderType === '2' ? order.workOrderId : book.openOrder(order.custId, '2')?.workOrderId,
    sign,
    evaluateScore,
    evaluateFile,
    aptamerType: settledCategories(book, order.custId) ? 2 : 1,
    serviceType,
    allos: orderedDevices(book, devicesOf(book, order)),
  }
}
