import type { Fact } from '@/components/FactList.vue'
import type { QueryValues } from '@/platform/query'
import type { Id } from '@/records/codes'
import type { MaterialWorkOrder } from '@/records/leasing/materialWorkOrder'
import type { Route } from '@/routes'

export type Stage = 'waiting' | 'underWay' | 'finished'
export const STAGES: Stage[] = ['waiting', 'underWay', 'finished']

/** An order on its list. */
export interface OrderCard {
  key: Id
  /** A number, or where it goes. */
  number?: Fact
  way?: [from: string, to: string]
  tip?: string
  facts: Fact[]
  /** What a tap does. */
  label?: string
  /** None while the order cannot be carried out yet. */
  road?: { route: Route; query: QueryValues }
  /** Can be picked up together with others. */
  batch?: MaterialWorkOrder
}

/** What an order shows on the list of each stage. */
export type Cards<Row> = Record<Stage, (row: Row) => Omit<OrderCard, 'key'>>
