import { fail, ok, type Call, type Handler, type World } from '../core.ts'
import { leasingBook } from './book.ts'
import type { Customer, Delivery, Refusal, SaleOrder, WorkOrder } from './tables.ts'

/** Some bodies carry a list as JSON text; one that cannot be read counts as empty. */
export function readList<T extends object>(text: unknown): Partial<T>[] {
  try {
    const list: unknown = JSON.parse(String(text))
    return Array.isArray(list) ? list : []
  } catch {
    return []
  }
}

interface Body {
  operIdentification?: string
  workOrderId?: string
  bizId?: string
  custId?: string
  saleOrderNum?: string
  deliveryOrderNum?: string
}

/**
 * Handlers over the leasing book. `does` answers for an event: it was done, or why not; one that comes with the number of
 * a submission is done once. The others also find what the body or the path names.
 *
 *   'POST /assistive/saleOrder/spsReceive': onSale((order) => book.collect(order)),
 */
export function leasingHandlers(world: World) {
  const book = world.use(leasingBook)

  const does =
    <B = object>(act: (body: B & Body, call: Call) => Refusal | Promise<Refusal>): Handler =>
    async (call) => {
      const body = Object(call.body) as B & Body
      const refusal = await book.once(body.operIdentification, () => act(body, call))
      return refusal ? fail(refusal) : ok()
    }

  const on =
    <Found>(find: (body: Body, params: Record<string, string>) => Found | undefined, missing: string) =>
    <B = object>(act: (found: Found, body: B & Body, call: Call) => Refusal | Promise<Refusal>) =>
      does<B>((body, call) => {
        const found = find(body, call.params)
        return found ? act(found, body, call) : missing
      })

  /** The answer shows something: a view of what the path or the body names. */
  const shows =
    <Found>(find: (body: Body, params: Record<string, string>) => Found | undefined, missing: string) =>
    (view: (found: Found, call: Call) => unknown): Handler =>
    (call) => {
      const found = find(Object(call.body), call.params)
      return found ? ok(view(found, call)) : fail(missing)
    }

  const customer = (body: Body, { custId }: Record<string, string>) => book.customer(custId ?? body.custId)
  const workOrder = (body: Body, { workOrderId }: Record<string, string>) =>
    book.workOrder(workOrderId ?? body.workOrderId ?? body.bizId)
  const sale = (body: Body) => book.saleOrder(body.saleOrderNum)
  const delivery = (body: Body) => book.delivery(body.deliveryOrderNum)

  return {
    book,
    does,
    onCustomer: on<Customer>(customer, '客户不存在'),
    onOrder: on<WorkOrder>(workOrder, '工单不存在或已删除'),
    onSale: on<SaleOrder>(sale, '订单不存在'),
    onDelivery: on<Delivery>(delivery, '配送单不存在'),
    showCustomer: shows<Customer>(customer, '客户不存在'),
    showOrder: shows<WorkOrder>(workOrder, '工单不存在或已删除'),
    showSale: shows<SaleOrder>(sale, '订单不存在'),
    showDelivery: shows<Delivery>(delivery, '配送单不存在'),
  }
}
