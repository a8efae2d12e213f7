import { $storage } from '@/platform/storage'
import type { LoginRecord } from '@/records/loginRecord'
import { setAccountManagement } from './editAccount'

/** What a login or logout takes from the phone; the stored accounts stay. */
export function forgetUser() {
  $storage.remove(
    ...['userId', 'uid', 'uname', 'nickName', 'password', 'isRemember', 'isAgree', 'roleName', 'roleKey'],
    ...['actualContentList', 'lifeDataInfo', 'AiChatData'],
  )
}

/** From here on requests carry the user's token. */
export function startSession(record: LoginRecord) {
  $storage.set('token', record.access_token)
  $storage.set('uid', record.uid)
  $storage.set('uname', record.uname)
  $storage.set('nickName', record.nickName)
  setAccountManagement(record)
}
