import { beforeEach, expect, test, vi } from 'vitest'

/** The service's side of the line, as far as the phone sees it. */
const service = vi.hoisted(() => ({ lines: [] as EventTarget[], asked: [] as string[], isDown: false }))

vi.stubGlobal(
  'EventSource',
  class extends EventTarget {
    static CLOSED = 2
    readyState = 1
    constructor() {
      super()
      service.lines.push(this)
    }
    close() {}
  },
)
vi.stubGlobal('fetch', async (url: string) => {
  service.asked.push(/messaging\/(\w+)/.exec(url)![1]!)
  if (service.isDown) throw new TypeError('no line')
  return Response.json({ answer: true })
})
const tell = (event: string, data?: object) =>
  service.lines.at(-1)!.dispatchEvent(new MessageEvent(event, { data: JSON.stringify(data) }))

const user = { micMuted: false, cameraMuted: true, avatar: '' }
const CALL = {
  id: 'c1',
  mediaType: 0,
  state: 'ringing',
  caller: { ...user, id: '1', name: '值班室' },
  callees: [{ ...user, id: '2', name: '董晴' }],
}

beforeEach(() => {
  vi.useFakeTimers()
  Object.assign(service, { lines: [], asked: [], isDown: false })
})

test('a call that was refused without a line does not ring again, and the service hears of it later', async () => {
  vi.stubGlobal(
    'MediaStream',
    class extends EventTarget {
      getTracks = () => []
      getAudioTracks = () => []
    },
  )
  const { relay } = await import('@/platform/messaging/relay')
  const [ring, quit] = [vi.fn(), vi.fn()]
  relay.onRing(ring)
  relay.onQuit(quit)
  void relay.connect({ id: '2', name: '董晴', avatar: '' })
  tell('open')
  tell('ring', CALL)
  service.isDown = true
  relay.end()
  await vi.advanceTimersByTimeAsync(2000)
  expect(quit).toHaveBeenCalledOnce()

  tell('ring', CALL) // the events' connection has outlived the gap
  service.isDown = false
  service.asked = []
  await vi.advanceTimersByTimeAsync(4000)
  expect(ring).toHaveBeenCalledOnce()
  expect(service.asked).toContain('end')
  expect(relay.currentCall()).toBeUndefined()
})
