import type { Area } from '../core.ts'
import { leasingCustomers } from './customers.ts'
import { leasingSales } from './sales.ts'
import { leasingZones } from './zones.ts'

/** The managers' boards of leasing. */
export const leasingBoard: Area[] = [leasingCustomers, leasingSales, leasingZones]
