/*
 * Picks the customers of a caseload that belong to a named group. `those` wraps a test in a
 * function that filters `work.customers` anew on each call, so a group follows the caseload's
 * present state and keeps its order, and one customer can be in several groups.
 */
import type { Caseload, Customer } from './caseload.ts'
import type { Line } from './person.ts'
import { isAbsent, isNew, monthPlan } from './customerViews.ts'

type Group = (work: Caseload, line: Line) => Customer[]

/**
 * Just the truthiness of a test's result counts: a `length` of 0 leaves the customer out.
 */
const those =
  (test: (customer: Customer, work: Caseload, line: Line) => unknown): Group =>
  (work, line) =>
    work.customers.filter((customer) => test(customer, work, line))

/** The groups in which the nurse's home counts and lists the customers. */
export const customerGroups = {
  all: those(() => true),
  newlyAssigned: those((customer, work, line) => isNew(work, customer, line)),
  abnormal: those(isAbsent),
  toBook: those((customer, work, line) => !isAbsent(customer) && work.freePlans(customer, line).length),
  unfinished: those(
    (customer, work, line) => !isAbsent(customer) && monthPlan(work, customer, line).left.length,
  ),
  planDiffers: those(({ benefit, visits }) => visits && benefit !== visits),
  withoutDevices: those(({ info }) => !info.isEnjoyAssistiveService),
}
