import { ref } from 'vue'
import { api } from '@/api'
import { afterLogin } from '@/flows/afterLogin'
import { latestOnly } from '@/flows/latestOnly'
import { usePagedList } from '@/flows/usePagedList'
import { optionsOf, type Option } from '@/records/options'
import type { TaskCounts } from '@/records/tasks/figures'
import { SUBMISSION, TASK_TYPES } from '@/records/tasks/workbenchTask'
import { tellFault } from '@/utils/request'

export const TO_DO = 0
export const TO_APPROVE = 1
export const REJECTED_OWN = 2

const ALL_TASKS = { text: '全部任务', value: '' }
/** Whose decision is awaited. */
export const MINE = '10'

export const TABS: { title: string; count: keyof TaskCounts; filter: Option<string>[] }[] = [
  { title: '待完成', count: 'toCompletedCount', filter: [ALL_TASKS, ...optionsOf(TASK_TYPES)] },
  {
    title: '待审批',
    count: 'toApprovalCount',
    filter: [
      { text: '待我审批的', value: MINE },
      { text: '我提交的', value: '20' },
    ],
  },
  {
    title: '已驳回',
    count: 'rejectedCount',
    filter: [ALL_TASKS, { text: TASK_TYPES[SUBMISSION]!, value: SUBMISSION }],
  },
]

/** The user's open tasks: to be done, to be approved, rejected. The counts of all three load with each list's first page. */
export function useToDoLists() {
  const tab = ref(TO_DO)
  const filter = ref('')
  const counts = ref<TaskCounts>({})

  /** None rather than old ones: they would not fit their lists. */
  const ask = latestOnly(async () => {
    const answer = await afterLogin(api.workbenchTask.getStatisticsTaskCount).catch(tellFault)
    return (answer?.code === 200 && answer.data) || {}
  })
  const count = async () => void (counts.value = (await ask()) ?? counts.value)

  const list = usePagedList({
    search: () => ({ tab: tab.value, filter: filter.value }),
    fetch(page, asked) {
      if (page.pageNum === 1) void count()
      if (asked.tab === TO_APPROVE)
        return api.workbenchTask.getToApproval({ taskType: '', ...page, approvalType: asked.filter })
      const body = { taskType: asked.filter, ...page }
      return asked.tab === TO_DO
        ? api.workbenchTask.getUnCompletedTask(body)
        : api.workbenchTask.getRejected(body)
    },
    pageSize: 30,
  })

  function choose(next: number) {
    tab.value = next
    filter.value = TABS[next]!.filter[0]!.value
    void list.reset()
  }

  void list.reset()
  return { tab, filter, counts, list, choose }
}
