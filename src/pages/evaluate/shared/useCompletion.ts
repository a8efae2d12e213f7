import type { Ref } from 'vue'
import { api } from '@/api'
import { listHas, listLacks } from '@/flows/listTells'
import { doubtAbout } from '@/flows/steps/doubts'
import { takeStep } from '@/flows/steps/takeStep'
import { useStep } from '@/flows/steps/useStep'
import { masked } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { given } from '@/platform/query'
import { sameCode, type Id } from '@/records/codes'
import { owedName } from './owedSignatures'
import type { Flow } from './places'
import { placeToSign } from './placeToSign'

/**
 * The end of an evaluation: the evaluator signs out, and the signatures are stored in their groups. Whoever comes back
 * after the first hands in the second.
 */
export function useCompletion(flow: Flow, signatures: Ref<string[]>, groups: () => Id[] | undefined) {
  const page = usePage()
  const { custName: nameOrDocumentNum = '', fromList } = page.query
  const workOrderId = given(page.query.workOrderId)
  const projectId = given(page.query.projectId)
  const name = owedName(flow, projectId, workOrderId)
  /** Noted once the evaluator has signed out, until the signatures are stored. */
  const owed = doubtAbout(name)

  const orderOf = (row: { workOrderId?: Id }) => row.workOrderId

  /** It has left what is to be done: that of its project, or that outside. */
  async function isComplete() {
    const { getNotEvaluatedList } = api.evaluateTaskNoProjectBased
    if (flow === 'single') return listLacks(getNotEvaluatedList({ nameOrDocumentNum }), workOrderId, orderOf)
    if (!projectId) return undefined
    const filter = { projectId, nameOrDocumentNum, type: '2', pageNum: 1, pageSize: 100 } as const
    return listHas(api.evaluateTaskProjectBased.getCustomerList(filter), workOrderId, orderOf)
  }

  async function signOut(): Promise<boolean> {
    const place = await masked('发起签退中', placeToSign)
    if (!place) return false
    const outcome = await takeStep({
      about: `${name}/signOut`,
      maskText: '发起签退中',
      send: () => api.informationProviderSign.workOrderSignOut({ workOrderId, ...place }),
      holds: isComplete,
      stored: owed.note,
    })
    return outcome === 'done'
  }

  /** After a lost answer some of them may be stored: those are not sent again. */
  let missing: Id[] | undefined
  async function areStored() {
    const { code, data = [] } = await api.projectBasedUploadPhoto.getPhoto(groups()!)
    if (code !== 200) return undefined
    const isStored = (group: Id) =>
      data.some(({ bizId, bizFileList }) => sameCode(bizId, group) && bizFileList?.length)
    missing = groups()!.filter((group) => !isStored(group))
    return !missing.length
  }
  const step = useStep(
    () =>
      groups() && {
        about: `evaluation/${workOrderId}/signatures`,
        holds: areStored,
        stored: () => owed.write(),
      },
  )

  return async () => {
    if (!owed.read() && !(await signOut())) return false
    const files = groups()!.map((bizId, index) => ({ bizId, fileBase64Str: signatures.value[index]! }))
    return step.run({
      maskText: '加载中',
      send: () =>
        api.informationProviderSign.submitPhoto(
          files.filter(({ bizId }) => !missing || missing.includes(bizId)),
        ),
      text: '提交成功',
      done: () => page.back(fromList ? 1 : 2), // past the steps of the evaluation
    })
  }
}
