import { api } from '@/api'
import { useFigures } from '@/flows/useFigures'
import { $storage } from '@/platform/storage'
import type { SysMessage } from '@/records/care/nurseHome'
import type { ProjectBoard } from '@/records/care/project'
import type { Id } from '@/records/codes'
import { homeVisit } from '../../../shared/line'
import { ownLine } from '../../../shared/role'

const nursingNotices = ['project_customer_allocation_nurse', 'project_work_order_audit_rejection_nurse']
const trainingNotices = ['project_customer_allocation_train', 'project_work_order_audit_rejection_train']

/** Notices and counters of a project's home. */
export function useHome() {
  const reciverId = $storage.get('uid') ?? ''
  const { figures, fill, clear, lost, again } = useFigures(() => ({
    notices: [] as SysMessage[],
    /** Missing while it is not known. */
    board: undefined as Partial<ProjectBoard> | undefined,
  }))

  let shown: Id

  function load(projectId: Id) {
    if (projectId !== shown) clear()
    shown = projectId
    const typeList = homeVisit.isNursing() ? nursingNotices : trainingNotices
    const home = api.homeVisitHlyHomePage
    void fill('board', () => home.getHomePageData({ type: ownLine(), projectId }), {})
    void fill('notices', () => home.getNewMessages({ projectId, reciverId, typeList }))
  }

  return { figures, load, lost, again }
}
