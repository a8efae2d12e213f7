import { $storage } from '@/platform/storage'
import type { LoginRecord } from '@/records/loginRecord'
import { sameCode } from '@/records/codes'
import { setAccountManagement } from './editAccount'

/** What a login or logout takes from the phone; the stored accounts stay. */
export function forgetUser() {
  $storage.remove(
    'userId',
    'uid',
    'uname',
    'nickName',
    'password',
    'isRemember',
    'isAgree',
    'roleName',
    'roleKey',
    'actualContentList',
    'lifeDataInfo',
    'AiChatData',
  )
}

/** Whose pages may still lie below the login page after a session has ended. */
let lastUser = $storage.get('uid')

/** From here on requests carry the user's token. False when the pages still open belong to somebody else. */
export function startSession(record: LoginRecord): boolean {
  const isSameUser = lastUser === undefined || sameCode(lastUser, record.uid)
  lastUser = record.uid
  $storage.set('token', record.access_token)
  $storage.set('uid', record.uid)
  $storage.set('uname', record.uname)
  $storage.set('nickName', record.nickName)
  setAccountManagement(record)
  return isSameUser
}
