import { dayText, timeText } from '../core.ts'
import { deliveries } from './deliveries.ts'
import { warehouse } from './places.ts'
import { totalOf } from './points.ts'
import type { Customer, Line, Refusal, Tables, WorkOrder } from './tables.ts'

const thisMonth = () => dayText().slice(0, 7)

/** An order of an earlier month is booked anew, or moved. */
export const isOfEarlierMonth = (order: WorkOrder) => order.appointTime.slice(0, 7) < thisMonth()
export const isOpen = (order: WorkOrder) => order.implStatus !== '3'

/** The next visit comes first; of those that are over, the last one. */
export const inTurn = (a: WorkOrder, b: WorkOrder) =>
  isOpen(a) ? a.appointTime.localeCompare(b.appointTime) : b.appointTime.localeCompare(a.appointTime)

/** A customer's orders of a kind that are over, the last one first. */
export const executedOrders = (book: Tables, custId: string, type: WorkOrder['workOrderType']) =>
  book.workOrders
    .filter((order) => order.custId === custId && order.workOrderType === type && !isOpen(order))
    .sort((a, b) => b.signOutTime!.localeCompare(a.signOutTime!))

/** What the adapter has taken back and still has to hand in; a centre may have taken it in already. */
export const linesToHandIn = (book: Tables, { workOrderType, implStatus, handedIn, lines }: WorkOrder) =>
  workOrderType === '3' && implStatus === '3' && !handedIn
    ? lines.filter(({ nuiqueCode }) => book.unit(nuiqueCode)?.operateStatus === '5')
    : []

const EARLIER = '该工单已跨月，请删除工单重新预约或者修改时间！'

/** What happens between an adapter and a customer. */
export const visits = (book: Tables) => {
  const openOrder = (custId: string, type: WorkOrder['workOrderType']) =>
    book.workOrders.find(
      (order) =>
        order.custId === custId && order.workOrderType === type && isOpen(order) && !order.receivingOrderId,
    )

  const { recycle } = deliveries(book)

  /** What a configuration hands over has been collected before; a renewed lease stays where it is. */
  const lacksDevices = ({ workOrderType, serviceType, saleOrderNum }: WorkOrder) =>
    workOrderType === '2' && serviceType !== '2' && book.saleOrder(saleOrderNum)?.requestStatus !== '8'

  /** The driver fetches recycled devices at the customer's, unless the adapter brings them to a delivery point. */
  function planFetching(order: WorkOrder) {
    const at = book.deliveries.findIndex(({ workOrderId }) => workOrderId === order.workOrderId)
    if (order.pickSignUp !== '1') return void (at >= 0 && book.deliveries.splice(at, 1))
    const fetching = book.deliveries[at] ?? recycle(order, { custId: order.custId })
    Object.assign(fetching, { lines: order.lines, planTime: order.appointTime })
  }

  return {
    openOrder,

    /** Customers whose adaptation, or first configuration after it, is not booked yet. */
    waitingForVisit: () =>
      book.customers.filter(
        ({ info: { custId }, reportType, gaveUp }) =>
          !gaveUp &&
          !reportType &&
          !book.workOrders.some(
            (order) => order.custId === custId && (isOpen(order) || order.workOrderType === '2'),
          ),
      ),

    /** Customers who have devices and may get more. */
    waitingForMore: () =>
      book.customers.filter(
        ({ info: { custId }, reportType, gaveUp }) =>
          !gaveUp && !reportType && !openOrder(custId, '2') && executedOrders(book, custId, '2').length,
      ),

    /** Books a visit. One that confirms an online order takes that order's place. */
    bookVisit(
      { info: { custId }, reportType }: Customer,
      workOrderType: WorkOrder['workOrderType'],
      appointTime: string,
      more: Partial<WorkOrder> = {},
    ): Refusal {
      if (!appointTime) return '预约时间不能为空'
      if (appointTime.slice(0, 10) < dayText()) return '预约时间不能早于今天'
      if (['3', '4', '5', '8', '10'].includes(reportType)) return '该客户处于特殊上报状态，无法预约'
      if (openOrder(custId, workOrderType)) return '该客户已有未完成的工单'
      const { receivingOrderId, ...rest } = more
      if (receivingOrderId) {
        const online = book.workOrders.findIndex((order) => order.receivingOrderId === receivingOrderId)
        if (online < 0) return '该预约单已确认，请勿重复提交'
        book.workOrders.splice(online, 1)
      }
      const order: WorkOrder = {
        workOrderId: book.newId(),
        workOrderType,
        custId,
        appointTime,
        implStatus: '0',
        advice: [],
        lines: [],
        serviceType: '1',
        ...rest,
      }
      book.workOrders.push(order)
      planFetching(order)
    },

    moveVisit(order: WorkOrder, appointTime: string, change: Pick<WorkOrder, 'pickSignUp'> = {}): Refusal {
      if (!appointTime) return '预约时间不能为空'
      if (Number(order.implStatus) > 0 && !isOfEarlierMonth(order)) return '工单已开始执行，不能修改时间'
      Object.assign(order, change, { appointTime })
      planFetching(order)
    },

    dropVisit(order: WorkOrder): Refusal {
      if (['1', '2'].includes(order.implStatus)) return '工单已开始执行，不能删除'
      book.workOrders.splice(book.workOrders.indexOf(order), 1)
      planFetching({ ...order, pickSignUp: '0' })
    },

    /** `unproven` is what speaks against the staff's being there. */
    signIn(order: WorkOrder, unproven?: Refusal): Refusal {
      if (isOfEarlierMonth(order)) return EARLIER
      if (Number(order.implStatus) > 0) return '无法重复签到'
      if (unproven) return unproven
      Object.assign(order, { implStatus: '1', signInTime: timeText() })
    },

    /** What was advised, handed over or taken back, with the customer's signature. */
    carryOut(order: WorkOrder, record: Partial<WorkOrder>): Refusal {
      if (order.implStatus === '2' || order.implStatus === '3') return '工单已提交，请勿重复提交'
      if (order.implStatus !== '1') return '请先签到'
      if (lacksDevices(order)) return '辅具尚未领用，不能提交'
      Object.assign(order, record, { implStatus: '2' })
      if (order.workOrderType === '2') handOver(book, order)
      if (order.workOrderType === '3') book.place(order.lines, '5')
    },

    /** Advice by telephone: the visit can still follow. */
    adaptByPhone(order: WorkOrder, record: Partial<WorkOrder>): Refusal {
      if (order.implStatus !== '0') return '工单已提交，请勿重复提交'
      Object.assign(order, record, { implStatus: '-1' })
    },

    signOut(order: WorkOrder, unproven?: Refusal): Refusal {
      if (order.implStatus === '3') return '无法重复签退'
      if (isOfEarlierMonth(order)) return EARLIER
      if (order.implStatus !== '2') return '请先提交服务内容'
      if (unproven) return unproven
      Object.assign(order, { implStatus: '3', signOutTime: timeText() })
      const sale = order.workOrderType === '2' && book.saleOrder(order.saleOrderNum)
      if (sale) sale.requestStatus = '10'
      if (order.pickSignUp === '1') order.handedIn = true
      planFetching(order)
    },

    /** Bought devices come back, and others go to the customer for them. */
    replace(order: WorkOrder, lines: NonNullable<WorkOrder['replaced']>): Refusal {
      if (order.implStatus !== '3') return '该工单尚未完成'
      if (order.replaced) return '该工单已更换过辅具'
      const isBought = (line: Line) =>
        order.lines.some(({ astProductId, num }) => astProductId === line.astProductId && num >= line.num)
      if (!lines.length || !lines.every(({ num }) => num > 0)) return '请填写退换货数量'
      if (!lines.every((line) => line.replaceType === 3 || isBought(line))) return '退货数量超过购买数量'
      order.replaced = lines
    },

    /** The adapter hands in what was taken back; the driver brings it on from there. */
    handIn(order: WorkOrder, warehouseId: string): Refusal {
      if (order.workOrderType !== '3' || order.implStatus !== '3') return '该回收单尚未签退'
      const lines = linesToHandIn(book, order)
      if (!lines.length) return '该回收单已确认送达'
      if (warehouse(warehouseId)?.kind !== 'point') return '请选择配送点'
      order.handedIn = true
      book.place(lines, '5', { warehouseId, custId: undefined })
      recycle({ ...order, lines }, { warehouseId })
    },
  }
}

/** Units go to the customer for the time that was agreed, and the customer's benefit pays. */
function handOver(book: Tables, order: WorkOrder) {
  const { info } = book.customer(order.custId)!
  info.surplusAmount = Math.max(0, info.surplusAmount - totalOf(order.lines))
  const isRenewal = order.serviceType === '2'
  for (const line of order.lines) {
    const lease = { custId: order.custId, warehouseId: '', endDate: line.endDate }
    book.place([line], '2', isRenewal ? lease : { ...lease, startDate: line.startDate })
  }
}
