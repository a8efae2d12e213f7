/*
 * Finds project visits and their customers in a caseload and works out what the visits amount to.
 * Visits point to their customer by careCustId alone, so the lookups go through that id. The
 * benefit is not kept as a running balance but computed on each call from the visits served.
 */
import type { Benefit } from '../../../src/records/care/projectCustomer.ts'
import type { ProjectStatus } from '../../../src/records/care/projectOrder.ts'
import { thisMonth, type Caseload } from '../caseload.ts'
import type { Line } from '../person.ts'
import type { Client, Visit } from './records.ts'

/**
 * Leaves out offers (1), cancelled visits (3) and executed ones (50).
 */
const OPEN: ProjectStatus[] = ['10', '20', '31', '32', '40']
export const isOpen = (visit: Visit) => OPEN.includes(visit.careOrderStatus)

export const clientOf = (work: Caseload, { careCustId }: { careCustId: string }) =>
  work.clients.find(({ info }) => info.careCustId === careCustId)!

/** The visits of a line, within a project where one is named. */
export const visitsOf = (work: Caseload, line: Line, projectId: unknown = '') =>
  work.visits.filter(
    (visit) =>
      visit.careOrderType === line &&
      (!projectId || clientOf(work, visit).project.projectId === String(projectId)),
  )

/**
 * Picks the earliest appointment, or undefined when nothing is open. The filter makes a new array,
 * so sorting does not disturb the order of work.visits.
 */
export const openVisit = (work: Caseload, { info }: Client, line: Line) =>
  work.visits
    .filter((visit) => visit.careOrderType === line && visit.careCustId === info.careCustId && isOpen(visit))
    .sort((a, b) => a.appointTime.localeCompare(b.appointTime))[0]

/** What a customer has been served, newest first. */
export const served = (work: Caseload, { info }: Client, line?: Line) =>
  work.visits
    .filter(
      (visit) =>
        visit.careCustId === info.careCustId &&
        visit.careOrderStatus === '50' &&
        (!line || visit.careOrderType === line),
    )
    .sort((a, b) => b.signOutTime!.localeCompare(a.signOutTime!))

/**
 * Two items of 30 minutes once and 20 minutes twice make 70; a visit without items gives 0.
 */
export const minutesOf = ({ items }: Visit) =>
  items.reduce((sum, { itemMinDuration, serviceCount }) => sum + itemMinDuration * serviceCount, 0)

export const priceOf = ({ items }: Visit) =>
  items.reduce((sum, { serviceAmount, serviceCount }) => sum + serviceAmount * serviceCount, 0)

/** The benefit, and how much of it this month's visits have used. */
export function benefitOf(work: Caseload, client: Client): Benefit {
  // No line is passed, so nurses' and trainers' visits draw on the same benefit. The month is that
  // of the sign-out, and a visit refused by the audit uses up nothing.
  const visits = served(work, client).filter(
    ({ signOutTime, auditStatus }) => signOutTime!.startsWith(thisMonth()) && auditStatus !== '2',
  )
  // Rounds to two decimals after adding up, not visit by visit: three visits of 20 minutes give 1
  // hour, where rounded thirds would give 0.99.
  const sum = (read: (visit: Visit) => number) =>
    Math.round(visits.reduce((total, visit) => total + read(visit), 0) * 100) / 100
  return {
    ...client.benefit,
    servedType: client.project.servedType,
    useAmount: sum(priceOf),
    useCount: visits.length,
    useTime: sum((visit) => minutesOf(visit) / 60),
  }
}
