import type { Area } from '../core.ts'
import { appointments } from './appointments.ts'
import { clues } from './clues.ts'
import { customers } from './customers.ts'
import { execution } from './execution.ts'
import { leave } from './leave.ts'
import { olderLists } from './olderLists.ts'
import { photos } from './photos.ts'
import { points } from './points.ts'
import { projectBooking } from './project/booking.ts'
import { projectCustomers } from './project/customers.ts'
import { projectExecution } from './project/execution.ts'
import { projectHome } from './project/home.ts'
import { projectOrders } from './project/orders.ts'
import { projectPhotos } from './project/photos.ts'
import { projectSigning } from './project/signing.ts'
import { reports } from './reports.ts'
import { signing } from './signing.ts'
import { surveyState } from './surveys.ts'
import { workOrders } from './workOrders.ts'
import { workspace } from './workspace.ts'

/** Care at home: the nurses' and trainers' customers, orders and visits, in long-term care and in care projects. */
export const care: Area[] = [
  workspace,
  leave,
  points,
  workOrders,
  appointments,
  signing,
  execution,
  photos,
  customers,
  reports,
  olderLists,
  clues,
  surveyState,
  projectHome,
  projectOrders,
  projectBooking,
  projectSigning,
  projectExecution,
  projectPhotos,
  projectCustomers,
]
