/*
 * Wraps onWork so that a handler receives the visit or customer itself instead of an id. The
 * search covers only the caller's caseload, so an id from elsewhere is answered as not found and
 * the handler does not run.
 */
import { fail, type World } from '../../core.ts'
import type { Caseload } from '../caseload.ts'
import { careHandlers } from '../data.ts'
import type { Client, Visit } from './records.ts'

/** Handlers that get the caller's caseload, and the project's order or customer that the body names. */
export function projectHandlers(world: World) {
  const { onWork } = careHandlers(world)

  const onVisit = <B = object>(answer: (visit: Visit, body: B, work: Caseload) => unknown) =>
    onWork<B & { careOrderId?: unknown }>((work, body, { query }) => {
      // The query serves GET requests, whose id is in the address; an id in the body comes first.
      const id = String(body.careOrderId ?? query.careOrderId)
      const visit = work.visits.find(({ careOrderId }) => careOrderId === id)
      return visit ? answer(visit, body, work) : fail('工单不存在或已删除')
    })

  const onClient = <B = object>(answer: (client: Client, body: B, work: Caseload) => unknown) =>
    onWork<B & { careCustId?: unknown }>((work, body) => {
      // The object is passed on uncopied, so handlers change the caseload by changing it.
      const client = work.clients.find(({ info }) => info.careCustId === String(body.careCustId))
      return client ? answer(client, body, work) : fail('客户不存在')
    })

  return { onWork, onVisit, onClient }
}
