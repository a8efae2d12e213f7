import type { BizFile } from '../bizFile'
import { sameCode, type Code, type Id, type Labels } from '../codes'

/** A skill, a job, a certificate or another attachment of a colleague. */
export interface ProfileEntry {
  type: Code
  name?: string
  content?: string
  startTime?: string
  endTime?: string
  attachmentId?: Id
}

/** Who a colleague is, and what is being served now. */
export interface StaffMonitorProfile {
  avatar?: string
  nickName?: string
  userName?: string
  phonenumber?: string
  deptName?: string
  sysUserProfileVo?: {
    assistiveOrderCount?: number
    longTermCareOrderCount?: number
    homeCareOrderCount?: number
    servicePeopleCount?: number
    personalIntro?: string
    sysUserProfileDetails?: ProfileEntry[]
  }
  orderInfo?: {
    custName?: string
    custAddress?: string
    signInTime?: string
    status?: number
    orderType?: Code
  }
}

const SKILL = '10'
const JOB = '20'
const CERTIFICATE = '30'
const ATTACHMENT = '40'

export const ORDER_TYPES: Labels = { 10: '辅具', 20: '长护', 30: '居家' }

export interface WithPictures extends ProfileEntry {
  pictures: BizFile[]
}

export function entriesOf({ sysUserProfileVo }: StaffMonitorProfile) {
  const all = sysUserProfileVo?.sysUserProfileDetails ?? []
  const of = (type: string) => all.filter((entry) => sameCode(entry.type, type))
  return {
    skills: of(SKILL),
    jobs: of(JOB),
    certificates: of(CERTIFICATE),
    attachments: of(ATTACHMENT),
  }
}

const day = (time?: string) => time?.slice(0, 10) ?? ''
/** When somebody had a job; one without an end goes on. */
export const periodOfJob = ({ startTime, endTime }: ProfileEntry) =>
  `${day(startTime)} ~ ${day(endTime) || '至今'}`
