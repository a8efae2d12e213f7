import { get, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { DictEntry } from '@/records/dictEntry'
import type { UserProfile, UserProfileDetail } from '@/records/personal/userProfile'

/** An entry as it is saved; a new one has no id yet, a job that goes on no end. */
export type SavedDetail = Omit<UserProfileDetail, 'endTime' | 'fileDtoList'> & {
  userProfileId: Id
  userId: Id
  endTime?: string | null
}

/** Personal file and voice print. */
export const myFiles = {
  deleteProfileDetail: post<unknown, { userProfileDetailId: Id }>('/system/sysUserProfileDetail/deleteById'),
  deleteVoiceprint: post('/system/sysUserProfile/deleteVoiceprint'),
  getMyIdCardInfo: get<{ idcardPhotoFront?: string; idcardPhotoBack?: string }>(
    '/system/sysUserProfile/queryMyIdCardInfo',
  ),
  getMyProfile: get<UserProfile>('/system/sysUserProfile/queryMyProfile'),
  getProficiencyLevel: get<DictEntry[]>('/system/dict/data/type/sys_proficiency_leve'),
  registerVoiceprint: post<unknown, { voiceprintFile: string }>('/system/sysUserProfile/registerVoiceprint'),
  saveOrUpdateProfileDetail: post<unknown, SavedDetail>('/system/sysUserProfileDetail/saveOrUpdate'),
  searchVoiceprintFeature: post<unknown, { voiceprintFile: string }>(
    '/system/sysUserProfile/searchOneFeature',
  ),
  updateIntro: post<unknown, { personalIntro: string; userProfileId: Id; userId: Id }>(
    '/system/sysUserProfile/updateIntro',
  ),
}
