/*
 * Lists a project's orders in two halves, split by whether they have a completion time. Both
 * handlers start from the same filter by project and by name or ID number, then turn each order
 * and its person into a row. Only the pending half is limited to the user's own orders.
 */
import { fail, ok, type Area } from '../core.ts'
import { evaluationBook } from './book.ts'
import { projectOf } from './projects.ts'
import { doneRow, matches, pendingRow } from './views.ts'

interface Filter {
  projectId?: string
  nameOrDocumentNum?: string
}

/** The older lists of a project: who still waits for the user, and what the others came to. */
export const projectLists: Area = (world) => {
  const book = world.use(evaluationBook)

  // The first test drops orders outside projects, so a request without a projectId cannot match
  // them through two undefined values.
  const orders = ({ projectId, nameOrDocumentNum }: Filter) =>
    [...book.orders.values()]
      .filter((order) => order.projectId && order.projectId === projectId)
      .filter((order) => matches(nameOrDocumentNum)(book.personOf(order)))

  const head = ({ projectId }: Filter, pendingQuantity: number) => ({
    projectId,
    projectName: projectOf(projectId)?.projectName,
    serviceCommunityName: '康宁一村',
    pendingQuantity,
  })

  return {
    'POST /valuation/valuationWorkOrder/project/pendingValuationList': ({ body, user }) => {
      const filter = body as Filter
      // An unknown project gives an empty pending list, while the done list answers with an error.
      if (!projectOf(filter.projectId)) return ok({ pendingTaskVoList: [], pendingQuantity: 0 })
      const rows = orders(filter)
        .filter((order) => !order.completeTime && book.isOwn(order, user))
        .map((order) => pendingRow(book.personOf(order), order))
      // The quantity is counted after the search filter, so it shrinks with the list.
      return ok({ ...head(filter, rows.length), pendingTaskVoList: rows })
    },
    'POST /valuation/valuationWorkOrder/project/doneValuationList': ({ body }) => {
      const filter = body as Filter
      if (!projectOf(filter.projectId)) return fail('项目不存在')
      const rows = orders(filter)
        .filter((order) => order.completeTime)
        .map((order) => doneRow(book.personOf(order), order))
      return ok({ ...head(filter, rows.length), doneTaskVoList: rows })
    },
  }
}
