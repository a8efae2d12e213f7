import type { Area } from '../core.ts'
import { crmCounts, crmCustomers } from './customers.ts'
import { crmExecution } from './execution.ts'
import { crmOrders } from './orders.ts'
import { crmPoints } from './points.ts'
import { crmStaff } from './staff.ts'
import { crmSurveys } from './surveys.ts'
import { crmTeam } from './team.ts'

/** Customer relations: what both variants have, then what only one of them has. */
export const crm: Area[] = [
  ...(['crm', 'kelt'] as const).flatMap((variant) => [
    crmCustomers(variant),
    crmOrders(variant),
    crmExecution(variant),
  ]),
  crmStaff,
  crmCounts,
  crmPoints,
  crmSurveys,
  crmTeam,
]
