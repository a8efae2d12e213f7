/*
 * Shapes a person and their order into the rows that lists show, and decides whom a search text
 * finds. The age is worked out from the ID number and not from a field of its own.
 */
import { sexName, type ValuationCustomer } from '../../src/records/evaluation/customer.ts'
import { parseIDCard } from '../../src/utils/idCard.ts'
import type { DoneTask, PendingTask } from '../../src/records/evaluation/tasks.ts'
import type { EvaluationOrder, Person } from './tables.ts'

const ageOf = ({ documentNum }: Person) => parseIDCard(documentNum).age

/** By a part of the name, or by the end of the ID number. */
export const matches = (text: unknown) => {
  // Absent text becomes empty, and the empty text is part of every name, so it finds everybody.
  const wanted = String(text ?? '').trim()
  return ({ name, documentNum }: Person) => name.includes(wanted) || documentNum.endsWith(wanted)
}

/**
 * The work order id stays undefined while nobody holds the order, and grades add their fields only
 * once the order has them.
 */
export const customerRow = (person: Person, order?: EvaluationOrder): ValuationCustomer => ({
  id: person.custId,
  projectId: person.projectId!,
  workOrderId: order?.valuerId && order.workOrderId,
  name: person.name,
  phone: person.phone,
  sex: person.sex,
  age: ageOf(person),
  documentNum: person.documentNum,
  ...order?.grades,
})

/**
 * The questionnaire to begin with is the first in the order's list: 6102 for template type 10,
 * 6101 for 20.
 */
export const pendingRow = (person: Person, order: EvaluationOrder): PendingTask => ({
  executeTime: order.executeTime,
  executeTip: order.executeTip ?? '',
  name: person.name,
  phone: person.phone,
  sex: sexName(person.sex),
  age: ageOf(person),
  documentNum: person.documentNum,
  address: person.address,
  workOrderId: order.workOrderId,
  custId: person.custId,
  groupId: order.groupId,
  templateId: order.templateIds[0]!,
})

export const doneRow = (person: Person, order: EvaluationOrder): DoneTask => ({
  signInTime: order.signInTime,
  signOutTime: order.completeTime,
  name: person.name,
  sex: sexName(person.sex),
  documentNumber: person.documentNum,
  ...order.grades,
})
