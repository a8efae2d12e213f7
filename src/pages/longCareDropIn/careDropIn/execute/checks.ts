import { checkVitals, noVitalSigns, SERVICE_RECORD_RULES, type VitalSigns } from '@/records/care/vitalSigns'
import { isFailed, isUploading, type PhotoItem } from '@/records/photoItem'
import type { PhotoGroupKey } from './photoGroups'

/** What a submission or an appeal is made of. */
export interface Evidence {
  signature: string
  voice: string
  vitals: VitalSigns
  reason: string
  photos: Record<PhotoGroupKey, PhotoItem[]>
}

/** Before anything is entered: all that is asked for is missing. */
export const NOTHING: Evidence = {
  signature: '',
  voice: '',
  vitals: noVitalSigns(),
  reason: '',
  photos: {
    abnormalExplainPicture: [],
    preServicePicture: [],
    inServicePicture: [],
    afterServicePicture: [],
    medicalInsurancePicture: [],
  },
}

export type Section = keyof Omit<Evidence, 'photos'> | PhotoGroupKey

/** The sections that can be missing, named in short. */
export const SECTION_NAMES: Record<Section, string> = {
  signature: '签名',
  voice: '语音评价',
  vitals: '生命体征',
  reason: '申述理由',
  abnormalExplainPicture: '异常照片',
  preServicePicture: '服务前照片',
  inServicePicture: '服务中照片',
  afterServicePicture: '服务后照片',
  medicalInsurancePicture: '医保确认单',
}

/** What keeps a record from being sent: where, the notice, and the state that its section shows. */
export interface Fault {
  section: Section
  text: string
  state: string
}

type Check = (evidence: Evidence) => Fault | undefined

const filled =
  (section: 'signature' | 'voice' | 'reason', text: string): Check =>
  (evidence) =>
    evidence[section] ? undefined : { section, text, state: '待完成' }

const atLeast =
  (count: number, section: PhotoGroupKey, text: string): Check =>
  ({ photos }) => {
    const missing = count - photos[section].length
    return missing > 0 ? { section, text, state: `还差${missing}张` } : undefined
  }

const none =
  (is: (photo: PhotoItem) => boolean, state: string, section: PhotoGroupKey, text: string): Check =>
  ({ photos }) =>
    photos[section].some(is) ? { section, text, state } : undefined

const measured: Check = ({ vitals }) => {
  const text = checkVitals(vitals, SERVICE_RECORD_RULES)
  return text ? { section: 'vitals', text, state: '待完成' } : undefined
}

const before = atLeast(1, 'preServicePicture', '必须上传至少1张以上的服务前图片!')
const during = atLeast(2, 'inServicePicture', '必须上传至少2张以上的服务中图片!')
const after = atLeast(1, 'afterServicePicture', '必须上传至少1张以上的服务后图片!')
const insurance = atLeast(1, 'medicalInsurancePicture', '请至少上传一张医保照片！')
const spoken = filled('voice', '客户语音评价不能为空！')

const stored = (...groups: PhotoGroupKey[]): Check[] => [
  ...groups.map((group) => none(isUploading, '上传中', group, '照片还在上传，还不能提交！')),
  ...groups.map((group) => none(isFailed, '上传失败', group, '有照片上传失败，不能提交，请删除！')),
]
const insuranceStored: Check[] = [
  none(isUploading, '上传中', 'medicalInsurancePicture', '医保照片还在上传，还不能提交！'),
  none(isFailed, '上传失败', 'medicalInsurancePicture', '有医保照片上传失败，不能提交，请删除！'),
]

/** In the order in which the user is told. */
export const SUBMISSION: Check[] = [
  filled('signature', '签名不能为空！'),
  spoken,
  during,
  after,
  ...stored('inServicePicture', 'afterServicePicture'),
  insurance,
  ...insuranceStored,
  measured,
]

export const APPEAL: Check[] = [
  before,
  during,
  after,
  insurance,
  ...stored('abnormalExplainPicture', 'preServicePicture', 'inServicePicture', 'afterServicePicture'),
  spoken,
  ...insuranceStored,
  filled('reason', '申述理由不能为空'),
]

export const faultsOf = (checks: Check[], evidence: Evidence): Fault[] =>
  checks.flatMap((check) => check(evidence) ?? [])
