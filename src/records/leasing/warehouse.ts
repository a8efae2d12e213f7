import type { Id } from '@/records/codes'

/** A warehouse, a delivery point or a disinfection centre. */
export interface Warehouse {
  warehouseId: Id
  warehouseName: string
  /** Disinfection centres: longitude and latitude joined by a comma (GCJ-02). */
  warehouseLnglat?: string
}

const CENTRAL_WAREHOUSE = 'zizuze'

/** The places at which customers' devices are collected: all but the central warehouse. */
export const deliveryPoints = (warehouses: Warehouse[]) =>
  warehouses.filter((warehouse) => warehouse.warehouseName !== CENTRAL_WAREHOUSE)
