import { api } from '@/api'
import type { Paged } from '@/api/endpoint'
import { daysQuery } from '@/records/periodQuery'
import type { WorkbenchTask } from '@/records/tasks/workbenchTask'
import type { ApiResult } from '@/utils/request'

type Rows = Promise<ApiResult<WorkbenchTask[]>>

interface DayTab {
  title: string
  fetch: (day: string, page: Paged) => Rows
}

const TO_DO: DayTab = { title: '待办', fetch: (_, page) => api.workbenchTask.getUnCompletedTask(page) }
const TO_COME: DayTab = {
  title: '待办',
  async fetch(day, page) {
    const answer = await api.workbenchTask.getToCreateTask({ ...daysQuery(day, day), ...page })
    const rows = answer.data?.map((task) => ({ ...task, isFucture: true }))
    return { ...answer, rows } as ApiResult<WorkbenchTask[]>
  },
}
const OVER: DayTab[] = [
  {
    title: '已办',
    fetch: (day, page) => api.workbenchTask.getCompletedTasksList({ ...daysQuery(day, day), ...page }),
  },
  {
    title: '未完成',
    fetch: (day, page) => api.workbenchTask.getClosedTasksList({ ...daysQuery(day, day), ...page }),
  },
  {
    title: '已关闭',
    fetch: (day, page) => api.workbenchTask.manualCloseTasks({ ...daysQuery(day, day), ...page }),
  },
]

/** What there is to tell of a day: before today only what is over, after it only what will come. */
export const tabsOf = (day: string, today: string): DayTab[] =>
  day > today ? [TO_COME] : day < today ? OVER : [TO_DO, ...OVER]
