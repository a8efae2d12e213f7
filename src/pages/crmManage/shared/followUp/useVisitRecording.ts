import { onScopeDispose, ref, shallowRef, watch } from 'vue'
import { useRecorder } from '@/flows/useRecorder'
import { keepDisplayOn } from '@/platform/display'
import { notice } from '@/platform/feedback'
import { openRecording } from '@/platform/keptRecordings'
import { usePage } from '@/platform/pages'
import type { Recording } from '@/platform/recorder'
import { orderRecordings } from '../orderRecordings'
import type { CrmVariant } from '../variant'
import type { FollowUp } from './useFollowUp'

export const LONGEST = 1_800_000

/** The talk at a customer's home, recorded on the spot. The phone keeps it until the service has it. */
export function useVisitRecording(variant: CrmVariant, { orderId, order, isPhone, isFinished }: FollowUp) {
  const page = usePage()
  const copies = orderRecordings(variant, orderId)
  /** What the user has recorded or chosen; without it the stored one counts. */
  const recording = shallowRef<Recording>()
  /** The stored one is to be replaced. */
  const isAnew = ref(false)

  let copy: ReturnType<typeof copies.keep> | undefined
  const recorder = useRecorder({ maxMs: LONGEST, write: (piece) => copy?.write(piece) })

  async function record() {
    const own = (copy = copies.keep(order.value?.custName))
    const made = await recorder.start()
    if (!made) return
    recording.value = made
    // also when the page has been left meanwhile
    await own.end(made).then(
      () => notice('保存成功'),
      (error) => {
        console.warn('recording:', error)
        notice('保存失败')
      },
    )
  }

  async function recordAnew() {
    const question = { message: '重新录音后，将不再提交现在的录音。', confirm: '重新录音', cancel: '取消' }
    if (!(await page.ask(question))) return
    recording.value = undefined
    isAnew.value = true
  }

  /** The phone has ended the page since: what was recorded is taken up again. */
  const stop = watch(order, async (loaded) => {
    if (!loaded) return
    stop()
    if (isFinished.value && loaded.voiceUrl) copies.drop() // its answer was lost
    if (isPhone || isFinished.value || loaded.voiceUrl) return
    const [newest] = await copies.all().catch(() => [])
    const found = newest && (await openRecording(newest))
    if (found && !recorder.busy) recording.value ??= found
  })

  watch(isFinished, (isOver) => {
    if (isOver) recording.value = undefined // another phone was quicker: what is stored shows
  })

  onScopeDispose(keepDisplayOn())
  return { recording, isAnew, recorder, record, recordAnew, drop: copies.drop }
}

export type VisitRecording = ReturnType<typeof useVisitRecording>
