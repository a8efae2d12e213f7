import { SECTION_NAMES } from '@/flows/care/careVisit'
import { filled, photoChecks, type Check } from '@/flows/form/checks'
import { checkVitals, SERVICE_RECORD_RULES, type VitalSigns } from '@/records/care/vitalSigns'
import type { PhotoGroup } from '@/records/photoItem'
import type { PhotoGroupKey } from './useOrderPhotos'

/** What a submission or an appeal is made of, beside the photos. */
export interface Entries {
  signature: string
  voice: string
  vitals: VitalSigns
  reason: string
}

export type Section = keyof Entries | PhotoGroupKey

export const SECTIONS: Record<Section, string> = {
  ...SECTION_NAMES,
  vitals: '生命体征',
  medicalInsurancePicture: '医保确认单',
}

/** What is asked for before a submission and before an appeal, in the order in which the user is told. */
export function recordChecks(entries: Entries, queue: { groups: Record<PhotoGroupKey, PhotoGroup> }) {
  const photos = photoChecks(queue)
  const before = photos.atLeast(1, 'preServicePicture', '必须上传至少1张以上的服务前图片!')
  const during = photos.atLeast(2, 'inServicePicture', '必须上传至少2张以上的服务中图片!')
  const after = photos.atLeast(1, 'afterServicePicture', '必须上传至少1张以上的服务后图片!')
  const insurance = photos.atLeast(1, 'medicalInsurancePicture', '请至少上传一张医保照片！')
  const insuranceStored = photos.stored(
    ['medicalInsurancePicture'],
    '医保照片还在上传，还不能提交！',
    '有医保照片上传失败，不能提交，请删除！',
  )
  const spoken = filled('voice', () => entries.voice, '客户语音评价不能为空！')
  const measured: Check<Section> = {
    section: 'vitals',
    fault() {
      const text = checkVitals(entries.vitals, SERVICE_RECORD_RULES)
      return text ? { text, state: '待完成' } : undefined
    },
  }

  const submission: Check<Section>[] = [
    filled('signature', () => entries.signature, '签名不能为空！'),
    spoken,
    during,
    after,
    ...photos.stored(['inServicePicture', 'afterServicePicture']),
    insurance,
    ...insuranceStored,
    measured,
  ]
  const appeal: Check<Section>[] = [
    before,
    during,
    after,
    insurance,
    ...photos.stored([
      'abnormalExplainPicture',
      'preServicePicture',
      'inServicePicture',
      'afterServicePicture',
    ]),
    spoken,
    ...insuranceStored,
    filled('reason', () => entries.reason, '申述理由不能为空'),
  ]
  return { submission, appeal }
}
