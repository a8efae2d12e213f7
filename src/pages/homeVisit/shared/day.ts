import { api } from '@/api'
import { lastVisit, timesOf, type DayItem, type DayOrders } from '@/components/care/home/dayOrders'
import { customerOf, RECOMMENDED } from '@/records/care/careOrder'
import { PROJECT, type ProjectDay, type ProjectOrderRow } from '@/records/care/projectOrder'
import { sameCode, type Id } from '@/records/codes'
import { daysQuery } from '@/records/periodQuery'
import { homeVisit } from './line'
import { isNurse, ownLine } from './role'
import { isLate, timeOfDay } from './times'

type Group = keyof ProjectDay

/** The groups of a day in their order, and what a card of each tells. */
const GROUPS: Record<Group, (row: ProjectOrderRow) => Omit<DayItem, 'row' | 'customer'>> = {
  doing: (row) => ({
    kind: 'execute',
    label: sameCode(row.careOrderStatus, PROJECT.booked) ? '待执行' : '执行中',
    times: [timeOfDay(row.appointTime)],
    tip: [isLate(row) && '超时', row.overTimeTip].filter(Boolean).join(' '),
  }),
  undo: (row) => ({
    kind: 'offer',
    label: '待确认',
    times: timesOf(row, true),
    last: sameCode(row.careOrderStatus, RECOMMENDED) ? lastVisit(row) : '',
  }),
  recommendCustomers: (row) => ({
    kind: 'book',
    label: '待预约',
    times: timesOf(row, true),
    last: `最近上门：${(isNurse() ? row.nursingLastTime : row.trainLastTime) ?? ''}`,
  }),
  ado: (row) => ({ kind: 'view', label: '已执行', times: [row.signInTime, row.signOutTime].map(timeOfDay) }),
}

const itemsOf = (day: Partial<ProjectDay> = {}): DayItem[] =>
  (Object.keys(GROUPS) as Group[]).flatMap((group) =>
    (day[group] ?? []).map((row) => ({
      row,
      customer: customerOf(row),
      distance: group === 'ado' ? undefined : row.curDistance,
      tip: row.overTimeTip,
      ...GROUPS[group](row),
    })),
  )

/** A day of the project that `chosen` gives: its orders, or the customers recommended for booking. */
export const homeVisitDay = (chosen: () => Promise<{ projectId: Id; recommends: boolean }>): DayOrders => ({
  line: homeVisit,
  async load(day) {
    const { projectId, recommends } = await chosen()
    if (!projectId) return { code: 200, data: [] }
    const { startTime: appointStartTime, endTime: appointEndTime } = daysQuery(day, day)
    const query = { projectId, careOrderType: ownLine(), appointStartTime, appointEndTime }
    const { code, msg, data } = await (recommends
      ? api.homeVisitHlyHomePage.getAppRecommendations({ ...query, isRecommend: 1 })
      : api.homeVisitHlyHomePage.appListByQuery(query))
    return { code, msg, data: itemsOf(recommends ? { recommendCustomers: data?.recommendCustomers } : data) }
  },
  movable: (order) => ({ order, month: null, preset: '' }),
  book: ({ careCustId }) => ({
    route: homeVisit.pages.booking,
    query: { item: { careCustId, careOrderType: ownLine() } },
  }),
  reported: ({ careCustId, projectId }: ProjectOrderRow) => ({ careCustId, projectId }),
})
