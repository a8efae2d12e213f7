import { api } from '@/api'
import { getFix, type Fix } from '@/platform/position'
import { doorAt, isFound, readRegeo } from '@/records/mapAnswers'
import { wgs84togcj02 } from '@/utils/coordinates'
import { isEnded } from '@/utils/request'
import { extGetLocationNew, type PositionFailure } from './extGetLocation'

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
export const NOT_FOUND = '手机没有找到当前位置'
const NO_ADDRESS = '地图服务没有给出地址'
const REASONS: Record<string, string> = {
  未获取到权限: NOT_ALLOWED,
  获取位置信息超时: NOT_FOUND,
  获取位置信息失败: NOT_FOUND,
  经纬度转换失败: NO_ADDRESS,
  高德地图调用失败: NO_ADDRESS,
}

export interface Search<StandIn = never> {
  /** So many milliseconds a new fix may take. Without it one of the last two minutes serves, or a new one within ten seconds. */
  wait?: number
  /** What to go on with where no fix comes; without it nothing is sent. */
  standIn?: StandIn
  /** Whose address it is: that of the place itself, or the nearest door's, whose position counts then. */
  names?: 'place' | 'door'
}

/**
 * Where the user is, with its address. Rejects with `NoPlace`, which says why nothing tells it.
 *
 *   findPlace()
 *   findPlace({ wait: 4000, names: 'door', standIn: { lnglat: '', address: '' } })
 */
export function findPlace<StandIn = never>(search: Search<StandIn>): Promise<Place | StandIn>
export function findPlace(): Promise<Place>
export async function findPlace<StandIn>(search: Search<StandIn> = {}): Promise<Place | StandIn> {
  const { wait, standIn, names = 'place' } = search
  if (wait === undefined) return findLately()
  const fix = await fixSoon(wait).catch((error) => {
    if (standIn === undefined) throw error
  })
  if (!fix) return standIn!
  const door = await findDoor(fix)
  return names === 'door' ? door : { address: door.address, lnglat: toMap(fix).join(',') }
}

const DENIED = 1

async function fixSoon(wait: number): Promise<Fix> {
  let timer: ReturnType<typeof setTimeout>
  // the browser counts no time while it asks the user for permission
  const late = new Promise<never>((_, reject) => (timer = setTimeout(reject, wait, {})))
  return Promise.race([getFix({ timeout: wait }), late])
    .catch(({ code }: Partial<GeolocationPositionError>) => {
      throw new NoPlace(code === DENIED ? NOT_ALLOWED : NOT_FOUND)
    })
    .finally(() => clearTimeout(timer))
}

type AnyFix = Record<'longitude' | 'latitude', number | string>
const toMap = ({ longitude, latitude }: AnyFix) => wgs84togcj02(Number(longitude), Number(latitude))

/**
 * The door nearest to a fix. Rejects with `NoPlace`, whose `cause` is what the map service gives as its reason. `asked`
 * hears what it is asked for.
 */
export async function findDoor(fix: AnyFix, asked = (_lnglat: string) => {}): Promise<Place> {
  const lnglat = toMap(fix).join(',')
  asked(lnglat)
  const answer = await api.execute.getRegeo(lnglat).catch(() => {
    throw new NoPlace('地图服务没有回应')
  })
  const map = readRegeo(answer.msg)
  const cause = map?.infocode
  if (!isFound(map)) throw new NoPlace(isEnded(answer) ? '' : MAP_BUSY, { cause })
  return doorAt(map, lnglat)
}

/** What else keeps a place from being told (`errCode`) is the line or the map service, and may be over at once. */
const OF_THE_PHONE = [1, 3, 4]

/** The last answer, also that the phone has no position. */
let last: { place?: Place; at: number } | undefined

async function findLately(): Promise<Place> {
  try {
    const { lon, lat, address } = await extGetLocationNew()
    const place = { address, lnglat: `${lon},${lat}` }
    last = { place, at: Date.now() }
    return place
  } catch (error) {
    const { errCode, errorMessage, message } = error as Partial<PositionFailure & Error>
    last = errCode && OF_THE_PHONE.includes(errCode) ? { at: Date.now() } : undefined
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
