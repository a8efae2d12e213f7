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
import { metresBetween } from '@/utils/coordinates'

const HOUR = 3_600_000

const FAR = 500
const DENIED = 1

let isDenied = false
/** Where the phone was last, to tell the distances; nothing while the user keeps it from telling. */
const lastPlace = () => (isDenied ? undefined : readSample(HOUR))
/** From where the day's distances are told. */
let toldFrom: ReturnType<typeof lastPlace>

const metres = (...places: [string, string][]) => {
  const [a, b] = places.map(([lng, lat]): [number, number] => [Number(lng), Number(lat)])
  return metresBetween(a!, b!)
}

/** Looks where the phone is. The distances are to be asked for anew (`moved`) where they are told from elsewhere. */
export async function findPlace(moved: () => void) {
  try {
    keepSample(await getFix())
    isDenied = false
  } catch (error) {
    isDenied = (error as { code?: number }).code === DENIED
  }
  const here = lastPlace()
  if (here && toldFrom ? metres(here, toldFrom) > FAR : here !== toldFrom) moved()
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
    toldFrom = lastPlace()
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
