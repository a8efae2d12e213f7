import { config } from '@/config'
import { messaging, type ConnectionFailure } from '@/platform/messaging'
import { fetchAhead, open } from '@/platform/pages'
import { $storage } from '@/platform/storage'
import { sameCode } from '@/records/codes'

const TENANT_WITH_CALLS = 4
const RING = '/pages/callRtc/rtc/private/ring'

/** Nobody is logged in: a call that runs goes on, and no other one comes in. */
export function stopMessaging() {
  if (!messaging.currentCall()) return messaging.disconnect()
  const stop = messaging.onQuit(() => {
    stop()
    if (!$storage.get('token')) messaging.disconnect()
  })
}

/** Connects the users who can be called; a failure leaves the session without calls. */
export async function startMessaging() {
  if (!sameCode($storage.get('tenantId'), TENANT_WITH_CALLS) && !config.baseUrl.includes('uat')) return
  const id = String($storage.get('uid'))
  if (messaging.user?.id === id) return // the session has ended and begun anew during a call, which goes on
  messaging.onRing(() => void open(RING))
  try {
    console.log('GoEasy is connecting')
    await messaging.connect({
      id,
      name: $storage.get('nickName') ?? '',
      avatar: '',
    })
    console.log('GoEasy connect successfully.')
    // on a weak line a call would be over before its screen has come
    setTimeout(() => fetchAhead([RING, '/pages/callRtc/rtc/private/call']), 1000)
  } catch (error) {
    const { code, content } = error as ConnectionFailure
    console.log(`Failed to connect GoEasy, code:${code},error:${content}`)
  }
}
