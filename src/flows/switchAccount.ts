import { messaging } from '@/platform/messaging'
import { $storage } from '@/platform/storage'
import type { LoginRecord } from '@/records/loginRecord'
import { serverUrl, type ApiResult } from '@/utils/request'
import { forgetUser, startSession } from '@/utils/session'
import { startMessaging } from './startMessaging'

/**
 * Whether the back end still knows an account's session. It is asked in that account's name, past the request client: the
 * session that runs has nothing to do with the answer.
 */
export async function probeSession({ access_token }: LoginRecord): Promise<ApiResult> {
  const response = await fetch(serverUrl('/app/v1/version/getEternalUserIds'), {
    headers: { Authorization: access_token },
    cache: 'no-store',
    signal: AbortSignal.timeout(6000),
  })
  return response.status === 401 ? { code: 401 } : response.json()
}

/** Goes on as another user, as after a login: nothing of the one before stays. */
export function enterAs(record: LoginRecord) {
  forgetUser()
  $storage.set('tenantId', record.tenant_id)
  $storage.set('maxRoleKey', record.maxRoleKey)
  $storage.set('roleKey', record.roleList?.[0]?.roleKey ?? '')
  startSession(record)
  messaging.disconnect()
  void startMessaging()
}
