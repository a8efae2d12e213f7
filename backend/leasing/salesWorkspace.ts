/*
 * Serves the sales person's work lists and the steps that move a work order on. Lists come from
 * `workToDo` and `workDone` and are narrowed by the filter before paging. A configuration is tied
 * to its sale request once that has been collected; a recycling order is first shown with the
 * lines still to hand in, and then confirmed with a signature. Routes wrapped in `onOrder` or
 * `showOrder` are given the order, while the others look it up from the body.
 */
import type { ServiceWorkOrder } from '../../src/records/leasing/serviceWorkOrder.ts'
import { fail, ok, paged, type Area } from '../core.ts'
import { fileStore } from '../files.ts'
import { isOverdue, workOrderRow } from './customerViews.ts'
import { deliveryLines } from './deliveryViews.ts'
import { leasingHandlers } from './handlers.ts'
import { warehouses } from './places.ts'
import { linesToHandIn } from './visits.ts'
import { workDone, workToDo } from './workLists.ts'

interface Filter {
  workOrderType?: string | number
  nameOrPhone?: string
  /** "1" adaptations, "2" configurations. */
  appointmentType?: string
  /** States of the sale request, "0" for none. */
  saleOrderStatus?: string | null
}

/**
 * One matching field is enough, and a missing one counts as no match. An empty search text keeps
 * any row that has at least one of the three.
 */
const matches = ({ nameOrPhone = '' }: Filter, { custName, phone, familyMemberPhone }: ServiceWorkOrder) =>
  [custName, phone, familyMemberPhone].some((text) => text?.includes(nameOrPhone))

/** A renewed lease needs no devices: it can be carried out. */
const saleState = ({ alloServiceType, sysSaleOrder }: ServiceWorkOrder) =>
  alloServiceType === '2' ? '8' : String(sysSaleOrder?.requestStatus ?? '0')

/** The sales person's work list: orders to carry out, those that are over, and recycled devices to hand in. */
export const salesWorkspace: Area = (world) => {
  const { book, onOrder, showOrder } = leasingHandlers(world)
  const files = world.use(fileStore)

  return {
    'POST /assistive/adapt/getUndoInfoByType': ({ body }) => {
      const filter = body as Filter
      const { workOrderType: type, appointmentType, saleOrderStatus } = filter
      // The type may come as a number, hence the `String`. The filters after it are optional, and
      // the status filter takes a list: "5,8" keeps requests in state 5 or 8, and also renewals,
      // which `saleState` reports as 8.
      const rows = workToDo(book, String(type))
        .filter((row) => matches(filter, row))
        .filter(({ workOrderType }) => !appointmentType || workOrderType === appointmentType)
        .filter((row) => !saleOrderStatus || saleOrderStatus.split(',').includes(saleState(row)))
      return paged(rows, body)
    },
    'POST /assistive/adapt/listDoneWorkList': ({ body }) => {
      const filter = body as Filter
      const rows = workDone(book, String(filter.workOrderType ?? ''))
      // Filtered before paging, so the page numbers refer to the matching rows.
      return paged(
        rows.filter((row) => matches(filter, row)),
        body,
      )
    },
    'POST /assistive/adapt/delWorkOrder': onOrder((order) => book.dropVisit(order)),

    /** False when it is overdue. */
    'GET /assistive/bizExpectedRecord/checkOrderOverdue/:workOrderId': showOrder(
      (order) => !isOverdue(book, order),
    ),
    'POST /assistive/adapt/selectBizCustomerAdaptList': ({ body }) => {
      const adaptation = book.openOrder(String((body as { custId?: string }).custId), '1')
      // The list has one row or none; a customer without an open adaptation is no failure.
      return ok(null, { rows: adaptation ? [workOrderRow(book, adaptation)] : [] })
    },
    'POST /assistive/workOrder/updateConfigWorkOrder': onOrder<{ saleOrderNum?: string }>(
      (order, { saleOrderNum }) => {
        const sale = book.saleOrder(saleOrderNum)
        // Refuses an unknown request as well as another customer's, since a missing one has no
        // `custId` to match.
        if (sale?.custId !== order.custId) return '请先申请辅具'
        // State 8 is the one that collecting the devices sets.
        if (sale.requestStatus !== '8') return '辅具尚未领用，不能执行'
        // Set after both checks, so a refused order keeps the link it had.
        order.saleOrderNum = sale.saleOrderNum
      },
    ),

    'POST /assistive/deliveryWorkOrder/getFallbackDetail': ({ body }) => {
      const order = book.workOrder((body as { workOrderId?: string }).workOrderId)
      // Covers an unknown order and one of another type with the same answer.
      if (order?.workOrderType !== '3') return fail('回收单不存在')
      const lines = linesToHandIn(book, order)
      // No lines left to hand in is taken to mean that the handover has been confirmed.
      if (!lines.length) return fail('该回收单已确认送达')
      // The picture and signature ids are the order's id with a digit added: order 123 gives 1234
      // and 1235.
      return ok({
        bizWorkOrderVo: {
          ...workOrderRow(book, order),
          warehousrNameList: warehouses
            .filter(({ kind }) => kind === 'point')
            .map(({ warehouseId, warehouseName }) => ({ warehouseId, warehouseName })),
          deliveryPicture: `${order.workOrderId}4`,
          deliverySignUrl: `${order.workOrderId}5`,
        },
        deliveryOrderDetailVo: deliveryLines(book, { lines }),
      })
    },
    'POST /assistive/deliveryWorkOrder/recoveryOrderConfirm': onOrder<{
      warehouseId?: string
      signBizId?: string
      signBase64?: string
    }>((order, { warehouseId = '', signBizId = '', signBase64 = '' }) => {
      if (!signBase64) return '签名不能为空！'
      const refusal = book.handIn(order, warehouseId)
      // The signature is kept only when the book has taken the devices in.
      if (!refusal) files.addDataUrl(signBizId, 'sign', signBase64)
      return refusal
    }),
  }
}
