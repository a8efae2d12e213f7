import { labelOf } from '../codes'
import { getTypeName, progressNote, progressText } from './achievement'
import { isTarget, TASK_TYPES, type WorkbenchTask } from './workbenchTask'

/** The lines of a task's card, as `<FactList>` takes them. */
export interface TaskFact {
  label: string
  text: unknown
  wide?: boolean
  strong?: boolean
}

export const line = (label: string, text: unknown = ''): TaskFact => ({ label, text, wide: true })

/** What a task is; `typeOf` is the dictionary of the achievement types, where the card tells them. */
export const whatFacts = (task: WorkbenchTask, typeOf?: (code: unknown) => string): TaskFact[] => [
  line('任务类型：', labelOf(TASK_TYPES, task.taskType)),
  { ...line('任务名称：', task.taskName), strong: true },
  ...(typeOf && isTarget(task) ? [line('达标类型：', getTypeName(task, typeOf))] : []),
]

/** How far a target task is. */
export const progressFacts = (task: WorkbenchTask, { withNote = false, none = '' as number | '' } = {}) =>
  isTarget(task) ? [line('进度：', `${progressText(task, none)}${withNote ? progressNote(task) : ''}`)] : []
