import { api } from '@/api'
import { lastVisit, timesOf, type DayItem, type DayOrders } from '@/components/care/home/dayOrders'
import { keepSample, readSample } from '@/utils/positionSample'
import { longCare } from './line'
import { NURSING_PAGES } from '@/flows/care/useOrderRoads'
import { getFix, mayTellPosition } from '@/platform/position'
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
import { metresBetween } from '@/utils/coordinates'

const HOUR = 3_600_000

const FAR = 500
/** Where the phone was last, to tell the distances; nothing while the user keeps it from telling. */
const lastPlace = async () => ((await mayTellPosition()) ? readSample(HOUR) : undefined)
/** From where the day's distances are told. */
let toldFrom: Awaited<ReturnType<typeof lastPlace>>

const metres = (...places: [string, string][]) => {
  const [a, b] = places.map(([lng, lat]): [number, number] => [Number(lng), Number(lat)])
  return metresBetween(a!, b!)
}

/** Whether the distances are told from elsewhere, and have to be asked for anew. */
export async function hasMoved() {
  const here = await lastPlace()
  return here && toldFrom ? metres(here, toldFrom) > FAR : here !== toldFrom
}

/** The same of where the phone is now. Later on the position trail finds its places. */
export async function hasMovedByNow() {
  await getFix().then(keepSample, () => {})
  return hasMoved()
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
    toldFrom = await lastPlace()
    const answer = await api.hlyHomePage.getCalendarOrder({
      calendarTimeStr,
      lnglat: toldFrom?.join(',') ?? '',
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
