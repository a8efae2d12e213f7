import { api } from '@/api'
import { useFigures } from '@/flows/useFigures'
import { longCare } from '../../../shared/line'
import { $storage } from '@/platform/storage'
import type {
  CareOrderCounts,
  MonthPlanProgress,
  NurseHomeCounts,
  SysMessage,
} from '@/records/care/nurseHome'

const nursingNotices = ['customer_allocation_nurse', 'work_order_audit_rejection_nurse']
const trainingNotices = ['customer_allocation_train', 'work_order_audit_rejection_train']

/** A block is missing while it is not known: nothing would pass for none. */
interface Figures {
  notices: SysMessage[]
  counts?: Partial<NurseHomeCounts>
  progress?: Partial<MonthPlanProgress>
  orders?: Partial<CareOrderCounts>
  points?: number
}

/** Notices and counters of the home. */
export function useHome() {
  const uid = $storage.get('uid') ?? ''
  const { figures, fill, lost, again } = useFigures<Figures>(() => ({ notices: [] }))

  function load() {
    const type = longCare.orderType()
    const typeList = longCare.isNursing() ? nursingNotices : trainingNotices
    const { hlyHomePage, hlyWorkOrder } = api
    void fill('notices', () => hlyHomePage.getNewMessages({ reciverId: uid, typeList }))
    void fill('counts', () => hlyHomePage.getHomePageCount({ type, userId: uid }), {})
    void fill('progress', () => hlyHomePage.getUnfinishedCount({ type, reciverId: uid }), {})
    void fill('orders', () => hlyWorkOrder.getFindCareOrderCount({ careOrderType: type || 1 }), {})
    void fill('points', () => hlyHomePage.getPoints({ dateType: 2 }), 0)
  }

  return { figures, load, lost, again }
}
