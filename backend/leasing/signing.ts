import type { Area, World } from '../core.ts'
import { fileStore } from '../files.ts'
import { places, type Spot } from '../map.ts'
import { leasingHandlers } from './handlers.ts'
import type { Refusal, WorkOrder } from './tables.ts'

/** Metres within which a position is accepted. */
const REACH = 500

/** Why a position does not do for a place. */
export function positionRefusal(world: World, spot: Spot | undefined, position: unknown): Refusal {
  const metres = spot && world.use(places).away(position, spot)
  if (metres === undefined) return '未获取到有效定位'
  if (metres > REACH) return `当前位置距离目的地约${(metres / 1000).toFixed(1)}公里，超出500米`
}

interface Check {
  /** 1 signs in, 3 signs out; each kind of order names the position in its own way. */
  implStatus?: number
  signInLnglat?: string
  signOutLnglat?: string
  lnglat?: string
}

/** Signing in and out of adaptations, configurations and recyclings, by position or by a photo of the door plate. */
export const signing: Area = (world) => {
  const { book, does, onOrder } = leasingHandlers(world)

  /** A customer's recycling waits while another visit there is open. */
  const otherVisit = (order: WorkOrder): Refusal => {
    if (order.workOrderType !== '3') return undefined
    const open = book.workOrders.filter((one) => one !== order && ['1', '2'].includes(one.implStatus))
    if (open.some(({ custId }) => custId === order.custId)) return '该客户还有未执行完成的工单！'
  }

  const signIn: typeof book.signIn = (order, unproven) => otherVisit(order) ?? book.signIn(order, unproven)

  const byPosition = onOrder<Check>((order, { implStatus, signInLnglat, signOutLnglat, lnglat }) => {
    const position = signInLnglat ?? signOutLnglat ?? lnglat
    const signs = Number(implStatus) === 3 ? book.signOut : signIn
    return signs(order, positionRefusal(world, book.customer(order.custId)!.spot, position))
  })

  const byPhoto = (signs: typeof book.signIn) =>
    onOrder<{ base64?: string }>((order, { base64 = '' }) => {
      const refusal = signs(order, base64.startsWith('data:') ? undefined : '没有收到门牌照片')
      if (!refusal) world.use(fileStore).addDataUrl(`${order.workOrderId}8`, 'door-plate', base64)
      return refusal
    })

  const kinds = ['adapt', 'allo', 'recycle'].flatMap((kind) => [
    [`POST /assistive/${kind}/checkPosition`, byPosition],
    [`POST /assistive/${kind}/addSignInPng`, byPhoto(signIn)],
    [`POST /assistive/${kind}/addSignOutPng`, byPhoto(book.signOut)],
  ])

  return {
    ...Object.fromEntries(kinds),
    /** Drivers: whether they stand where an order wants them. */
    'POST /assistive/validate/lnglat': does<{ targetLngLat?: string; currentLngLat?: string }>(
      ({ targetLngLat, currentLngLat }) =>
        positionRefusal(world, world.use(places).toldSpot(targetLngLat), currentLngLat),
    ),
  }
}
