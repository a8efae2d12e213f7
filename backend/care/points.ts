/*
 * Works out points from the caller's finished orders each time they are asked for; no balance is
 * stored, so a changed audit status shows at once. One list, filtered by performer, status and
 * period, feeds the sum, the paged details and the combined answer. Minutes are rounded for each
 * order: 45 minutes give 1.5 and so 2 points, 44 give 1.
 */
import { ok, paged, type Area } from '../core.ts'
import type { Caseload } from './caseload.ts'
import { careHandlers } from './data.ts'
import { isWithin, startOfPeriod, type Period } from './period.ts'

/** What the user's services earned, a point for each half hour, newest first. A refused audit takes it back. */
const pointsIn = (work: Caseload, period: Period = {}) =>
  work.orders
    .filter(
      (order) =>
        order.careOrderStatus === '2' &&
        order.auditStatus !== '2' &&
        order.performerUserId === work.user.uid &&
        isWithin(order.signOutTime!, period),
    )
    .sort((a, b) => b.signOutTime!.localeCompare(a.signOutTime!))
    .map((order) => ({
      typeDesc: order.careOrderType === '1' ? '护理上门' : '培训上门',
      custId: order.careCustId,
      careCustName: work.customerOf(order).info.careCustName,
      signInTime: order.signInTime!,
      signOutTime: order.signOutTime!,
      point: Math.round(work.serviceOf(order).minutes / 30),
    }))

/** Points, in all and one by one. */
export const points: Area = (world) => {
  const { onWork } = careHandlers(world)
  return {
    'POST /careorder/careBalance/getPoint': onWork<Period>((work, period) =>
      ok(pointsIn(work, period).reduce((sum, entry) => sum + entry.point, 0)),
    ),
    'POST /careorder/careBalance/getPointDetails': onWork<Period & { pageNum?: number; pageSize?: number }>(
      (work, ask) => paged(pointsIn(work, ask), ask),
    ),
    'POST /careorder/careBalance/getMyPoints': onWork<{ timeType?: number; time?: string }>(
      (work, { timeType, time }) => {
        // The codes here are one lower than those of a period: 0 becomes '1', this week, and 1
        // becomes '2', this month. Other values, or none, leave preset undefined.
        const preset = { 0: '1', 1: '2' }[Number(timeType)]
        const from = preset && startOfPeriod(preset)
        // Without a preset, time works as a prefix of the sign-out time, so a year and month
        // select that month. An omitted time becomes '', which keeps all entries.
        const entries = pointsIn(work).filter(({ signOutTime }) =>
          from ? signOutTime >= from : signOutTime.startsWith(time ?? ''),
        )
        return ok({
          pointByTime: entries.reduce((sum, entry) => sum + entry.point, 0),
          myPointDetailVoList: entries.map(({ careCustName, point, ...entry }) => ({
            ...entry,
            custName: careCustName,
            points: point,
            pointGetTime: entry.signOutTime,
          })),
        })
      },
    ),
  }
}
