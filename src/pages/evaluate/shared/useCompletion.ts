import { ref, type Ref } from 'vue'
import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { listTells } from '@/flows/listTells'
import { doubtAbout } from '@/flows/steps/doubts'
import { takeStep } from '@/flows/steps/takeStep'
import { masked } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { given } from '@/platform/query'
import type { BizFileGroup } from '@/records/bizFile'
import { sameCode, type Id } from '@/records/codes'
import { placeToSign } from './placeToSign'

const IN_DOUBT = '还不知道评估和签名是否已保存。现在离开，签名会丢失，可能不能再补签'
const NOT_STORED = '评估已完成，但签名还没有保存。现在离开，签名会丢失，可能不能再补签'

/**
 * The end of an evaluation: the evaluator signs out, and the signatures are stored. After the first no list leads back
 * here, so leaving is asked about until the second is done.
 */
export function useCompletion(signatures: Ref<string[]>) {
  const page = usePage()
  const workOrderId = given(page.query.workOrderId)
  const { custName: nameOrDocumentNum = '' } = page.query
  const projectId = given(page.query.projectId)
  /** Noted on the phone while the evaluation is complete without its signatures: whoever comes back can hand them in. */
  const owed = doubtAbout(`evaluation/${workOrderId}/owedSignatures`)
  const isSignedOut = ref(false)
  page.onLoss(() => (isSignedOut.value ? NOT_STORED : undefined))

  const isOrder = (row: { workOrderId?: Id }) => sameCode(row.workOrderId, workOrderId)

  const isDoneIn = (projectId: Id) =>
    listTells(
      api.evaluateTaskProjectBased.getCustomerList({
        ...{ projectId, nameOrDocumentNum, type: '2' },
        ...{ pageNum: 1, pageSize: 100 },
      }),
      (rows) => rows.some(isOrder),
    )

  /** It stands among what is done of its project; outside projects it has left what is to be done. */
  async function isComplete() {
    if (projectId) return isDoneIn(projectId)
    if (page.query.projectId !== undefined) return undefined // of a project that nobody has named
    return listTells(
      api.evaluateTaskNoProjectBased.getNotEvaluatedList({ nameOrDocumentNum }),
      (rows) => !rows.some(isOrder),
    )
  }

  async function signOut(): Promise<boolean> {
    const place = await masked('发起签退中', placeToSign)
    if (!place) return false
    const outcome = await takeStep({
      about: `evaluation/${workOrderId}/signOut`,
      maskText: '发起签退中',
      send: () => api.informationProviderSign.workOrderSignOut({ workOrderId, ...place }),
      holds: isComplete,
      isDoubtful: Boolean(owed.read()),
      stored: owed.note,
      inDoubt: IN_DOUBT,
    })
    return (isSignedOut.value = outcome === 'done')
  }

  const { getPhoto } = api.projectBasedUploadPhoto
  /** The groups that have no signature yet. */
  const emptyOf = (groups: Id[], found: BizFileGroup[] = []) =>
    groups.filter(
      (group) => !found.some(({ bizId, bizFileList }) => sameCode(bizId, group) && bizFileList?.length),
    )

  async function store(groups: Id[], wanted: Id[]): Promise<boolean> {
    const files = groups.map((bizId, index) => ({ bizId, fileBase64Str: signatures.value[index]! }))
    const outcome = await takeStep({
      about: `evaluation/${workOrderId}/signatures`,
      maskText: '加载中',
      send: () =>
        api.informationProviderSign.submitPhoto(files.filter(({ bizId }) => wanted.includes(bizId))),
      async holds() {
        const { code, data } = await getPhoto(groups)
        return code === 200 ? !emptyOf(groups, data).length : undefined
      },
      inDoubt: IN_DOUBT,
      stored: () => owed.write(),
      text: '提交成功',
      done: () => page.back(2), // past the steps of the evaluation
    })
    return outcome === 'done'
  }

  async function findMissing(groups: Id[]) {
    const answer = await accepted(() => getPhoto(groups))
    return answer && emptyOf(groups, answer.data)
  }

  return {
    isSignedOut,
    /** True once both are done, and the page is left; `groups` are those of the signatures, in their order. */
    async complete(groups: Id[]): Promise<boolean> {
      const isAgain = Boolean(owed.read())
      if (!isSignedOut.value && !(await signOut())) return false
      const missing = isAgain ? await findMissing(groups) : groups
      return missing ? store(groups, missing) : false
    },
  }
}
