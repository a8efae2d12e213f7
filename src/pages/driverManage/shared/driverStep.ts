import type { Fact } from '@/components/FactList.vue'
import type { Query, QueryValues } from '@/platform/query'
import type { Id } from '@/records/codes'
import type { DeliveryLines } from '@/records/leasing/deliveryOrder'
import type { MaterialWorkOrder } from '@/records/leasing/materialWorkOrder'
import type { Route } from '@/routes'
import type { ApiResult } from '@/utils/request'

/** An order as every page of it shows it. */
export interface OrderView<Order> {
  load: (query: Query) => Promise<ApiResult<Order>>
  /** From where to where. */
  way?: (order: Order) => [from: string, to: string]
  facts: (order: Order, query: Query) => Fact[]
  devices?: (order: Order) => Partial<DeliveryLines>
  goods?: (order: Order) => MaterialWorkOrder['products'] | undefined
  photos?: OrderPhotos<Order>
  /** The electronic outbound order. */
  document?: (query: Query) => { route: Route; query: QueryValues }
}

export interface OrderPhotos<Order> {
  title: string
  group: (order: Order) => Id | undefined
  /** Begins empty: what an unfinished visit has left goes. */
  anew?: boolean
  /** Shows what was taken before, and takes no more. */
  fixed?: boolean
  /** The step needs a stored photo, and waits for those on their way; without it photos do not hold it up. */
  needed?: boolean
}

/** What is proved at the place. */
export interface StepProof {
  /** A data URL; empty where nobody signs. */
  signature: string
  /** Longitude and latitude joined by a comma; empty where the place does not matter. */
  lnglat: string
}

/** A driver's page that takes goods over or hands them over: what it shows, asks for and sends. */
export interface DriverStep<Order> extends OrderView<Order> {
  title: string
  /** Leased units to scan: all of them, or the driver is only reminded. */
  scan?: 'needed' | 'reminded'
  /** Who signs. */
  signer?: (query: Query) => string
  /** Where the driver has to be, and the file group of the door-plate photo that proves it otherwise. */
  place?: (order: Order) => { target: string; doorPlate: Id | undefined }
  words: { button: string; running: string; done: string; over: string }
  /** `send` needs nothing of the order, nor do its photos. */
  byQuery?: boolean
  send: (order: Order, proof: StepProof, query: Query) => Promise<ApiResult>
  /** Tells from the order itself that the step is done. */
  isDone: (order: Order) => boolean
  /** Where the order tells that, if not where the page loads it. */
  loadDone?: (query: Query) => Promise<ApiResult<Order>>
  /** A batch is done when each of its orders is: the queries that load them one by one. */
  alone?: (query: Query) => Query[]
}

export const PICKUP = { button: '取货', running: '取货中', done: '取货成功', over: '该订单已取货' }
export const ARRIVAL = {
  button: '确认送达',
  running: '确认送达中',
  done: '确认送达成功',
  over: '该订单已送达',
}
