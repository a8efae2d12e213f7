import { computed, reactive, ref } from 'vue'
import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { filled } from '@/flows/form/checks'
import { usePage } from '@/platform/pages'
import { sameCode, type Id } from '@/records/codes'
import { isTicked, TICKED, UNTICKED, type AdaptAdvice } from '@/records/leasing/adaptAdvice'
import type { DeviceCategory, DeviceOffer } from '@/records/leasing/productCard'

interface Text {
  astId: Id
  msg?: string
}

/**
 * What an adapter advises on the devices that a zone offers: `<AdviceRows>` shows one half of it. Once it is `closed`,
 * nothing of it can be lost any more.
 */
export function useAdvice(workOrderId: Id, closed: () => boolean) {
  /** Undefined while the devices are still to come. */
  const failed = ref<boolean>()
  const advice = reactive({ buy: [] as AdaptAdvice[], lease: [] as AdaptAdvice[] })
  const all = computed(() => [...advice.buy, ...advice.lease])

  /** The lines of a submission, as JSON text. */
  const param = () =>
    JSON.stringify(
      all.value.map(({ astId, astType, msg, choose }) => ({ workOrderId, astId, astType, msg, choose })),
    )
  let loaded = param()
  usePage().onLeave('适配意见', () => !closed() && param() !== loaded)

  const rowsOf = (categories: DeviceCategory[] = [], choose: number, texts: Text[] = []): AdaptAdvice[] =>
    categories.map(({ astId, astName, astType = '' }) => ({
      astId,
      astName,
      astType,
      msg: texts.find((one) => sameCode(one.astId, astId))?.msg ?? '',
      choose,
    }))

  function show({ buy, lease }: DeviceOffer, choose: number, texts: { buy?: Text[]; lease?: Text[] }) {
    Object.assign(advice, {
      buy: rowsOf(buy, choose, texts.buy),
      lease: rowsOf(lease, choose, texts.lease),
    })
    loaded = param()
  }

  /** The zone's categories; the texts that are usual there follow, where nothing has been written yet. */
  async function loadOffer(zoneId: Id, { usual = true } = {}) {
    const texts = usual ? accepted(() => api.executeInfo.getOpinion({ zoneId })) : undefined
    const offer = await accepted(() => api.executeInfo.getAstDetail(zoneId))
    failed.value = !offer?.data
    if (!offer?.data) return
    show(offer.data, UNTICKED, {})

    const { data = [] } = (await texts) ?? {}
    if (closed()) return // submitted without them
    const isUntouched = param() === loaded
    for (const row of all.value)
      row.msg ||= data.find(({ astId }) => sameCode(astId, row.astId))?.astAdvance ?? ''
    if (isUntouched) loaded = param()
  }

  /** The devices of the customer's first configuration: all of them are advised. */
  async function loadSettled(custId: Id, zoneId: Id) {
    const ask = () => api.configExecuteInfo.getInfo({ custId, serviceType: 1, workOrderId: 0, zoneId })
    const answer = await accepted(ask)
    failed.value = !answer?.data
    if (!answer?.data) return
    const { buyList, leaseList, buy, lease } = answer.data
    show({ buy: buyList, lease: leaseList }, TICKED, { buy, lease })
  }

  /** What was submitted. */
  async function loadStored() {
    const answer = await accepted(() => api.executeInfo.getAdaptAdviceList({ workOrderId }))
    failed.value = !answer?.data
    Object.assign(advice, { buy: answer?.data?.buy ?? [], lease: answer?.data?.lease ?? [] })
    return answer?.data?.sign
  }

  return Object.assign(advice, {
    failed,
    loadOffer,
    loadSettled,
    loadStored,
    check: filled('advice', () => all.value.some(isTicked), '请勾选至少一个辅具！'),
    param,
  })
}

export type Advice = ReturnType<typeof useAdvice>
