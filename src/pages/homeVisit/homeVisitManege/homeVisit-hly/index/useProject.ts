import { ref } from 'vue'
import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { $storage } from '@/platform/storage'
import type { CareProject } from '@/records/care/project'
import type { Id } from '@/records/codes'
import { RequestFailure } from '@/utils/request'
import { homeVisit } from '../../../shared/line'
import { shownProject } from '../../../shared/shownProject'

const IN_PROGRESS = 20

/** The user's care projects, and the one that the home shows. The phone keeps the choice. `found` hears of it. */
export function useProject(found: (projectId: Id) => void) {
  const projects = ref<CareProject[]>([])
  const projectId = shownProject
  projectId.value = $storage.get('projectId') ?? ''
  const loading = ref(false)
  const failed = ref(false)
  let loaded: Promise<boolean> | undefined

  /** False while nothing tells which project to show: the next one who wants to know asks again. */
  async function ask(): Promise<boolean> {
    const query = { status: IN_PROGRESS, careOrderType: homeVisit.orderType() }
    loading.value = true
    const answer = await accepted(() => api.homeVisitHlyHomePage.getProjectListInProgress(query))
    loading.value = false
    failed.value = !answer
    if (answer) projects.value = answer.data ?? []
    projectId.value ||= projects.value[0]?.projectId ?? ''
    const isKnown = !!answer || !!projectId.value
    if (isKnown) found(projectId.value)
    else loaded = undefined
    return isKnown
  }

  function choose(chosen: Id) {
    projectId.value = chosen
    $storage.set('projectId', chosen)
  }

  return {
    projects,
    projectId,
    loading,
    failed,
    choose,
    /** Unless they are on their way: the page can show again before they have come. */
    load: () => void (loading.value || (loaded = ask())),
    /** The project to ask for, once it is known. */
    async known() {
      if (!projectId.value && !(await (loaded ??= ask()))) throw new RequestFailure('projects are missing')
      return projectId.value
    },
  }
}
