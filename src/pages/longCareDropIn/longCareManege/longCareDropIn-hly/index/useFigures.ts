import { reactive } from 'vue'
import { api } from '@/api'
import type { VacationMark } from '@/components/calendar/CalendarVacation.vue'
import { accepted } from '@/flows/accepted'
import { care } from '@/flows/careLine'
import { latestOnly } from '@/flows/latestOnly'
import { $storage } from '@/platform/storage'
import { markLabel } from '@/records/calendarMark'
import type { CareOrderCounts, MonthPlanProgress, NurseHomeCounts, SysMessage } from '@/records/nurseHome'
import type { ApiResult } from '@/utils/request'

const nursingNotices = ['customer_allocation_nurse', 'work_order_audit_rejection_nurse']
const trainingNotices = ['customer_allocation_train', 'work_order_audit_rejection_train']

/** Notices, counters and calendar marks of the home. What is refused or lost leaves its own block as it was. */
export function useFigures() {
  const uid = $storage.get<string>('uid') ?? ''
  const now = new Date()
  /** The month whose marks show: its first day, or a day in it. */
  let markMonth = `${now.getFullYear()}-${now.getMonth() + 1}-1 00:00:00`

  const figures = reactive({
    notices: [] as SysMessage[],
    counts: {} as Partial<NurseHomeCounts>,
    progress: {} as Partial<MonthPlanProgress>,
    orders: {} as Partial<CareOrderCounts>,
    points: 0,
    marks: [] as VacationMark[],
  })

  async function fill<Key extends keyof typeof figures, T>(
    block: Key,
    request: () => Promise<ApiResult<T> | undefined>,
    read: (data: T | undefined) => (typeof figures)[Key],
  ) {
    const answer = await accepted(request, '')
    if (answer) figures[block] = read(answer.data)
  }

  const getMarks = latestOnly(api.hlyHomePage.getCalendarMark)
  function loadMarks(date = markMonth) {
    markMonth = date
    const planType = care.orderType()
    return fill(
      'marks',
      () => getMarks({ date, performerUserId: uid, vacationStatus: '1', planType }),
      (marks = []) => marks.map((mark) => ({ date: mark.date, id: mark.id, info: markLabel(mark) })),
    )
  }

  /** `date` tells the month whose marks shall show. */
  function load(date = markMonth) {
    const type = care.orderType()
    const typeList = care.isNursing() ? nursingNotices : trainingNotices
    const { hlyHomePage, hlyWorkOrder } = api
    void fill(
      'notices',
      () => hlyHomePage.getNewMessages({ reciverId: uid, typeList }),
      (data) => data ?? [],
    )
    void fill(
      'counts',
      () => hlyHomePage.getHomePageCount({ type, userId: uid }),
      (data) => data ?? {},
    )
    void fill(
      'progress',
      () => hlyHomePage.getUnfinishedCount({ type, reciverId: uid }),
      (data) => data ?? {},
    )
    void fill(
      'orders',
      () => hlyWorkOrder.getFindCareOrderCount({ careOrderType: type || 1 }),
      (data) => data ?? {},
    )
    void fill(
      'points',
      () => hlyHomePage.getPoints({ dateType: 2 }),
      (data) => data ?? 0,
    )
    void loadMarks(date)
  }

  return { figures, load, loadMarks }
}
