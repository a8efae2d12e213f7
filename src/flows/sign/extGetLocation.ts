import { api } from '@/api'
import { getFix, isPositionRefused, type Fix } from '@/platform/position'
import { doorAt, isFound, readRegeo } from '@/records/mapAnswers'
import { wgs84togcj02 } from '@/utils/coordinates'
import { readSample } from '@/utils/positionSample'

/** What a position function rejects with; callers show `errorMessage`. */
export interface PositionFailure {
  errCode: 1 | 2 | 3 | 4 | 5
  errorMessage: string
  error?: unknown
}

const HOUR = 3_600_000
const TWO_MINUTES = 120_000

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
  // the browser asks for the permission itself
  const fix = getFix().catch((error) => {
    throw isPositionRefused() ? failure(3, '未获取到权限', error) : failure(1, '获取位置信息失败', error)
  })
  try {
    const { longitude, latitude } = await Promise.race([fix, late])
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
  const answer = await api.execute.getRegeo(`${lon},${gcjLat}`)
  if (answer.code !== 200) throw { errCode: 2, errorMessage: '经纬度转换失败' } satisfies PositionFailure
  const place = readRegeo(answer.msg)
  if (!isFound(place)) throw { errCode: 2, errorMessage: '高德地图调用失败' } satisfies PositionFailure
  return { lon, lat: gcjLat, address: doorAt(place, '').address }
}
