import { isCount, timeText } from '../core.ts'
import { deliveries } from './deliveries.ts'
import { CENTRAL } from './places.ts'
import type { Line, Refusal, SaleOrder, Tables } from './tables.ts'

/** Sale requests and their returns, up to where the driver takes over. */
export const sales = (book: Tables) => {
  const { dispatch, sendBack } = deliveries(book)

  const file = (
    order: Omit<SaleOrder, 'saleOrderNum' | 'requestTime' | 'requestStatus'> & Partial<SaleOrder>,
  ) => {
    const filed = { saleOrderNum: `XS${book.newId()}`, requestTime: timeText(), requestStatus: '1', ...order }
    book.saleOrders.unshift(filed)
    return filed
  }

  /** The very units that go to the customer; the warehouse buys what it lacks. */
  const withUnits = (lines: Line[]) =>
    lines.map((line) => {
      if (line.astType === 1 || line.nuiqueCode) return line
      const free = book.units.find(
        ({ astProductId, operateStatus, warehouseId }) =>
          astProductId === line.astProductId && operateStatus === '1' && warehouseId === CENTRAL,
      )
      const unit = free ?? book.addUnit(line.astProductId)
      unit.operateStatus = '7'
      return { ...line, nuiqueCode: unit.nuiqueCode }
    })

  const returnsOf = (order: SaleOrder) =>
    book.saleOrders.filter(
      ({ returnOf, requestStatus }) => returnOf === order.saleOrderNum && requestStatus !== '12',
    )

  /** What has not been returned of an order. */
  const linesLeft = (order: SaleOrder): Line[] =>
    order.lines.flatMap((line) => {
      const back = returnsOf(order)
        .flatMap(({ lines }) => lines)
        .filter((one) => one.astProductId === line.astProductId && one.nuiqueCode === line.nuiqueCode)
      const num = line.num - back.reduce((sum, one) => sum + one.num, 0)
      return num > 0 ? [{ ...line, num }] : []
    })

  /** Its configuration needs a new request. */
  function close(order: SaleOrder) {
    order.requestStatus = '12'
    for (const work of book.workOrders) {
      if (work.saleOrderNum === order.saleOrderNum && work.implStatus !== '3') work.saleOrderNum = undefined
    }
  }

  /** Returned devices are at the delivery point again, where the driver fetches them. */
  function arriveBack(order: SaleOrder): Refusal {
    if (order.requestStatus === '4') return '该退货单已确认送达，请勿重复提交'
    if (!['1', '15'].includes(order.requestStatus)) return '该退货单无需确认送达'
    order.requestStatus = '4'
    book.place(order.lines, '7', { warehouseId: order.deliveryPointId })
    sendBack(order)
  }

  /** Why an order can be neither cancelled nor returned now. */
  function returnRefusal(order: SaleOrder): Refusal {
    if (['4', '13'].includes(order.requestStatus)) return '辅具正在配送，请在到达后退货'
    if (!linesLeft(order).length) return '该订单已申请退货'
  }

  /** The oldest first, as the office and the warehouse take them. */
  const waiting = (requestStatus: string) =>
    book.saleOrders.filter((order) => order.requestStatus === requestStatus).reverse()

  /** Devices that the adapter or the customer has come back to the delivery point first. */
  function grant(order: SaleOrder) {
    if (!order.returnOf) order.requestStatus = '3'
    else if (order.isWithAdapter) order.requestStatus = '15'
    else arriveBack(order)
  }

  function pack(order: SaleOrder) {
    Object.assign(order, { requestStatus: '4', lines: withUnits(order.lines) })
    dispatch(order)
  }

  return {
    returnsOf,
    linesLeft,
    arriveBack,
    returnRefusal,

    request(
      order: Pick<SaleOrder, 'custId' | 'serviceType' | 'deliveryPointId' | 'lines'> & Partial<SaleOrder>,
    ): Refusal {
      if (!order.deliveryPointId) return '请选择配送点'
      if (!order.lines.length) return '辅具列表不能为空'
      if (!order.lines.every(({ num }) => isCount(num))) return '辅具数量必须大于0'
      file(order)
    },

    /** The office looks through what was asked for. */
    officeReviews: () => waiting('1').forEach(grant),

    /** The warehouse packs what was granted, and gives it to the driver. */
    warehousePacks: () => waiting('3').forEach(pack),
    grant,
    pack,

    cancel(order: SaleOrder): Refusal {
      if (!['1', '3'].includes(order.requestStatus)) return '该申请已出库，不能取消'
      close(order)
    },

    /** The adapter takes the devices from the delivery point to the customer. */
    collect(order: SaleOrder): Refusal {
      if (order.requestStatus === '8') return '该订单已领用，请勿重复提交'
      if (order.requestStatus !== '5') return '该订单尚未到达配送点'
      Object.assign(order, { requestStatus: '8', collectTime: timeText() })
      book.place(order.lines, '7', { warehouseId: '' })
    },

    returnDevices(order: SaleOrder, lines: Line[], fallbackReason: string): Refusal {
      const refusal = returnRefusal(order)
      if (refusal) return refusal
      if (!lines.length) return '请选择辅具'
      const left = linesLeft(order)
      const isThere = ({ astProductId, nuiqueCode, num }: Line) =>
        left.some(
          (one) => one.astProductId === astProductId && one.nuiqueCode === nuiqueCode && one.num >= num,
        )
      if (!lines.every(isThere)) return '退货数量超过订单数量'
      const { custId, serviceType, deliveryPointId, saleOrderNum: returnOf } = order
      const isWithAdapter = ['8', '10'].includes(order.requestStatus)
      file({
        saleOrderNum: `TH${book.newId()}`,
        custId,
        serviceType,
        deliveryPointId,
        lines,
        returnOf,
        fallbackReason,
        isWithAdapter,
      })
      if (!linesLeft(order).length) close(order)
    },
  }
}
