/** Disability evaluations, from the menu to the signatures. */
import type { ValuationCustomer } from '@/records/evaluation/customer'
import type { PendingTask } from '@/records/evaluation/tasks'
import { openScreens, type Ask } from './phone'

/**
 * Every row here opens as this account; what differs is whether it needs a project, a person or a
 * task.
 */
const evaluator = { as: 13 }

/**
 * Used in the filter of `person` as well as in the queries, so the person found belongs to the
 * project that the screen opens.
 */
const projectId = '6001'

/** Somebody in progress. */
async function person(ask: Ask) {
  // The name narrows the list to the wanted person, so the first page of ten is enough.
  const filter = { projectId, nameOrDocumentNum: '章美华', type: '1', pageNum: 1, pageSize: 10 }
  const { rows } = await ask<{ rows: ValuationCustomer[] }>(
    '/valuation/valuationCustomer/app/listProjectCustomer',
    filter,
  )
  // The row's `id` is handed on as `custId`. Only the first match is used, and no match throws
  // here. What a lookup like this receives does not count as told to the screen, so it cannot
  // satisfy the check for content.
  const { workOrderId, id: custId } = rows[0]!
  return { workOrderId, custId, projectId }
}

/** One that is signed in. */
async function task(ask: Ask) {
  // Unlike `person`, this asks for work outside a project, so neither the filter nor the result
  // has a `projectId`.
  const { data } = await ask<{ data: PendingTask[] }>(
    '/valuation/valuationWorkOrder/nonProject/pendingValuationList',
    { nameOrDocumentNum: '盛国民' },
  )
  // Only these four fields reach the address, not the whole task. `groupId` and `templateId` come
  // from the same entry, so they fit together without being written out.
  const { workOrderId, custId, groupId, templateId } = data[0]!
  return { workOrderId, custId, groupId, templateId }
}

// The menu row stores `roleKey` itself. Stored values are laid over those of the session, so this
// one wins if the login sets the same key. The rows for photos, signatures, check-in and new staff
// start empty.
openScreens({
  '/pages/evaluate/index': { ...evaluator, query: { menuId: 2001 }, stored: { roleKey: 'valuation_pgs' } },
  '/pages/evaluate/evaluateTaskProjectBased/index': evaluator,
  '/pages/evaluate/evaluateTaskProjectBased/evaluatedTaskDetail/index': {
    ...evaluator,
    query: { projectId },
  },
  '/pages/evaluate/evaluateTaskProjectBased/evaluatedTaskDetail/uploadPhoto': {
    ...evaluator,
    query: { projectId },
    startsEmpty: true,
  },
  '/pages/evaluate/evaluateTaskProjectBased/evaluateExecuteProjectBased/index': {
    ...evaluator,
    query: { projectId, groupId: '610', templateId: '6101' },
  },
  '/pages/evaluate/evaluateTaskProjectBased/evaluateExecuteProjectBased/evaluateGrid': {
    ...evaluator,
    query: person,
  },
  '/pages/evaluate/evaluateTaskProjectBased/evaluateExecuteProjectBased/checkIn': {
    ...evaluator,
    query: person,
    startsEmpty: true,
  },
  '/pages/evaluate/evaluateTaskProjectBased/evaluateExecuteProjectBased/addEvaluateStaff': {
    ...evaluator,
    query: { projectId, sex: '女', nationality: '汉' },
    startsEmpty: true,
  },
  '/pages/evaluate/components/informationProviderSignProject': {
    ...evaluator,
    query: person,
    startsEmpty: true,
  },
  '/pages/evaluate/evaluateTaskNoProjectBased/index': evaluator,
  '/pages/evaluate/evaluateTaskNoProjectBased/evaluateExecuteNoProjectBased/evaluateGrid': {
    ...evaluator,
    query: task,
  },
  '/pages/evaluate/evaluateTaskNoProjectBased/evaluatedTaskDetailNoProject/uploadPhoto': {
    ...evaluator,
    query: task,
    startsEmpty: true,
  },
  '/pages/evaluate/components/informationProviderSign': {
    ...evaluator,
    query: task,
    startsEmpty: true,
  },
  '/pages/evaluate/components/peopleSelect': {
    ...evaluator,
    // `task` returns no `type`, so the spread after it leaves the 2 in place.
    query: async (ask) => ({ type: 2, ...(await task(ask)) }),
  },
})
