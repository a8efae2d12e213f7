import { api } from '@/api'
import { takeStep } from '@/flows/steps/takeStep'
import type { Id } from '@/records/codes'
import { NOT_IN_PROJECT } from '@/records/evaluation/customer'
import type { ProjectFilter } from '@/records/evaluation/tasks'
import type { IdCardInfo } from '@/records/idCard'
import { printOf } from '@/utils/fingerprint'

type Filter = ProjectFilter & { groupId?: Id; templateId?: Id }
export interface Grabbed {
  workOrderId: Id
  custId: Id
  projectId?: Id
}

/** Claims the person of an ID card. "unknown" is somebody who is not in the project; undefined when it was refused. */
export async function grab(filter: Filter, card: IdCardInfo): Promise<Grabbed | 'unknown' | undefined> {
  const { gender: sex, idnumber: documentNum, name } = card
  const { addIdentifyIdCard, getList } = api.evaluateExecuteProjectBased
  let found: Grabbed | 'unknown' | undefined
  const outcome = await takeStep({
    about: `evaluation/${filter.projectId}/grab/${printOf(documentNum)}`,
    async send() {
      const answer = await addIdentifyIdCard({ ...filter, sex, documentNum, name, isApp: true })
      found = answer.code === NOT_IN_PROJECT ? 'unknown' : answer.data
      return found === 'unknown' ? { code: 200 } : answer
    },
    /** Whom the user has claimed stands in the list. */
    async holds() {
      const { code, data } = await getList({ ...filter, nameOrDocumentNum: documentNum.slice(-4) })
      const row = data?.pendingTaskVoList?.find((one) => one.documentNum === documentNum)
      found = row && { ...row, projectId: filter.projectId }
      return code === 200 ? Boolean(row) : undefined
    },
  })
  return outcome === 'done' ? found : undefined
}
