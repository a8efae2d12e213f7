import type { Id } from './codes'

/** "1" when done. */
export interface Certification {
  faceAuthStatus: string
  voiceprintAuthStatus: string
}

/** The signed-in user's profile. */
export interface UserInfo extends Certification {
  userId: Id
  nickName: string
  phonenumber: string
  avatar?: string
  /** Empty or "0" while the personal file is incomplete. */
  profileStatus?: string
}
