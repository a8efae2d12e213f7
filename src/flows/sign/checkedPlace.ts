import { api } from '@/api'
import type { PositionCheck } from '@/api/modules/execute'
import { config } from '@/config'
import { fixWithin } from '@/platform/position'
import { doorAt, isFound, readRegeo } from '@/records/mapAnswers'
import type { Verdict } from '@/records/signAnswers'
import { wgs84togcj02 } from '@/utils/coordinates'
import { readSample } from '@/utils/positionSample'
import { isEnded } from '@/utils/request'
import { findPlace, MAP_BUSY } from './locate'

/** What a sign-in tells of the place; `positioningSign` says that it is only a stand-in. */
export type SignInPlace = Pick<PositionCheck, 'signInAddr' | 'signInLnglat' | 'positioningSign'>
type Log = (line: string) => void

/** The place with its address; without it nothing is sent. */
export async function knownPlace(log: Log): Promise<SignInPlace> {
  const place = await findPlace().catch((error) => {
    log('[签到] 签到高德地图调用失败')
    throw error
  })
  return { signInAddr: place.address, signInLnglat: place.lnglat, positioningSign: false }
}

/**
 * The place with its address, else a stand-in that says so: the back end decides on it. A verdict where the map service
 * is overloaded, or does not answer at all (`withoutMap` sends the stand-in then, and marks its line of the log).
 */
export async function placeOrStandIn(log: Log, { withoutMap = false } = {}): Promise<SignInPlace | Verdict> {
  const standIn = (mark = ''): SignInPlace => {
    log(`步骤三：【结束】【失败】【失败】 进入手动逻辑${mark}。`)
    return { signInAddr: '失败', signInLnglat: config.signInFallback, positioningSign: true }
  }

  log('步骤二：【开始】 获取用户经纬度')
  const fix = await fixWithin(4000, () => log('getLocation自动失败'))
  const [lng, lat] = fix ? [fix.longitude, fix.latitude] : (readSample(Infinity)?.map(Number) ?? [])
  if (!lng || !lat) return standIn()

  const lnglat = wgs84togcj02(lng, lat).join(',')
  log('步骤三：【结束】 获取用户经纬度。【开始】 签到高德调用开始')
  const answer = await api.execute.getRegeo(lnglat).catch(() => undefined) // the request client has shown its notice
  if (answer ? isEnded(answer) : !withoutMap) return { kind: 'ended' }
  const map = readRegeo(answer?.msg)
  if (map?.infocode && !isFound(map)) return { kind: 'refused', text: MAP_BUSY }
  const place = map?.regeocode && doorAt(map, lnglat)
  if (!place?.address) {
    log('步骤三：【结束】 签到高德调用失败')
    return standIn(withoutMap ? '-home' : '')
  }
  log('步骤三：【结束】 签到高德调用结束')
  return { signInAddr: place.address, signInLnglat: place.lnglat }
}
