import type { Area } from '../core.ts'
import { follow } from './follow.ts'
import { monitor } from './monitor.ts'

/** Who checks the service: the staff on a map, and follow-ups of their orders. */
export const followUps: Area[] = [monitor, follow]
