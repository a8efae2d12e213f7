import { config } from '@/config'
import { messaging, type ConnectionFailure } from '@/platform/messaging'
import { open } from '@/platform/pages'
import { $storage } from '@/platform/storage'

const TENANT_WITH_CALLS = 4

/** Connects the users who can be called; a failure leaves the session without calls. */
export async function startMessaging() {
  if ($storage.get('tenantId') !== TENANT_WITH_CALLS && !config.baseUrl.includes('uat')) return
  const user = { id: String($storage.get('uid')), name: $storage.get('nickName') ?? '' }
  messaging.user = user
  messaging.onRing(() => void open('/pages/callRtc/rtc/private/ring'))
  try {
    console.log('GoEasy is connecting')
    await messaging.connect(user)
    console.log('GoEasy connect successfully.')
  } catch (error) {
    const { code, content } = error as ConnectionFailure
    console.log(`Failed to connect GoEasy, code:${code},error:${content}`)
  }
}
