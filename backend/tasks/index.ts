import type { Area } from '../core.ts'
import { ownTasks } from './own.ts'
import { publishing } from './publish.ts'
import { teamTasks } from './team.ts'

/** Tasks that earn points: leaders publish them, staff hand them in, approvers decide, figures compare. */
export const tasks: Area[] = [publishing, ownTasks, teamTasks]
