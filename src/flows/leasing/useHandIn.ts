import { reactive, ref } from 'vue'
import { doubtAbout } from '@/flows/steps/doubts'
import type { Step } from '@/flows/steps/takeStep'
import { useStep } from '@/flows/steps/useStep'
import { storedFiles } from '@/flows/storedFiles'
import { usePhotoQueue } from '@/flows/usePhotoQueue'
import { filled, photoChecks, type Check } from '@/flows/form/checks'
import { useCheckedForm } from '@/flows/form/useCheckedForm'
import { notice } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import type { Id } from '@/records/codes'

/**
 * The adapter hands devices in at a delivery point, whose staff signs for them; `<HandInProof>` asks for photo and
 * signature. `before` are the page's own checks.
 */
export function useHandIn(
  subject: { about: string; holds: () => Promise<boolean | undefined> },
  before: () => Check<'point'>[] = () => [],
) {
  const page = usePage()
  const wasInDoubt = Boolean(doubtAbout(subject.about).read())
  const step = useStep(subject)
  const photos = usePhotoQueue(['photos'], storedFiles)
  const signature = ref('')
  const form = useCheckedForm({
    names: { point: '配送点', signature: '签名', photos: '照片' },
    checks: () => [
      ...before(),
      filled('signature', () => signature.value, '签名不能为空！'),
      ...photoChecks(photos).ready('photos', '需上传服务等相关照片后提交！'),
    ],
  })

  /** Photos are taken anew each time, but those of a delivery that is or may be confirmed are its proof. */
  function begin(bizId: Id, isConfirmed = false) {
    // of the user's own confirmation `useStep` tells
    if (isConfirmed && !wasInDoubt) void notice('已确认送达，不用再提交', { ms: 4000 })
    return wasInDoubt || isConfirmed ? photos.load('photos', bizId) : photos.startEmpty('photos', bizId)
  }

  const confirm = (delivery: Pick<Step, 'form' | 'send'>) =>
    form.submit(async () => {
      const words = { maskText: '确认送达中', text: '确认送达成功' }
      await step.run({ ...delivery, ...words, done: () => page.back() })
    })

  return reactive({ photos, signature, form, begin, confirm })
}

export type HandIn = ReturnType<typeof useHandIn>
