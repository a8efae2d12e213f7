import { useOwedSurveys } from '@/flows/sign/owedSurveys'
import type { SignStep } from '@/flows/sign/useSignStep'
import { TRAINING_PAGE, useTrainingSignIn, type OrderStart } from '@/flows/sign/useTrainingSignIn'
import { fetchAhead, usePage } from '@/platform/pages'
import type { QueryValues } from '@/platform/query'
import { nextStep, SERVED, type CareOrderRow } from '@/records/care/careOrder'
import { sameCode } from '@/records/codes'
import type { Route } from '@/routes'
import { isNursing } from '@/utils/role'

/** The nursing pages, in the order of a visit. */
export const NURSING_PAGES = {
  vitalSigns: '/pages/longCareDropIn/careDropIn/vitalSignsDetection',
  planChoice: '/pages/longCareDropIn/careDropIn/planList',
  execution: '/pages/longCareDropIn/careDropIn/execute',
} as const

/** What an order tells of itself; the rows of every list fit. */
export type OpenedOrder = Pick<
  CareOrderRow,
  | 'careOrderId'
  | 'careCustId'
  | 'custId'
  | 'carePlanId'
  | 'implStatus'
  | 'careOrderSignStatus'
  | 'careOrderType'
  | 'reportTime'
>

interface Rules {
  /** The order's own line decides, not the one that the home menu opened. */
  byOrder?: boolean
  /** Viewing leads to the visit's record, not to the step that it has reached. */
  viewsRecord?: boolean
  /** A visit that is served leads to its record, whatever step is noted. */
  servedFirst?: boolean
}

const RULES: Record<OrderStart, Rules> = {
  day: {},
  workOrders: { byOrder: true, viewsRecord: true },
  customerCards: { servedFirst: true },
  customer: { viewsRecord: true, servedFirst: true },
}

export type Road = { route: Route; query: QueryValues }

/** The page that an order opens from a list: to act on it, or to view it. A training visit is signed in first. */
export function orderRoad(
  start: OrderStart,
  order: OpenedOrder,
  { view, nursing }: { view: boolean; nursing: boolean },
): Road | 'sign-in' | undefined {
  const { byOrder, viewsRecord, servedFirst } = RULES[start]
  const { careOrderId, carePlanId, implStatus, reportTime } = order
  const careCustId = order.careCustId || order.custId
  const disabled = view ? 1 : 0

  if (!(byOrder ? sameCode(order.careOrderType, 1) : nursing))
    return view ? { route: TRAINING_PAGE, query: { careOrderId, disabled } } : 'sign-in'

  const toRecord = (view && viewsRecord) || (servedFirst && sameCode(implStatus, SERVED))
  const step = toRecord ? 'execution' : nextStep(order)
  if (!step) return undefined
  const query = { careOrderId, careCustId, implStatus, disabled }
  const more = {
    vitalSigns: { carePlanId },
    // without a plan it says "null": left out, the plan choice would book another visit
    planChoice: {
      carePlanId: carePlanId || null,
      careCustId: order.custId || careCustId,
      reportTime,
      homeJoin: 1,
    },
    execution: {},
  }
  return { route: NURSING_PAGES[step], query: { ...query, ...more[step] } }
}

export interface OrderRoads<Row = OpenedOrder> {
  /** Acts on an order: "执行". */
  execute(order: Row): void
  view(order: Row): void
  /** For the list's `<RelocatePopup :step="roads.signIn" />`. */
  signIn: SignStep
}

/** Opens long-term-care orders from a list. */
export function useOrderRoads(start: OrderStart): OrderRoads {
  const page = usePage()
  const signIn = useTrainingSignIn(start)
  useOwedSurveys()
  if (isNursing()) void fetchAhead(Object.values(NURSING_PAGES))

  function open(order: OpenedOrder, view: boolean) {
    const road = orderRoad(start, order, { view, nursing: isNursing() })
    if (road === 'sign-in') {
      const { careOrderId, implStatus } = order
      void signIn.begin({
        careOrderId: careOrderId!,
        careCustId: order.careCustId || order.custId!,
        implStatus,
      })
    } else if (road) page.openPage(road.route, road.query)
  }

  return { execute: (order) => open(order, false), view: (order) => open(order, true), signIn }
}
