import type { Ref } from 'vue'
import { doubtAbout } from '@/flows/steps/doubts'
import { useStep } from '@/flows/steps/useStep'
import { filled, photoChecks, type Check } from '@/flows/form/checks'
import { useCheckedForm } from '@/flows/form/useCheckedForm'
import { coveredNotice, notice } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { isSettled } from '@/records/photoItem'
import type { DriverStep } from './driverStep'
import type { OrderPhotoQueue } from './useOrderPhotos'
import { usePlaceGate } from './usePlaceGate'

const NOT_SCANNED = '还有未扫描的辅具！'
const PHOTO_LEFT = '有照片没有上传成功，可以在已完成的订单里补传'

/** Checks a driver's step, lets the place be proved, and sends it. */
export function useStepSubmission<Order extends object>({
  step,
  order,
  queue,
  signature,
  scanned,
}: {
  step: DriverStep<Order>
  order: Ref<Order | undefined>
  queue: OrderPhotoQueue
  signature: Ref<string>
  scanned: Ref<string[]>
}) {
  const page = usePage()
  const units = () =>
    (order.value && step.devices?.(order.value).deliveryOrderDetailAssistiveLeaseDtoList) ?? []
  const left = () => units().filter(({ nuiqueCode }) => !scanned.value.includes(nuiqueCode)).length

  const allScanned: Check<'units'> = {
    section: 'units',
    fault: () => (left() ? { text: NOT_SCANNED, state: `还差${left()}件` } : undefined),
    optional: !units().length,
  }
  const photographed: Check<'photos'> = {
    section: 'photos',
    fault: () =>
      queue.groups.photos.items.some(isSettled)
        ? undefined
        : { text: '需上传服务等相关照片后提交！', state: '待完成' },
  }

  const form = useCheckedForm<'units' | 'signature' | 'photos'>({
    names: { units: '扫码', signature: '签名', photos: '照片' },
    checks: () => [
      ...(step.scan === 'needed' && units().length ? [allScanned] : []),
      ...(step.signer ? [filled('signature', () => signature.value, '签名不能为空！')] : []),
      ...(step.photos?.needed ? [photographed, ...photoChecks(queue).stored(['photos'])] : []),
    ],
  })

  async function isDone() {
    const answers = await Promise.all(
      (step.alone?.(page.query) ?? [page.query]).map(step.loadDone ?? step.load),
    )
    if (answers.some(({ code, data }) => code !== 200 || !data)) return undefined
    return answers.every(({ data }) => step.isDone(data!))
  }

  const subject = { about: [page.route, ...Object.values(page.query)].join('/'), holds: isDone }
  const wasInDoubt = Boolean(doubtAbout(subject.about).read())
  const submission = useStep(subject)

  const send = (lnglat = '') =>
    form.submit(async () => {
      return submission.run({
        maskText: step.words.running,
        send: () => step.send(order.value!, { signature: signature.value, lnglat }, page.query),
        text: step.words.done,
        done() {
          void queue.arrive().then((isComplete) => void (isComplete || notice(PHOTO_LEFT, { ms: 4000 })))
          return page.back()
        },
      })
    })

  const gate = usePlaceGate(submission, () => order.value && step.place?.(order.value), send)

  async function submit() {
    if (step.scan === 'reminded' && left()) await coveredNotice(NOT_SCANNED)
    let isComplete = false
    await form.submit(async () => void (isComplete = true))
    if (!isComplete) return
    await (step.place ? gate.start() : send())
  }

  return { form, gate, submit, isDone, wasInDoubt }
}
