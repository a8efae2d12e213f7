import { reactive } from 'vue'
import { api } from '@/api'
import { PIN, type MapMarker, type MapPoint } from '@/components/map/marker'
import { findPlace } from '@/flows/sign/locate'
import { masked, notice } from '@/platform/feedback'
import { doorAt, isFound, readGeo, readRegeo } from '@/records/mapAnswers'
import { isEnded } from '@/utils/request'

/** What the map shows until a place is known. */
const START: MapPoint = { longitude: 118, latitude: 37 }

const pointOf = ([longitude, latitude]: string[]): MapPoint => ({
  longitude: Number(longitude),
  latitude: Number(latitude),
})

/**
 * A place on a map with its address: where the phone is, else what the user taps or searches. The address can also be typed
 * alone. Answers to an earlier choice are dropped.
 */
export function usePickedPlace() {
  const place = reactive({
    address: '',
    centre: START,
    markers: [] as MapMarker[],
    /** Longitude and latitude joined by a comma; empty while only an address has been typed. */
    lnglat: () => (place.markers.length ? `${place.centre.longitude},${place.centre.latitude}` : ''),
    locate,
    tap,
    search,
  })
  let choices = 0

  function mark(point: MapPoint, id: 1 | 2) {
    const title = id === 1 ? '当前位置' : '所选位置'
    place.centre = point
    place.markers = [{ ...point, id, title, iconPath: PIN, width: 20, height: 20 }]
  }

  /** What is typed while an address is being looked up counts more than that. */
  function unlessTyped() {
    const before = place.address
    return (address: string) => void (place.address === before && (place.address = address))
  }

  async function locate() {
    const choice = ++choices
    const fill = unlessTyped()
    const found = await findPlace().catch(() => undefined)
    if (choice !== choices) return
    if (!found) return void notice('定位失败')
    mark(pointOf(found.lnglat.split(',')), 1)
    fill(found.address)
  }

  async function tap(point: MapPoint) {
    const choice = ++choices
    mark(point, 2)
    const fill = unlessTyped()
    const lnglat = place.lnglat()
    const answer = await api.execute.getRegeo(lnglat).catch(() => undefined)
    const map = readRegeo(answer?.msg)
    if (choice === choices && isFound(map)) fill(doorAt(map, lnglat).address || place.address)
  }

  async function search() {
    const choice = choices // until something is found, the phone's own position can still come
    try {
      const answer = await masked('加载中', () => api.execute.getGeo(place.address))
      if (choice !== choices || isEnded(answer)) return
      const found = readGeo(answer.msg)
      if (!found) return void notice('地图上没有找到这个地址')
      choices++
      mark(pointOf(found), 1)
    } catch {
      notice('位置解析失败')
    }
  }

  return place
}
