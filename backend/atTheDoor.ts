import { fail, type World } from './core.ts'
import { places, type Spot } from './map.ts'

/** Metres from a customer's home within which a checker or caller signs in and out. */
const REACH = 500

/** Why somebody cannot sign at a customer's home, by position or by a photo of the door plate in its place. */
export function doorRefusal(world: World, spot: Spot, lnglat?: string, picture?: string) {
  if (picture?.startsWith('data:image/')) return undefined
  const metres = world.use(places).away(lnglat, spot)
  if (metres === undefined) return fail('未获取到有效定位')
  if (metres <= REACH) return undefined
  return fail(`距离不能超过500米，当前距离客户住址约${(metres / 1000).toFixed(1)}公里`)
}
