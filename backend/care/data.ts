import { fail, type Call, type Handler, type World } from '../core.ts'
import { places } from '../map.ts'
import { Caseload, type Customer, type Order } from './caseload.ts'
import { fillCaseload } from './sample.ts'

/** Everybody's caseload, filled when its owner first asks for it. */
export const careData = (world: World) => {
  const caseloads = new Map<string, Caseload>()
  return {
    of(user: Call['user']): Caseload {
      let work = caseloads.get(user.uid)
      if (!work) {
        work = new Caseload(user)
        fillCaseload(work, world)
        for (const { info, spot } of [...work.customers, ...work.clients])
          world.use(places).settle(info.address, spot)
        caseloads.set(user.uid, work)
      }
      return work
    },
  }
}

/** Handlers that get the caller's caseload, and the order or customer that the body names. */
export function careHandlers(world: World) {
  const data = world.use(careData)

  const onWork =
    <B>(answer: (work: Caseload, body: B, call: Call) => unknown): Handler =>
    (call) =>
      answer(data.of(call.user), (call.body || {}) as B, call)

  const onOrder = <B = object>(answer: (order: Order, body: B, work: Caseload) => unknown) =>
    onWork<B & { careOrderId?: unknown; bizId?: unknown }>((work, body) => {
      const order = work.order(body.careOrderId ?? body.bizId)
      return order ? answer(order, body, work) : fail('工单不存在或已删除')
    })

  const onCustomer = <B = object>(answer: (customer: Customer, body: B, work: Caseload) => unknown) =>
    onWork<B & { careCustId?: unknown }>((work, body) => {
      const customer = work.customer(body.careCustId)
      return customer ? answer(customer, body, work) : fail('客户不存在')
    })

  return { onWork, onOrder, onCustomer }
}

/** Some bodies carry a record as JSON text; one that cannot be read counts as empty. */
export function readText<T extends object>(text: unknown): Partial<T> {
  try {
    return Object(JSON.parse(String(text)))
  } catch {
    return {}
  }
}
