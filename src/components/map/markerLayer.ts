import type { Map as LeafletMap } from 'leaflet'
import { PIN, type MapMarker } from './marker'

/** A thumb hits what is as large; smaller pictures get room around them. */
const TOUCH = 44
/** Markers stand in the page so far beyond the edges of the map, in pixels: a short drag finds them there. */
const AROUND = 120

/** Hundreds of markers look alike: each is a copy of the first one. */
const looks = new Map<string, HTMLElement>()

function lookOf({ iconPath, width, height }: MapMarker): HTMLElement {
  const key = [iconPath, width, height].join()
  const known = looks.get(key)
  if (known) return known
  const picture = document.createElement('i')
  const [beside, above] = [width, height].map((size) => Math.max(0, TOUCH - size) / 2) as [number, number]
  Object.assign(picture, { tabIndex: 0, role: 'button' })
  // a pin's tip is at the place, every other picture lies over it
  const tip = iconPath === PIN ? above + height : height / 2 + above
  picture.style.cssText =
    `width: ${width + beside * 2}px; height: ${height + above * 2}px; ` +
    `background: url("${iconPath}") center / ${width}px ${height}px no-repeat; ` +
    `margin: ${-tip}px 0 0 ${-width / 2 - beside}px`
  looks.set(key, picture)
  return picture
}

function draw(marker: MapMarker): HTMLElement {
  const picture = lookOf(marker).cloneNode() as HTMLElement
  picture.title = marker.title
  picture.dataset.id = String(marker.id)
  return picture
}

/**
 * The pictures on a map: those in sight and a little around. The library's own markers would take a slow phone a third of
 * a second for the staff of a city.
 */
export function markerLayer(view: LeafletMap, tapped: (id: number) => void) {
  const layer = document.createElement('div')
  layer.className = 'marks leaflet-zoom-hide'
  view.getPane('markerPane')!.append(layer)
  layer.addEventListener('click', (event) => {
    event.stopPropagation() // the map below is not meant
    const { id } = (event.target as HTMLElement).dataset
    if (id !== undefined) tapped(Number(id))
  })

  let markers: MapMarker[] = []
  const drawn = new Map<MapMarker, HTMLElement>()

  /** Where a marker is, from the corner from which the map counts. */
  const pointOf = ({ latitude, longitude }: MapMarker) => view.latLngToLayerPoint([latitude, longitude])

  function place() {
    const corner = view.containerPointToLayerPoint([0, 0])
    const { x: width, y: height } = view.getSize()
    const added = document.createDocumentFragment()
    for (const one of markers) {
      const { x, y } = pointOf(one)
      const [left, top] = [x - corner.x, y - corner.y]
      const shows = left > -AROUND && left < width + AROUND && top > -AROUND && top < height + AROUND
      let picture = drawn.get(one)
      if (!shows) {
        picture?.remove()
        drawn.delete(one)
        continue
      }
      if (!picture) {
        picture = draw(one)
        drawn.set(one, picture)
        added.append(picture)
      }
      picture.style.transform = `translate(${x}px, ${y}px)`
    }
    layer.append(added)
  }

  view.on('moveend viewreset', place)
  // two fingers change the scale step by step
  view.on('zoom', () =>
    drawn.forEach((picture, one) => {
      const { x, y } = pointOf(one)
      picture.style.transform = `translate(${x}px, ${y}px)`
    }),
  )

  return {
    /** These take the place of all that stand there. */
    show(newMarkers: MapMarker[]) {
      drawn.clear()
      layer.replaceChildren()
      markers = newMarkers
      place()
    },
  }
}
