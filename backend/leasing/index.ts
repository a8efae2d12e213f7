import type { Area } from '../core.ts'
import { advice } from './advice.ts'
import { bookings } from './bookings.ts'
import { customerLists } from './customerLists.ts'
import { clues } from './clues.ts'
import { customerReports } from './customerReports.ts'
import { configurations } from './configurations.ts'
import { customers } from './customers.ts'
import { devices } from './devices.ts'
import { drivers } from './drivers.ts'
import { executedOrders } from './executedOrders.ts'
import { materials } from './materials.ts'
import { photos } from './photos.ts'
import { proposals } from './proposals.ts'
import { requests } from './requests.ts'
import { salesDay } from './salesDay.ts'
import { salesWorkspace } from './salesWorkspace.ts'
import { serviceOrders } from './serviceOrders.ts'
import { signing } from './signing.ts'
import { warehouseWork } from './warehouseWork.ts'

/** Assistive devices: one book of customers, orders and stock, from the sales person to the driver and back. */
export const leasing: Area[] = [
  customers,
  devices,
  proposals,
  bookings,
  signing,
  photos,
  advice,
  configurations,
  serviceOrders,
  executedOrders,
  salesDay,
  salesWorkspace,
  customerLists,
  clues,
  customerReports,
  warehouseWork,
  drivers,
  materials,
  requests,
]
