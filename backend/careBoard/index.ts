import type { Area } from '../core.ts'
import { boardCustomers } from './customers.ts'
import { boardHome } from './home.ts'
import { boardPlans } from './plans.ts'

/** The managers' boards of long-term care. */
export const careBoard: Area[] = [boardHome, boardCustomers, boardPlans]
