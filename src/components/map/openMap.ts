import { control, map, tileLayer, type LatLng, type TileErrorEvent } from 'leaflet'
import 'leaflet/dist/leaflet.css'
import { config } from '@/config'
import type { MapPoint, MapRegion } from './marker'
import { markerLayer } from './markerLayer'

const ZOOMS = { minZoom: 4, maxZoom: 18 }
/** A piece of the map that a weak line has lost is asked for again. */
const TILE_AGAIN = 4000

interface Heard {
  tap: (point: MapPoint) => void
  mark: (id: number) => void
  drag: () => void
  region: (region: MapRegion) => void
}

const pointOf = ({ lng, lat }: LatLng): MapPoint => ({ longitude: lng, latitude: lat })

/** Draws a map into an element. The library weighs 44 kB compressed: import this file only when there is one to show. */
export function openMap(element: HTMLElement, { centre, zoom }: MapRegion, heard: Heard) {
  const view = map(element, {
    ...ZOOMS,
    center: [centre.latitude, centre.longitude],
    zoom,
    zoomControl: false,
    attributionControl: false,
  })
  control.zoom({ position: 'bottomright', zoomInTitle: '放大', zoomOutTitle: '缩小' }).addTo(view)

  const tiles = tileLayer(config.mapTiles, ZOOMS).addTo(view)
  tiles.on('tileerror', ({ tile }: TileErrorEvent) => {
    const picture = tile as HTMLImageElement
    setTimeout(() => picture.isConnected && (picture.src = String(picture.src)), TILE_AGAIN)
  })

  const { show } = markerLayer(view, heard.mark)
  view.on('click', ({ latlng }) => heard.tap(pointOf(latlng)))
  view.on('dragstart', heard.drag)
  view.on('moveend', () => heard.region({ zoom: view.getZoom(), centre: pointOf(view.getCenter()) }))

  let isZooming = false
  view.on('zoomanim', () => (isZooming = true))
  view.on('zoomend', () => (isZooming = false))

  const resized = new ResizeObserver(() => view.invalidateSize({ animate: false }))
  resized.observe(element)

  return {
    centreOn: ({ longitude, latitude }: MapPoint) => void view.setView([latitude, longitude]),
    show,
    close() {
      resized.disconnect()
      // the library ends a zoom by itself, and fails when the map has gone by then
      if (isZooming) view.once('moveend', () => setTimeout(() => view.remove()))
      else view.remove()
    },
  }
}

export type OpenMap = ReturnType<typeof openMap>
