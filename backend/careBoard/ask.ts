import type { Call, Handler, World } from '../core.ts'
import { chosenStores, regionTree, storesFor, type Store } from '../regions.ts'
import { daysOf, type BoardPeriod, type Days } from './count.ts'
import { ownCustomers } from './caseloads.ts'
import { others, type Served } from './register.ts'

/** What the boards' requests have in common. */
export interface BoardQuery extends BoardPeriod {
  /** 0 by region, 1 by staff member of a store */
  type?: string | number
  serviceType?: string | number
  zoneIdList?: unknown[]
  storeIdList?: unknown[]
  /** Some requests name areas and stores in one list, or a store alone. */
  areaIdList?: string[]
  storeId?: unknown
  disabilityGrade?: string
  /** The event that keeps a customer away, or ended the service. */
  deactivateType?: string | number
  custName?: string
}

const isStore = (id: string) => id.length > 6

export interface Asked {
  query: BoardQuery
  byStore: boolean
  stores: Store[]
  /** The customers of these stores, line and grade, also those who have left. */
  customers: Served[]
  days: Days
  /** Stores under their regions, each with what is counted over its customers. */
  tree: <F extends object>(count: (customers: Served[]) => F) => (F & object)[]
  /** The stores' staff, each with what is counted over the own customers. */
  staff: <F extends object>(count: (customers: Served[], staff: Served['staff']) => F) => F[]
}

/** Handlers that get the customers whom the body asks for, of the stores that the manager sees. */
export function boardHandlers(world: World) {
  return <Q extends object>(answer: (asked: Asked & { query: BoardQuery & Q }) => unknown): Handler =>
    ({ body, user }: Call) => {
      const query = (body || {}) as BoardQuery & Q
      const { zoneIdList = [], storeIdList = [], areaIdList = [], storeId } = query
      const stores = chosenStores(
        storesFor(user),
        [...zoneIdList, ...areaIdList.filter((id) => !isStore(id))],
        [...storeIdList, ...areaIdList.filter(isStore), storeId],
      )
      const customers = [...ownCustomers(world), ...world.use(others)].filter(
        (one) =>
          stores.includes(one.store) &&
          one.serviceType === Number(query.serviceType || 1) &&
          (!query.disabilityGrade || one.disabilityGradeName === query.disabilityGrade) &&
          (!query.custName || one.careCustName.includes(query.custName)),
      )
      return answer({
        query,
        byStore: Number(query.type) === 1,
        stores,
        customers,
        days: daysOf(query),
        tree: (count) =>
          regionTree(stores, (below) => count(customers.filter((one) => below.includes(one.store)))),
        staff: (count) =>
          [...new Set(customers.map((one) => one.staff))].map((staff) =>
            count(
              customers.filter((one) => one.staff === staff),
              staff,
            ),
          ),
      })
    }
}
