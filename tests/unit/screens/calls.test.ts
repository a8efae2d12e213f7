/** The call screens over another messaging service than the one of the local back end. */
import { createApp, nextTick, reactive } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import type { Call, CallUser, Messaging, Quit } from '@/platform/messaging'
import Navbar from '@/components/Navbar.vue'
import App from '@/App.vue'
import { above, open } from '@/platform/pages'
import { installStack } from '@/platform/pages/stack'

const user = (id: string, name: string): CallUser => ({
  id,
  name,
  avatar: '',
  micMuted: false,
  cameraMuted: false,
})
const CALLER = user('1', '值班室')
const SELF = user('2', '董晴')

const service = vi.hoisted(() => ({ quit: (_: Quit) => {}, call: undefined as Call | undefined }))
vi.mock('@/platform/messaging', () => ({
  messaging: {
    user: { id: '2', name: '董晴', avatar: '' },
    connect: async () => {},
    disconnect: () => {},
    onRing: () => {},
    onQuit: (handler) => ((service.quit = handler), () => {}),
    currentCall: () => service.call,
    accept: async () => {},
    end: () => service.quit({ user: SELF, reason: 'REJECTED' }),
    setMicMuted: async (muted) => void (service.call!.callees[0]!.micMuted = muted),
    setCameraMuted: async () => {},
    setSpeakerOn: async () => {},
    switchCamera: async () => {},
    showCamera: () => {},
  } satisfies Messaging,
}))

const screens = {
  '/pages/callRtc/rtc/private/ring': () => import('@/pages/callRtc/rtc/private/ring.vue'),
  '/pages/callRtc/rtc/private/call': () => import('@/pages/callRtc/rtc/private/call.vue'),
}
type Screen = keyof typeof screens
installStack(
  (path) => screens[path as Screen],
  () => {},
)

let app: ReturnType<typeof createApp> | undefined
beforeEach(() => {
  app?.unmount()
  document.body.innerHTML = '<div id="app"></div>'
  app = createApp(App).component('Navbar', Navbar)
  app.mount('#app')
  service.call = reactive({
    mediaType: 0 as const,
    caller: CALLER,
    callees: [SELF],
    speakerOn: true,
    seconds: () => 6000,
  })
})

const text = () => document.body.textContent
const tap = (label: string) =>
  [...document.querySelectorAll('button')].find(({ textContent }) => textContent.includes(label))!.click()

test.each<[Screen, CallUser, Quit['reason'], string]>([
  ['/pages/callRtc/rtc/private/ring', SELF, 'RING_TIMEOUT', '超时未接听'],
  ['/pages/callRtc/rtc/private/ring', CALLER, 'CANCELLED', '值班室已取消'],
  ['/pages/callRtc/rtc/private/ring', SELF, 'HANDLED_ON_ANOTHER_DEVICE', '其他设备已处理'],
  ['/pages/callRtc/rtc/private/ring', SELF, 'GOEASY_DISCONNECTED', '网络异常'],
  ['/pages/callRtc/rtc/private/call', CALLER, 'GOEASY_DISCONNECTED', '值班室网络异常'],
  ['/pages/callRtc/rtc/private/call', CALLER, 'HUNG_UP', '值班室已挂断'],
  ['/pages/callRtc/rtc/private/call', SELF, 'HUNG_UP', '已挂断'],
])('%s closes when %o has left by %s', async (screen, who, reason, notice) => {
  await open(screen)
  await nextTick()
  expect(text()).toContain('值班室')
  service.quit({ user: who, reason })
  await nextTick()
  expect(document.querySelector('[role=alert]')!.textContent).toBe(notice)
  expect(above.value).toBeUndefined()
})

test('an accepted call shows its length, and a label turns once the service has carried it out', async () => {
  await open('/pages/callRtc/rtc/private/ring')
  await nextTick()
  tap('接听')
  await vi.waitFor(() => expect(text()).toContain('100:00'))
  tap('麦克风已开')
  await nextTick()
  expect(text()).toContain('麦克风已关')
})

test('without a call no screen stays', async () => {
  service.call = undefined
  await open('/pages/callRtc/rtc/private/call')
  await nextTick()
  expect(above.value).toBeUndefined()
})
