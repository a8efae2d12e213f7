import type { Area } from '../core.ts'
import { grids } from './grids.ts'
import { idCards } from './idCards.ts'
import { needsSurvey } from './needsSurvey.ts'
import { pictures } from './pictures.ts'
import { projectLists } from './projectLists.ts'
import { projectTasks } from './projectTasks.ts'
import { questionnaires } from './questionnaires.ts'
import { signing } from './signing.ts'
import { tasks } from './tasks.ts'

/** Disability evaluations. */
export const evaluation: Area[] = [
  grids,
  idCards,
  needsSurvey,
  pictures,
  projectLists,
  projectTasks,
  questionnaires,
  signing,
  tasks,
]
