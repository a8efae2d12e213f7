import { at, timeText } from '../core.ts'
import { CENTRAL, warehouse } from './places.ts'
import {
  unitLine,
  type Delivery,
  type Refusal,
  type SaleOrder,
  type Tables,
  type Unit,
  type WorkOrder,
} from './tables.ts'

const CENTRE = '701'

/** What drivers carry between the warehouses, the delivery points, the centres and the customers. */
export const deliveries = (book: Tables) => {
  function send(order: Pick<Delivery, 'kind' | 'from' | 'toWarehouseId' | 'lines'> & Partial<Delivery>) {
    const delivery: Delivery = {
      deliveryOrderNum: `PS${book.newId()}`,
      status: 0,
      outboundTime: timeText(),
      planTime: at(1, '10:00:00'),
      ...order,
    }
    book.deliveries.unshift(delivery)
    return delivery
  }

  /** Recycled units are disinfected before they are leased again. */
  const recycle = (order: WorkOrder, from: Delivery['from']) =>
    send({
      kind: 'recycling',
      from,
      toWarehouseId: CENTRE,
      lines: order.lines,
      workOrderId: order.workOrderId,
      planTime: 'custId' in from ? order.appointTime : '',
    })

  /** A recycling at a customer's waits until the adapter has taken the devices back. */
  const isClosed = ({ kind, from, workOrderId }: Delivery) =>
    kind === 'recycling' && 'custId' in from && book.workOrder(workOrderId)?.implStatus !== '3'

  return {
    recycle,
    isClosed,

    /** The central warehouse gives the devices of a request to the driver. */
    dispatch(order: SaleOrder) {
      const { saleOrderNum, deliveryPointId: toWarehouseId, lines } = order
      book.move(-1, CENTRAL, lines, '2')
      book.place(lines, '7')
      return send({ kind: 'delivery', from: { warehouseId: CENTRAL }, toWarehouseId, lines, saleOrderNum })
    },

    /** Returned devices wait at the delivery point. */
    sendBack: ({ saleOrderNum, deliveryPointId: warehouseId, lines }: SaleOrder) =>
      send({ kind: 'return', from: { warehouseId }, toWarehouseId: CENTRAL, lines, saleOrderNum }),

    pickUp(delivery: Delivery): Refusal {
      if (delivery.status >= 2) return '该订单已取货，请勿重复提交'
      if (isClosed(delivery)) return '回收工单尚未执行，不能取货'
      Object.assign(delivery, { status: 2, actualPickupTime: timeText() })
      const sale = book.saleOrder(delivery.saleOrderNum)
      if (sale) sale.requestStatus = '13'
      book.place(delivery.lines, delivery.kind === 'recycling' ? '5' : '7', {
        warehouseId: '',
        custId: undefined,
      })
    },

    deliver(delivery: Delivery): Refusal {
      if (delivery.status === 3) return '该订单已送达，请勿重复提交'
      if (delivery.status < 2) return '该订单尚未取货'
      Object.assign(delivery, { status: 3, actualDeliveryTime: timeText() })
      const { toWarehouseId: warehouseId, lines } = delivery
      const sale = book.saleOrder(delivery.saleOrderNum)
      if (sale) sale.requestStatus = delivery.kind === 'return' ? '9' : '5'
      const isCentre = warehouse(warehouseId)!.kind === 'centre'
      const isReserved = delivery.kind === 'delivery'
      const isRecycled = delivery.kind === 'recycling'
      if (!isReserved) book.move(1, warehouseId, lines, isRecycled && !isCentre ? '4' : '1')
      book.place(lines, isCentre ? '14' : isReserved ? '7' : '1', { warehouseId })
    },

    /** Disinfected units that the driver takes back to the central warehouse, without an order before. */
    pickUpAtCentre(warehouseId: string, units: Unit[]): Refusal {
      if (!units.length) return '辅具不能为空！'
      if (units.some((unit) => unit.operateStatus !== '8' || unit.warehouseId !== warehouseId))
        return '有辅具不在该消洗中心或未消毒完成'
      const lines = units.map(unitLine)
      book.move(-1, warehouseId, lines, '2')
      book.place(lines, '9', { warehouseId: '' })
      send({
        kind: 'recycling',
        from: { warehouseId },
        toWarehouseId: CENTRAL,
        lines,
        status: 2,
        planTime: '',
        actualPickupTime: timeText(),
      })
    },
  }
}
