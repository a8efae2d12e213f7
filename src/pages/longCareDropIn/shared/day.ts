import { api } from '@/api'
import { lastVisit, timesOf, type DayItem, type DayOrders } from '@/components/care/home/dayOrders'
import { longCare } from './line'
import { NURSING_PAGES } from '@/flows/care/useOrderRoads'
import { getFix } from '@/platform/position'
import {
  customerOf,
  dayLabel,
  EXECUTED,
  RECOMMENDED,
  TO_EXECUTE,
  type CareOrderRow,
} from '@/records/care/careOrder'
import { sameCode } from '@/records/codes'
import { roleKey, TRAINER } from '@/utils/role'
import { keepSample, readSample } from '@/utils/common'

const HOUR = 3_600_000

/** Where the phone was last, to tell the distances; empty when nobody knows. */
const lastPlace = () => readSample(HOUR)?.join(',') ?? ''

/** Looks where the phone is. A day that was asked for without a place is to be asked for again (`found`). */
export async function findPlace(found: () => void) {
  const isNew = !lastPlace()
  const fix = await getFix().catch(() => undefined) // without one the cards tell no distance
  if (fix) keepSample(fix)
  if (fix && isNew) found()
}

/** A row of the day's list as its card shows it. */
function dayItem(row: CareOrderRow, role: string): DayItem {
  const is = (status: string) => sameCode(row.careOrderStatus, status)
  return {
    row,
    kind: is(TO_EXECUTE) ? 'execute' : is(EXECUTED) ? 'view' : 'book',
    label: dayLabel(row),
    times: timesOf(row, role !== TRAINER),
    customer: customerOf(row),
    distance: is(EXECUTED) ? undefined : row.curDistance,
    tip: row.overTimeTip,
    last: is(RECOMMENDED) ? lastVisit(row) : undefined,
  }
}

/** The day of a long-term-care nurse or trainer: their orders, and the customers recommended for booking. */
export const longCareDay: DayOrders = {
  line: longCare,
  async load(calendarTimeStr) {
    const answer = await api.hlyHomePage.getCalendarOrder({
      calendarTimeStr,
      lnglat: lastPlace(),
      careOrderType: longCare.orderType(),
      careOrderImplStatusList: [0, 1, 2, 3],
    })
    return { ...answer, rows: undefined, data: (answer.data ?? []).map((row) => dayItem(row, roleKey())) }
  },
  movable: (order, day) => ({
    order,
    month: day,
    preset: order.appointTime ? `${day} ${order.appointTime}` : '',
  }),
  book: ({ custId: careCustId, reportTime }) => ({
    route: NURSING_PAGES.planChoice,
    query: { careCustId, reportTime, homeJoin: 1 },
  }),
  reported: ({ custId }) => ({ careCustId: custId }),
}
