/*
 * Supplies the home page with the projects that have customers, the counts, unread messages and
 * points. Nothing is stored: counts are taken from the caseload on each request, through the same
 * clientsIn and isOpen tests that the lists use. Points come from visits of both kinds with status
 * '50' whose audit is not refused, newest first, and feed the total, the paged details and the
 * home page figure.
 */
import { ok, paged, type Area } from '../../core.ts'
import type { Caseload } from '../caseload.ts'
import { lineOf } from '../person.ts'
import { isWithin, type Period } from '../period.ts'
import { PROJECTS } from './catalogue.ts'
import { clientsIn, type ClientGroup } from './customers.ts'
import { projectHandlers } from './handlers.ts'
import { clientOf, isOpen, minutesOf, visitsOf } from './visits.ts'
import type { Visit } from './records.ts'

/**
 * The project id is split off before the rest is used as a period; paging fields are ignored
 * there.
 */
type PointsQuery = Period & { projectId?: string; pageNum?: number; pageSize?: number }

/** A point for each half hour of service. A refused audit takes the points back. */
const pointsIn = (work: Caseload, { projectId, ...period }: PointsQuery) =>
  (['1', '2'] as const)
    .flatMap((line) => visitsOf(work, line, projectId))
    .filter(
      ({ careOrderStatus, auditStatus, signOutTime }) =>
        careOrderStatus === '50' && auditStatus !== '2' && isWithin(signOutTime!, period),
    )
    .sort((a, b) => b.signOutTime!.localeCompare(a.signOutTime!))
    .map((visit) => ({
      custId: visit.careCustId,
      custName: clientOf(work, visit).info.careCustName,
      signInTime: visit.signInTime!,
      signOutTime: visit.signOutTime!,
      points: Math.round(minutesOf(visit) / 30),
    }))

/**
 * Adds points already rounded for each visit: two visits of 40 minutes give 1 + 1 = 2, although 80
 * minutes at once would give 3.
 */
const total = (entries: { points: number }[]) => entries.reduce((sum, { points }) => sum + points, 0)

/** The home of a project's nurse or trainer: projects, figures, notices and points. */
export const projectHome: Area = (world) => {
  const { onWork } = projectHandlers(world)
  return {
    'GET /projectcareorder/project/listHaveCustProjectsByUserIdAndStatus': onWork(
      (work, _body, { query }) => {
        const line = lineOf(query.careOrderType)
        // A project is shown only if the user has a customer in it with services of the requested
        // kind, so the answer can differ between nursing and training.
        return ok(PROJECTS.filter(({ projectId }) => clientsIn(work, 'all', line, projectId).length))
      },
    ),

    'POST /projectcareorder/careAppDataBoard/getHomePageData': onWork<{ type?: string; projectId?: string }>(
      (work, { type, projectId }) => {
        const line = lineOf(type)
        // Uses the groups behind the customer lists, so that a count agrees with the unfiltered
        // list it leads to.
        const customers = (group: ClientGroup) => clientsIn(work, group, line, projectId).length
        // Without a project the visits are left empty, which makes the order counts below 0.
        const visits = projectId ? visitsOf(work, line, projectId) : []
        const orders = (test: (visit: Visit) => boolean) => visits.filter(test).length
        // The figures differ in scope: points cover both kinds of service since the first of this
        // month, the counts only the requested kind and with no limit in time. A visit can be in
        // more than one order count, as status and audit status are tested separately.
        return ok({
          points: projectId ? total(pointsIn(work, { projectId, dateType: '2' })) : 0,
          allCustomerCount: customers('all'),
          newlyAssignedCustomerCount: customers('newlyAssigned'),
          abnormalCustomerCount: customers('abnormal'),
          canAppointmentCustomerCount: customers('toBook'),
          toBeConfirmedCount: orders(({ careOrderStatus }) => careOrderStatus === '1'),
          unExecutedCount: orders(isOpen),
          auditRefuseCount: orders(({ auditStatus }) => auditStatus === '2'),
          unAuditCount: orders(({ auditStatus }) => auditStatus === '0'),
          zoneId: work.clients[0]?.info.zoneId,
        })
      },
    ),

    'POST /system/sysMessage/getProjectNewMessage': onWork<{ projectId?: string; typeList?: string[] }>(
      (work, { projectId, typeList = [] }) =>
        ok(
          work.messages.filter(
            (message) =>
              message.readed === '0' && typeList.includes(message.type) && message.projectId === projectId,
          ),
        ),
    ),

    'POST /projectcareorder/careAppDataBoard/getPointCount': onWork<PointsQuery>((work, query) =>
      ok(total(pointsIn(work, query))),
    ),
    'POST /projectcareorder/careAppDataBoard/getPointDetails': onWork<PointsQuery>((work, query) =>
      paged(pointsIn(work, query), query),
    ),
  }
}
