import type { BizFile } from '../bizFile'
import type { Id } from '../codes'

/** The kinds of entries in a personal file. */
export const SKILL = '10'
export const WORK = '20'
export const CERTIFICATE = '30'
export const ATTACHMENT = '40'
export type ProfileDetailType = typeof SKILL | typeof WORK | typeof CERTIFICATE | typeof ATTACHMENT

export interface UserProfileDetail {
  userProfileDetailId: Id
  type: ProfileDetailType
  name: string
  /** Of a skill its level, of a job the work. */
  content?: string
  /** Months of a job; without an end it goes on. */
  startTime?: string
  endTime?: string
  /** The file group of its photos. */
  attachmentId?: Id
  /** Added by the screen: its photos. */
  fileDtoList?: BizFile[]
}

/** What the back end keeps of a staff member. */
export interface UserProfile {
  userProfileId: Id
  userId: Id
  nickName: string
  phonenumber: string
  avatar?: string
  personalIntro?: string
  sysUserProfileDetails?: UserProfileDetail[]
}
