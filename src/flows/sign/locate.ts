import { extGetLocationNew, type PositionFailure } from '@/utils/common'

/** Where the user is, as position checks and photos tell it. */
export interface Place {
  address: string
  /** Longitude and latitude (GCJ-02) joined by a comma. */
  lnglat: string
}

/** Nothing tells where the user is; `message` is the reason as the user reads it. */
export class NoPlace extends Error {}

/** What the user reads when the map service refuses. */
export const MAP_BUSY = '定位请求过于频繁,请稍后再试'

/** The user has to change a setting: another try does not help. */
export const NOT_ALLOWED = '手机不允许本应用获取位置，请在手机设置中打开'
const NOT_FOUND = '手机没有找到当前位置'
const NO_ADDRESS = '地图服务没有给出地址'
const REASONS: Record<string, string> = {
  未获取到权限: NOT_ALLOWED,
  获取位置信息超时: NOT_FOUND,
  获取位置信息失败: NOT_FOUND,
  经纬度转换失败: NO_ADDRESS,
  高德地图调用失败: NO_ADDRESS,
}

/** The last answer, also that there was none. */
let last: { place?: Place; at: number } | undefined

/** The place with its address, or a rejection with `NoPlace`. A sample of the last two minutes serves as the fix. */
export async function findPlace(): Promise<Place> {
  try {
    const { lon, lat, address } = await extGetLocationNew()
    const place = { address, lnglat: `${lon},${lat}` }
    last = { place, at: Date.now() }
    return place
  } catch (error) {
    last = { at: Date.now() }
    const { errorMessage, message } = error as Partial<PositionFailure & Error>
    const reason = errorMessage ?? message ?? ''
    throw new NoPlace(REASONS[reason] ?? reason)
  }
}

const RECENT = 120_000

/**
 * Where the user has been lately, for what need not wait for a new fix: where there is none, each takes ten seconds.
 * Undefined when nothing told it.
 */
export const recentPlace = async (): Promise<Place | undefined> =>
  last && Date.now() - last.at < RECENT ? last.place : findPlace().catch(() => undefined)
