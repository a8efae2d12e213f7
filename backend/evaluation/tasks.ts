/*
 * Lists a user's evaluations outside projects, open or done, and hands one over to a colleague.
 * Both lists take the same path: own picks the orders by owner and search text, a filter on
 * completeTime splits them, and rows joins each order with its person through the view. The
 * handover finds order and colleague first and changes the book only after its checks.
 */
import { fail, ok, type Area } from '../core.ts'
import type { SampleUser } from '../users.ts'
import { users } from '../users.ts'
import { evaluationBook, type EvaluationOrder } from './book.ts'
import { doneRow, matches, pendingRow } from './views.ts'

/** Evaluations outside projects, which are handed over to a colleague by name. */
export const tasks: Area = (world) => {
  const book = world.use(evaluationBook)

  // An absent or blank search text matches everybody, so the whole list comes back.
  const own = (user: SampleUser, text: unknown) =>
    [...book.orders.values()].filter(
      (order) => !order.projectId && book.isOwn(order, user) && matches(text)(book.personOf(order)),
    )
  const rows = <Row>(
    view: (person: ReturnType<typeof book.personOf>, order: EvaluationOrder) => Row,
    orders: EvaluationOrder[],
  ) => ok(orders.map((order) => view(book.personOf(order), order)))
  const textOf = (body: unknown) => (body as { nameOrDocumentNum?: string }).nameOrDocumentNum

  return {
    'POST /valuation/valuationWorkOrder/nonProject/pendingValuationList': ({ body, user }) =>
      rows(
        pendingRow,
        own(user, textOf(body)).filter((order) => !order.completeTime),
      ),
    'POST /valuation/valuationWorkOrder/nonProject/doneValuationList': ({ body, user }) =>
      rows(
        doneRow,
        own(user, textOf(body)).filter((order) => order.completeTime),
      ),

    'POST /valuation/valuationWorkOrder/transferTask': ({ body, user }) => {
      const { workOrderId, transferValuerId } = body as { workOrderId?: string; transferValuerId?: string }
      const order = book.orderOf(workOrderId)
      const colleague = users.find(({ uid }) => uid === String(transferValuerId))
      if (!order || !book.isOwn(order, user)) return fail('工单不存在或已移交')
      if (order.completeTime) return fail('评估已完成，不能移交')
      if (!colleague) return fail('请选择接收任务的同事')
      // Compared with who holds the order, not with who is calling.
      if (colleague.uid === order.valuerId) return fail('不能移交给自己')
      book.assign(book.personOf(order), colleague.uid)
      return ok()
    },
  }
}
