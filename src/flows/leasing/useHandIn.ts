import { reactive, ref } from 'vue'
import { takeStep, type Step } from '@/flows/steps/takeStep'
import { storedFiles } from '@/flows/storedFiles'
import { usePhotoQueue } from '@/flows/usePhotoQueue'
import { filled, photoChecks, type Check } from '@/flows/form/checks'
import { useCheckedForm } from '@/flows/form/useCheckedForm'

/**
 * The adapter hands devices in at a delivery point, whose staff signs for them; `<HandInProof>` asks for photo and
 * signature. `before` are the page's own checks.
 */
export function useHandIn(before: () => Check<'point'>[] = () => []) {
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

  const confirm = (step: Pick<Step, 'about' | 'send' | 'holds' | 'done'>) =>
    form.submit(async () => {
      const outcome = await takeStep({ ...step, maskText: '确认送达中', text: '确认送达成功' })
      return outcome === 'done'
    })

  return reactive({ photos, signature, form, confirm })
}

export type HandIn = ReturnType<typeof useHandIn>
