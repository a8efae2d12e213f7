/*
 * Creates, lists, moves and deletes the follow-ups of one variant, reading and changing the orders
 * in the shared book directly. Most routes start from the caller's own orders; the list for a
 * single customer goes through everybody's. Orders leave as views that add customer data. Moving
 * and deleting are open only while an order is still in its created state, so a visit that has
 * begun keeps its time and its record.
 */
import { fail, ok, timeText, type Area } from '../core.ts'
import { crmBooks } from './book.ts'
import { CREATED, FINISHED, HOME_VISIT, PHONE, type Order, type Variant } from './tables.ts'
import { orderView } from './views.ts'

/** Follow-ups as lists and one by one: created, moved, deleted. */
export const crmOrders =
  (variant: Variant): Area =>
  (world) => {
    const book = world.use(crmBooks[variant])
    const base = `/crm/${variant}Order`
    const view = (order: Order) => orderView(variant, book, order)
    // Times are compared as text, which gives the right order as long as they are written year
    // first with fixed widths.
    const byTime = (one: Order, other: Order) => one.appointTime.localeCompare(other.appointTime)

    return {
      [`POST ${base}/add`]: ({ user, body }) => {
        const { custId, type = '' } = body as { custId?: string; type?: string }
        // The id is turned into text first, so a number in the body finds its customer too. Only
        // customers of this user qualify.
        const customer = book.customersOf(user).find((one) => one.custId === String(custId))
        if (!customer || ![PHONE, HOME_VISIT].includes(type)) return fail('客户不存在或已由他人跟进')
        return ok({ orderId: book.addOrder(customer, user, { type }).orderId })
      },
      [`GET ${base}/detailById`]: ({ user, query }) => {
        const order = book.ordersOf(user).find(({ orderId }) => orderId === query.orderId)
        return order ? ok(view(order)) : fail('工单不存在')
      },

      [`POST ${base}/todo/listByQuery`]: ({ user, body }) => {
        const { appointStartTime = '', appointEndTime = '' } = body as Record<string, string>
        // Both ends are included, but as text: an end of "2030-05-02" leaves out "2030-05-02
        // 09:00:00", because the longer text sorts after it.
        const isAsked = ({ status, appointTime }: Order) =>
          status !== FINISHED && appointTime >= appointStartTime && appointTime <= appointEndTime
        // Sorting in place is harmless here, since filter has already made a new array.
        return ok(book.ordersOf(user).filter(isAsked).sort(byTime).map(view))
      },
      [`POST ${base}/done/listByQuery`]: ({ user, body }) => {
        const { startTime = '', endTime = '' } = body as Record<string, string>
        const isAsked = ({ status, signOutTime }: Order) =>
          status === FINISHED && signOutTime >= startTime && signOutTime <= endTime
        // Chosen by the sign-out time, yet sorted by the appointment, latest first.
        return ok(book.ordersOf(user).filter(isAsked).sort(byTime).reverse().map(view))
      },
      // The two variants differ in the last part of the address. A missing status list lets every
      // status through, while an empty one matches no order.
      [`POST ${base}/${variant === 'crm' ? 'listByQuery' : 'pcListByQuery'}`]: ({ body }) => {
        const { custId, status } = body as { custId?: string; status?: string[] }
        const found = [...book.orders.values()].filter(
          (order) => order.custId === String(custId) && (!status || status.includes(order.status)),
        )
        return ok(found.sort(byTime).reverse().map(view))
      },

      [`POST ${base}/updateAppointTime`]: ({ user, body }) => {
        const { orderId, appointTime } = body as { orderId?: string; appointTime?: string }
        const order = book.ordersOf(user).find((one) => one.orderId === orderId)
        if (!order || !appointTime) return fail('工单不存在')
        if (order.status !== CREATED) return fail('签到后的工单不能修改预约时间')
        // Compares with the ten characters of today's date, so an earlier hour of today still
        // passes: "2030-05-02 08:00:00" sorts after "2030-05-02".
        if (appointTime < timeText().slice(0, 10)) return fail('预约时间不能早于今天')
        order.appointTime = appointTime
        return ok()
      },
      [`DELETE ${base}/deleteById`]: ({ user, query }) => {
        const order = book.ordersOf(user).find(({ orderId }) => orderId === query.orderId)
        if (!order) return fail('工单不存在')
        if (order.status !== CREATED) return fail('签到后的工单不能删除')
        book.orders.delete(order.orderId)
        return ok()
      },
    }
  }
