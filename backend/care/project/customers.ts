/*
 * Lists a project's customers by group and serves one customer's details, remark, service records
 * and special reports. The list routes share one path: clientsIn selects by project, kind of
 * service and group, then found applies the name and grade filters and builds rows. The same group
 * tests supply the home page's counts, so a changed test alters both figures and lists. Filing a
 * report can also remove the customer's booked visits from the caseload.
 */
import { ok, paged, type Area } from '../../core.ts'
import type { Caseload } from '../caseload.ts'
import { lineOf, type Line } from '../person.ts'
import { isAbsent } from '../customerViews.ts'
import { deletesBooked, fileReport, type Report } from '../reports.ts'
import { GRADES } from '../sampleCustomers.ts'
import { serviceRecords, visitRecord, type RecordsAsk } from '../serviceRecords.ts'
import { projectHandlers } from './handlers.ts'
import { clientDetail, clientRow } from './views.ts'
import { openVisit, served } from './visits.ts'
import type { Client } from './records.ts'

/**
 * All fields are optional: a missing type counts as nursing, and a missing name or grade does not
 * narrow the list.
 */
interface Filter {
  projectId?: string
  type?: string
  careCustName?: string
  disabilityGrade?: string
  pageNum?: number
  pageSize?: number
}

/** The groups in which a project's home counts and lists the customers. */
export const clientGroups = {
  all: () => true,
  newlyAssigned: (client) => client.isNew,
  abnormal: isAbsent,
  // A customer can be booked for one kind of service while a visit of the other kind is open,
  // because the line is passed on to openVisit.
  toBook: (client, work, line) => !isAbsent(client) && !openVisit(work, client, line),
} satisfies Record<string, (client: Client, work: Caseload, line: Line) => boolean>
export type ClientGroup = keyof typeof clientGroups

/**
 * A customer without services of this line is left out of all groups, even 'all'. The project id
 * is compared as text, so a number matches too.
 */
export const clientsIn = (work: Caseload, group: ClientGroup, line: Line, projectId: unknown) =>
  work.clients.filter(
    (client) =>
      client.project.projectId === String(projectId) &&
      client.services[line].length &&
      clientGroups[group](client, work, line),
  )

/** The customers of care projects: lists, one customer with remark and records, and special reports. */
export const projectCustomers: Area = (world) => {
  const { onWork, onClient } = projectHandlers(world)

  const found = (work: Caseload, group: ClientGroup, filter: Filter) => {
    const line = lineOf(filter.type)
    // The group is applied first; name matches on any part, grade only in full.
    return clientsIn(work, group, line, filter.projectId)
      .filter(
        ({ info }) =>
          info.careCustName.includes(filter.careCustName ?? '') &&
          (!filter.disabilityGrade || info.disabilityGrade === String(filter.disabilityGrade)),
      )
      .map((client) => clientRow(work, client, line, group === 'all'))
  }
  // Builds a handler for one group; the filter object also carries the page number and size.
  const list = (group: ClientGroup) =>
    onWork<Filter>((work, filter) => paged(found(work, group, filter), filter))

  // Takes in both kinds of service, but only visits not yet signed in to. The check and the filing
  // both use it, so the user is asked about the same visits that may be removed.
  const booked = (work: Caseload, { info }: Client) =>
    work.visits.filter((visit) => visit.careCustId === info.careCustId && visit.careOrderStatus === '10')

  return {
    'POST /projectcareorder/careAppDataBoard/allCustList': list('all'),
    'POST /projectcareorder/careAppDataBoard/abnormalCustList': list('abnormal'),
    'POST /projectcareorder/careAppDataBoard/newAllocationCustList': list('newlyAssigned'),
    'POST /projectcareorder/careAppDataBoard/availableCustList': onWork<Filter>((work, filter) =>
      ok(found(work, 'toBook', filter)),
    ),
    'POST /projectcareorder/projectDict/queryProjectDictDetail': () =>
      ok(GRADES.map((dictLabel, index) => ({ dictLabel, dictValue: String(index + 1) }))),

    'POST /projectcareorder/customer/getCustInfo': onClient((client, _body, work) =>
      ok(clientDetail(work, client)),
    ),
    'POST /projectcareorder/customer/editCustRemark': onClient<{ remark?: string }>(
      ({ info }, { remark }) => {
        // A missing remark clears the old one.
        info.remark = String(remark ?? '')
        return ok()
      },
    ),
    'POST /projectcareorder/customer/getCustServiceDetail': onClient<RecordsAsk>((client, ask, work) => {
      // Records are made from the visits that served returns, with the item names joined into one
      // text for display.
      const visits = served(work, client).map((visit) => ({
        ...visitRecord(visit, work.user.nickName),
        projectCareServiceItemsStr: visit.items.map(({ itemName }) => itemName).join('、'),
      }))
      return serviceRecords(visits, client, work.user.nickName, ask)
    }),

    'POST /projectcareorder/customer/reportingCheck': onClient<Report>((client, report, work) =>
      ok(deletesBooked(report, booked(work, client))),
    ),
    'POST /projectcareorder/customer/reporting': onClient<Report>((client, report, work) =>
      fileReport(client, report, () => {
        // booked returns a new array, so removing from work.visits inside the loop skips nothing.
        // The removal is a callback because fileReport decides whether it runs.
        for (const visit of booked(work, client)) work.visits.splice(work.visits.indexOf(visit), 1)
      }),
    ),
  }
}
