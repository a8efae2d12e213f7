import type { OrderRoads, Road } from '@/flows/care/useOrderRoads'
import type { OrderStart } from '@/flows/sign/useTrainingSignIn'
import { fetchAhead, usePage } from '@/platform/pages'
import type { Code } from '@/records/codes'
import { PROJECT, type ProjectOrderRow } from '@/records/care/projectOrder'
import { isNurse } from './role'
import { useVisitSignIn } from './useVisitSignIn'
import { recordPage, VISIT_PAGES } from './visitPages'

const { booked, signedIn, chosen, submitted } = PROJECT

/** Where a visit goes on. A nurse signs in on the page that chooses the services. */
const NURSE_ROADS: Partial<Record<string, Road['route']>> = {
  [booked]: VISIT_PAGES.choice,
  [signedIn]: VISIT_PAGES.choice,
  [chosen]: VISIT_PAGES.nursing,
  [submitted]: VISIT_PAGES.nursing,
}

export function visitRoad(status: Code | undefined, nurse: boolean): Road['route'] | 'sign-in' | undefined {
  const code = String(status)
  if (nurse) return NURSE_ROADS[code]
  if (code === booked) return 'sign-in'
  return code === signedIn ? VISIT_PAGES.choice : VISIT_PAGES.training
}

/** Opens a project's orders from a list. */
export function useVisitRoads(start: OrderStart): OrderRoads<ProjectOrderRow> {
  const page = usePage()
  void fetchAhead(Object.values(VISIT_PAGES))
  const inAllOrders = start === 'workOrders'
  const signIn = useVisitSignIn(
    (careOrderId, by) =>
      inAllOrders && by === 'position'
        ? page.openPage(VISIT_PAGES.training, { careOrderId, disabled: 0 })
        : page.openPage(VISIT_PAGES.choice, { careOrderId }),
    { onTrust: inAllOrders },
  )

  return {
    signIn,
    execute(order) {
      const road = visitRoad(order.careOrderStatus, isNurse())
      if (road === 'sign-in') void signIn.begin(order)
      else if (road) void page.openPage(road, { careOrderId: order.careOrderId })
    },
    view: ({ careOrderId }) => page.openPage(recordPage(), { careOrderId, disabled: 3 }),
  }
}
