/*
 * Records special reports, return visits and explanations for delay. A report takes two steps:
 * `checkCustConfigAndLease` changes nothing and tells whether it may go on, then one of the
 * reporting routes sets the customer's state, with or without deleting open orders. Reports,
 * visits and overdue reasons of orders are written to the book's objects, while explanations by
 * customer and order type live in a map of this area.
 */
import { fail, ok, timeText, type Area } from '../core.ts'
import { fileIdOf, fileStore } from '../files.ts'
import { customerRow, hasLeft } from './customerViews.ts'
import { leasingHandlers } from './handlers.ts'
import type { Customer, Refusal } from './tables.ts'
import { executedOrders, isOpen } from './visits.ts'

interface Report {
  reportType?: string | number
  reportTime?: string
  urls?: string[]
}

interface FollowUp {
  cancel?: number
  cancelReason?: string
  followUpMark?: string
  nextFollowUpTime?: string
  nextFollowUpMark?: string
  intention?: number
}

interface Explanation {
  custId?: string
  workOrderType?: string
  overdueMsg?: string
  urls?: string[]
}

/** Discharge, return home and cancellation end a state; the other reports begin one. */
const ENDS = ['1', '2', '9']

/**
 * The first code ends the matter; the second goes with a question, and `reportingAndDelWorkOder`
 * carries out the deletion it announces.
 */
const [REFUSED, DELETES_ORDERS] = [500001001, 500001002]

/** What staff reports of a customer: events, return visits, and why something is late. */
export const customerReports: Area = (world) => {
  const { book, onCustomer, onOrder, showCustomer, showOrder } = leasingHandlers(world)
  const store = world.use(fileStore)
  // The key is customer and order type, such as '12/1', so each type has its own explanation.
  const explanations = new Map<string, Explanation & { overdueId: string }>()

  const openOrders = ({ info: { custId } }: Customer) =>
    book.workOrders.filter((order) => order.custId === custId && isOpen(order))

  // All checks come before the single change, so a refusal leaves the customer untouched. Time and
  // pictures must be present but are not stored.
  function report(customer: Customer, { reportType, reportTime, urls }: Report): Refusal {
    const type = String(reportType || '')
    if (!type) return '请选择上报类型'
    if (!reportTime) return '请选择发生时间'
    if (!urls?.length) return '请上传图片'
    if (ENDS.includes(type) && !customer.reportType) return '该客户没有特殊上报'
    if (customer.reportType === type) return '该客户已上报，请勿重复提交'
    // An ending report clears the state instead of being stored. After '3' a '1' gives '', and a
    // second '1' is refused because no state is left to end.
    customer.reportType = ENDS.includes(type) ? '' : type
  }

  return {
    'POST /assistive/adapt/checkCustConfigAndLease': (call) => {
      const { custId, reportType } = call.body as Report & { custId?: string }
      const customer = book.customer(custId)
      if (!customer) return fail('客户不存在')
      const type = String(reportType)
      // A report that ends a state touches no orders, so none are looked up for it.
      const orders = ENDS.includes(type) ? [] : openOrders(customer)
      if (orders.some(({ implStatus }) => Number(implStatus) > 0))
        return fail('该客户有正在执行的工单，请完成后再上报', REFUSED)
      // what is leased comes back first
      if (hasLeft(type) && book.leasedTo(custId).length)
        return fail('该客户还有租赁中的辅具，请先回收', REFUSED)
      // This question comes last, once neither running orders nor leased devices stand in the way.
      if (orders.length)
        return fail(
          `该客户有${orders.length}个已预约未执行的工单，上报后将被删除，是否继续？`,
          DELETES_ORDERS,
        )
      return ok()
    },
    'POST /assistive/adapt/reporting': onCustomer<Report>(report),
    'POST /assistive/adapt/reportingAndDelWorkOder': async (call) => {
      const customer = book.customer((call.body as { custId?: string }).custId)
      const refusal = customer ? report(customer, call.body) : '客户不存在'
      if (refusal) return fail(refusal)
      // Orders are dropped only after the report was accepted. `openOrders` returns a new array,
      // so removals from the book's list cannot disturb the loop or the count in the message.
      const orders = openOrders(customer!)
      orders.forEach(book.dropVisit)
      return ok(null, { msg: `上报成功，已删除${orders.length}个工单` })
    },

    'POST /assistive/adapt/followUpAdd': onCustomer<FollowUp>((customer, visit): Refusal => {
      const { followUpMark, nextFollowUpTime, nextFollowUpMark } = visit
      if (!followUpMark) return '本次回访备注不能为空'
      // The next date and its note are stored together or not at all: a note without a date is
      // dropped.
      customer.followUps.push({
        followUpId: book.newId(),
        followUpTime: timeText(),
        followUpMark,
        ...(nextFollowUpTime && { nextFollowUpTime, nextFollowUpMark }),
      })
      customer.intention = String(visit.intention)
      // Only the number 0 marks the customer; a missing `cancel` leaves the mark as it was.
      if (visit.cancel === 0) customer.gaveUp = true
    }),

    'POST /assistive/adapt/getOverdueExplain': showCustomer(({ info }, { body }) => {
      const { workOrderType } = body as Explanation
      const said = explanations.get(`${info.custId}/${workOrderType}`)
      // Pictures that the store does not hold are left out of the answer; the saved explanation
      // keeps its list.
      const urls = said?.urls?.filter((url) => store.get(fileIdOf(url))) ?? []
      return { aptamerId: info.aptamerUserId, ...said, urls }
    }),
    'POST /assistive/adapt/overdueAdd': onCustomer<Explanation>(({ info }, explanation): Refusal => {
      if (!explanation.urls?.length) return '请最少上传一张照片！！'
      const key = `${info.custId}/${explanation.workOrderType}`
      // A second explanation replaces the first entirely but keeps its id.
      explanations.set(key, { ...explanation, overdueId: explanations.get(key)?.overdueId ?? book.newId() })
    }),

    'GET /assistive/bizExpectedRecord/expectedOrder/:workOrderId': showOrder((order) => {
      const customer = book.customer(order.custId)!
      const { custName, documentNum, medicalPushTime, remainingDays } = customerRow(book, customer)
      // `remainingDays` of -3 gives 3 days overdue, and 5 gives 0. The picture group is the
      // order's id followed by 7, so order 12 has group '127'; `orderExpected` builds the same
      // key, and the two must stay alike.
      return {
        custName,
        documentNum,
        medicalPushTime,
        astStartTime: medicalPushTime?.slice(0, 10),
        lastConfigTime: executedOrders(book, order.custId, '2')[0]?.signOutTime ?? null,
        expectedDays: Math.max(0, -remainingDays!),
        expectedReason: order.overdue?.expectedReason ?? null,
        remark: order.overdue?.expectedRemark ?? null,
        expectedPicture: `${order.workOrderId}7`,
        status: order.overdue ? '30' : '10',
      }
    }),
    'POST /assistive/workOrder/orderExpected': onOrder<{ expectedReason?: string; expectedRemark?: string }>(
      (order, { expectedReason, expectedRemark = '' }): Refusal => {
        if (!expectedReason) return '请输入逾期原因'
        // The photos are not part of this request: they must already be in the store under the
        // order's group.
        if (!store.group(`${order.workOrderId}7`).length) return '请上传跟单照片'
        order.overdue = { expectedReason, expectedRemark }
      },
    ),
  }
}
