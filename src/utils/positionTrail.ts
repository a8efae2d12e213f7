import { config } from '@/config'
import { isInFront, onBackground, onForeground } from '@/platform/foreground'
import { getFix } from '@/platform/position'
import { $storage } from '@/platform/storage'
import { wgs84togcj02 } from './coordinates'
import { packageParamUrl } from './packageParamUrl'
import { keepSample } from './positionSample'

const PERIOD = 5000

/** Tags end at a comma, a blank or an equals sign of the line protocol; texts at a double quote. */
const tag = (value: string) => value.replace(/[\r\n]/g, ' ').replace(/[\\,= ]/g, '\\$&')
const field = (value: string) => value.replace(/[\r\n]/g, ' ').replace(/[\\"]/g, '\\$&')

/** One line of the time-series database: who was where, and when. */
export function positionLine(lng: number, lat: number, now = Date.now()): string {
  const [uid, roleKey, nickName] = (['uid', 'roleKey', 'nickName'] as const).map((key) =>
    String($storage.get(key) ?? ''),
  )
  const measurement =
    config.baseUrl === config.productionUrl ? 'gps-distribution-map-prod' : 'gps-distribution-map'
  const role = roleKey ? `,roleKey=${tag(roleKey)}` : '' // the protocol refuses a line with an empty tag
  return `${measurement},userId=${tag(uid!)}${role} param="${field([nickName, uid, lng, lat].join('||'))}" ${now}000000`
}

export function writeLnglat(lng: number, lat: number): Promise<Response> {
  const query = packageParamUrl({ org: 'docs', bucket: 'darnex-bucket', precision: 'ns' })
  return fetch(`${config.influxUrl}/api/v2/write${query}`, {
    method: 'POST',
    headers: { 'Content-Type': 'text/plain; charset=utf-8', Authorization: `Token ${config.influxToken}` },
    body: positionLine(lng, lat),
  })
}

const isLoggedIn = () => Boolean($storage.get('token') && $storage.get('uid'))

async function sample() {
  if (!isLoggedIn()) return
  try {
    const fix = await getFix()
    if (!isLoggedIn()) return // a fix can take a minute: where somebody is who has logged out is nobody's business
    keepSample(fix)
    await writeLnglat(...wgs84togcj02(fix.longitude, fix.latitude))
  } catch {
    // no fix or no network: the next tick tries again
  }
}

/** Writes the position every few seconds while the application is in front. */
export function startPositionTrail() {
  let timer: ReturnType<typeof setInterval> | undefined
  const stop = () => clearInterval(timer)
  const start = () => {
    stop()
    timer = setInterval(sample, PERIOD)
  }
  onForeground(start)
  onBackground(stop)
  if (isInFront()) start()
}
