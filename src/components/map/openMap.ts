import { control, icon, map, marker, tileLayer, type LatLng, type Marker, type TileErrorEvent } from 'leaflet'
import 'leaflet/dist/leaflet.css'
import { config } from '@/config'
import { PIN, type MapMarker, type MapPoint, type MapRegion } from './marker'

/** A thumb hits what is as large; smaller pictures get room around them. */
const TOUCH = 44
const ZOOMS = { minZoom: 4, maxZoom: 18 }
/** A piece of the map that a weak line has lost is asked for again. */
const TILE_AGAIN = 4000
/** Markers stand in the page so far beyond its edges, in parts of its size: a short drag finds them there. */
const AROUND = 0.3

interface Heard {
  tap: (point: MapPoint) => void
  mark: (id: number) => void
  drag: () => void
  region: (region: MapRegion) => void
}

const pointOf = ({ lng, lat }: LatLng): MapPoint => ({ longitude: lng, latitude: lat })

function draw({ iconPath, width, height, title, longitude, latitude }: MapMarker): Marker {
  const [beside, above] = [width, height].map((size) => Math.max(0, TOUCH - size) / 2) as [number, number]
  const iconSize: [number, number] = [width + beside * 2, height + above * 2]
  // a pin's tip is at the place, every other picture lies over it
  const iconAnchor: [number, number] = [iconSize[0] / 2, iconPath === PIN ? above + height : iconSize[1] / 2]
  const drawn = marker([latitude, longitude], {
    icon: icon({ iconUrl: iconPath, iconSize, iconAnchor }),
    title,
    alt: title,
  })
  return drawn.on('add', () => (drawn.getElement()!.style.padding = `${above}px ${beside}px`))
}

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

  let markers: MapMarker[] = []
  const drawn = new Map<MapMarker, Marker>()

  function drawNear() {
    const near = view.getBounds().pad(AROUND)
    for (const one of markers) {
      const shows = near.contains([one.latitude, one.longitude])
      if (shows && !drawn.has(one)) {
        const added = draw(one).on('click', () => heard.mark(one.id))
        drawn.set(one, added.addTo(view))
      } else if (!shows) {
        drawn.get(one)?.remove()
        drawn.delete(one)
      }
    }
  }

  view.on('click', ({ latlng }) => heard.tap(pointOf(latlng)))
  view.on('dragstart', heard.drag)
  view.on('moveend', () => {
    drawNear()
    heard.region({ zoom: view.getZoom(), centre: pointOf(view.getCenter()) })
  })

  const resized = new ResizeObserver(() => view.invalidateSize({ animate: false }))
  resized.observe(element)

  return {
    centreOn: ({ longitude, latitude }: MapPoint) => void view.setView([latitude, longitude]),
    /** These take the place of all that stand there. */
    show(newMarkers: MapMarker[]) {
      drawn.forEach((one) => one.remove())
      drawn.clear()
      markers = newMarkers
      drawNear()
    },
    close() {
      resized.disconnect()
      view.remove()
    },
  }
}

export type OpenMap = ReturnType<typeof openMap>
