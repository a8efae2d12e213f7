import { daysQuery } from '@/records/periodQuery'
import { SUBMISSION, TARGET, TASK_TYPES } from '@/records/tasks/workbenchTask'
import { dayText } from '@/utils/date'

/** Which tasks a leader looks at. */
export const TYPE_OPTIONS = [
  { text: '全部任务', value: '' },
  ...[TARGET, SUBMISSION].map((value) => ({ text: TASK_TYPES[value]!, value })),
]

/** The month up to today. */
export function monthSoFar(today = new Date()): string[] {
  const first = new Date(today.getFullYear(), today.getMonth(), 1)
  return [first, today].map((day) => dayText(day))
}

/** Without days there is no end. */
export const periodOf = ([first, last]: string[]) =>
  first && last ? daysQuery(first, last) : { startTime: '', endTime: '' }
