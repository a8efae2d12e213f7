import { execute } from '@/api/modules/execute'
import { systemInfo, type SystemInfo } from '@/platform/device'
import { askPositionPermission, getFix, type Fix } from '@/platform/position'
import { $storage } from '@/platform/storage'
import { wgs84togcj02 } from './coordinates'
import { mutations, store } from './store'

export { gcj02towgs84, wgs84togcj02 } from './coordinates'

/** The last position fix, kept as JSON text under `lonLat`. */
export interface PositionSample {
  /** WGS-84 longitude and latitude joined by a comma. */
  location: string
  /** When the fix was received, in milliseconds. */
  date: number
}

/** What a position function rejects with; callers show `errorMessage`. */
export interface PositionFailure {
  errCode: 1 | 2 | 3 | 4 | 5
  errorMessage: string
  error?: unknown
}

const HOUR = 3_600_000
const TWO_MINUTES = 120_000

export function keepSample({ longitude, latitude }: Fix) {
  const sample: PositionSample = { location: `${longitude},${latitude}`, date: Date.now() }
  $storage.set('lonLat', JSON.stringify(sample))
}

/** The stored sample's longitude and latitude as texts, when it is younger than the limit. */
export function readSample(limit: number): [string, string] | undefined {
  try {
    const { location, date } = JSON.parse($storage.get('lonLat') ?? '') as PositionSample
    const [lng, lat, more] = location.split(',')
    if (Math.abs(Date.now() - date) >= limit || more !== undefined || !Number(lng) || !Number(lat))
      return undefined
    return [lng!, lat!]
  } catch {
    return undefined
  }
}

export type LocationResult =
  | (Fix & { errMsg: 'getLocation:ok' })
  | { errMsg: 'getLocation:ok' | 'getLocation:fail'; longitude: string; latitude: string }

/** A fix within the time-out, else the sample of the last hour; answers exactly once and never fails. */
export function extGetLoaction(timeout: unknown, callback: (result: LocationResult) => void) {
  const limit = typeof timeout === 'number' && !Number.isNaN(timeout) ? timeout : 1000
  let open = true
  const answer = (source: string, result: LocationResult) => {
    if (!open) return
    open = false
    clearTimeout(timer)
    console.log(source, result)
    callback(result)
  }
  const timer = setTimeout(() => {
    const [longitude, latitude] = readSample(HOUR) ?? ['', '']
    answer('SetTimeOut CallBack', {
      errMsg: longitude ? 'getLocation:ok' : 'getLocation:fail',
      longitude,
      latitude,
    })
  }, limit)
  // a failed fix is left to the timer: the trail may store a sample in the meantime
  getFix().then(
    (fix) => answer('Location CallBack', { ...fix, errMsg: 'getLocation:ok' }),
    () => {},
  )
}

/** The map service's answer for a position, as the back end passes it on. */
export interface Regeo {
  infocode: string | number
  regeocode: {
    formatted_address: string | []
    /** The street number's position. */
    addressComponent?: { streetNumber?: { location?: string | [] } }
  }
}

/** The map service writes an empty list for a text that it does not have. */
const textOf = (value?: string | []) => (typeof value === 'string' ? value : '')

/** Reads the text that `getRegeo` carries in `msg`; undefined when it is no JSON. */
export function readRegeo(msg: string | undefined): Regeo | undefined {
  try {
    return JSON.parse(msg ?? '') as Regeo
  } catch {
    return undefined
  }
}

export const isFound = (answer: Regeo | undefined): answer is Regeo =>
  Number(answer?.infocode) === 10000 && Boolean(answer?.regeocode)

/** What the map service found for `lnglat`: the address, and the position of the nearest door where it knows one. */
export function doorAt({ regeocode }: Regeo, lnglat: string) {
  const door = regeocode.addressComponent?.streetNumber?.location
  return { address: textOf(regeocode.formatted_address), lnglat: textOf(door) || lnglat }
}

/**
 * Longitude and latitude of an address, as the text that `getGeo` carries in `msg`; undefined when the map service does not
 * know it. Throws when the text cannot be read.
 */
export function readGeo(msg: string | undefined): [string, string] | undefined {
  const answer = JSON.parse(msg ?? '')
  return Number(answer.status) === 1 ? answer.geocodes[0].location.split(',') : undefined
}

async function takeFix(): Promise<[number, number]> {
  const failure = (errCode: PositionFailure['errCode'], errorMessage: string, error?: unknown) => ({
    errCode,
    errorMessage,
    error,
  })
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(failure(3, '获取位置信息超时')), 10_000)
  })
  const fix = async () => {
    const granted = await askPositionPermission().catch((error) =>
      Promise.reject(failure(4, '未获取到权限', error)),
    )
    if (!granted) throw failure(3, '未获取到权限')
    return getFix().catch((error) => Promise.reject(failure(1, '获取位置信息失败', error)))
  }
  try {
    const { longitude, latitude } = await Promise.race([fix(), late])
    return [longitude, latitude]
  } finally {
    clearTimeout(timer)
  }
}

/** The GCJ-02 position with its address; a sample of the last two minutes serves unless `useCache` is false. */
export async function extGetLocationNew(
  useCache = true,
): Promise<{ lon: number; lat: number; address: string }> {
  const [lng, lat] = (useCache && readSample(TWO_MINUTES)?.map(Number)) || (await takeFix())
  const [lon, gcjLat] = wgs84togcj02(lng!, lat!)
  const answer = await execute.getRegeo(`${lon},${gcjLat}`)
  if (answer.code !== 200) throw { errCode: 2, errorMessage: '经纬度转换失败' } satisfies PositionFailure
  const place = readRegeo(answer.msg)
  if (!isFound(place)) throw { errCode: 2, errorMessage: '高德地图调用失败' } satisfies PositionFailure
  return { lon, lat: gcjLat, address: textOf(place.regeocode.formatted_address) }
}

export async function getDeviceInfo(): Promise<SystemInfo> {
  if (!store.equipmentParameters.model) mutations.setparameters(systemInfo())
  return store.equipmentParameters as SystemInfo
}

/** Scans a QR or bar code; `result` holds its text. Rejects when the scan is cancelled or fails. */
export const scanQRCode = async () => (await import('@/platform/scanner')).scanCode()
