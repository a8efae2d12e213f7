import { ref, watch } from 'vue'
import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { $storage } from '@/platform/storage'
import type { CareProject } from '@/records/care/project'
import type { Id } from '@/records/codes'
import { homeVisit } from '../../../shared/line'
import { showProject } from '../../../shared/project'

const IN_PROGRESS = 20

/** The user's care projects, and the one that the home shows. The phone keeps the choice. */
export function useProject() {
  const projects = ref<CareProject[]>([])
  const projectId = ref<Id>($storage.get('projectId') ?? '')
  watch(projectId, showProject, { immediate: true })
  let loaded: Promise<void> | undefined

  async function ask() {
    const query = { status: IN_PROGRESS, careOrderType: homeVisit.orderType() }
    const answer = await accepted(() => api.homeVisitHlyHomePage.getProjectListInProgress(query))
    if (answer) projects.value = answer.data ?? []
    projectId.value ||= projects.value[0]?.projectId ?? ''
  }

  function choose(chosen: Id) {
    projectId.value = chosen
    $storage.set('projectId', chosen)
  }

  return {
    projects,
    projectId,
    choose,
    load: () => (loaded = ask()),
    /** The project to ask for, once it is known. */
    async known() {
      if (!projectId.value) await loaded
      return projectId.value
    },
  }
}
