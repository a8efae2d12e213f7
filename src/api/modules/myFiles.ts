import { get, post } from '@/api/endpoint'
import type { DictEntry } from '@/records/dictEntry'

/** Personal file and voice print. */
export const myFiles = {
  deleteProfileDetail: post<unknown, object>('/system/sysUserProfileDetail/deleteById'),
  deleteVoiceprint: post('/system/sysUserProfile/deleteVoiceprint'),
  getMyIdCardInfo: get('/system/sysUserProfile/queryMyIdCardInfo'),
  getMyProfile: get('/system/sysUserProfile/queryMyProfile'),
  getProficiencyLevel: get<DictEntry[]>('/system/dict/data/type/sys_proficiency_leve'),
  registerVoiceprint: post<unknown, object>('/system/sysUserProfile/registerVoiceprint'),
  saveOrUpdateProfileDetail: post<unknown, object>('/system/sysUserProfileDetail/saveOrUpdate'),
  searchVoiceprintFeature: post<unknown, object>('/system/sysUserProfile/searchOneFeature'),
  updateIntro: post<unknown, object>('/system/sysUserProfile/updateIntro'),
}
