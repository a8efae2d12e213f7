/** A place in the map's own coordinates (GCJ-02). */
export interface MapPoint {
  longitude: number
  latitude: number
}

/** A picture on the map. Its title is only ever text, also where it is somebody's name. */
export interface MapMarker extends MapPoint {
  id: number
  /** An image's address, or a data URL. */
  iconPath: string
  width: number
  height: number
  title: string
}

/** What shows after the user has moved or zoomed. */
export interface MapRegion {
  zoom: number
  centre: MapPoint
}

/** The pin of a single place. */
export const PIN = '/static/img/location.png'
