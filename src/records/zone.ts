import type { Id } from './codes'

/** An administrative area. */
export interface Zone {
  /** Begins with the four digits of the city. */
  zoneId: string
  zoneName: string
  /** 1 to 3 are the levels of the region pickers, 4 a street or town, 5 a community or village. */
  zoneGrade: number
  parentId: Id
}
