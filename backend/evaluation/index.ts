import type { Area } from '../core.ts'
import { grids } from './grids.ts'
import { idCards } from './idCards.ts'
import { pictures } from './pictures.ts'
import { projectLists } from './projectLists.ts'
import { projectTasks } from './projectTasks.ts'
import { signing } from './signing.ts'
import { tasks } from './tasks.ts'

/** Disability evaluations. */
export const evaluation: Area[] = [grids, idCards, pictures, projectLists, projectTasks, signing, tasks]
