import { reactive } from 'vue'
import { createLine } from './line'
import { createMedia, type Media } from './media'
import { createPeer, type Peer, type Signal } from './peer'
import type { Call, CallUser, Messaging, Person, Quit, QuitReason } from './service'

/** A call as the service tells it. */
interface CallState extends Pick<Call, 'mediaType' | 'caller' | 'callees'> {
  id: string
  state: 'ringing' | 'running'
}

/** What belongs to the call that rings or runs. */
interface Current {
  id: string
  shown: Call
  media: Media
  peer?: Peer
  began?: number
  /** What this phone does, whatever the service has heard of it. */
  muted: Pick<CallUser, 'micMuted' | 'cameraMuted'>
  /** Tells that the service has put the call through to this phone. */
  through: () => void
  isThrough: Promise<void>
}

const SILENCE = 2000
const NO_LINE = '网络异常，请检查网络连接'

let person: Person | undefined
let current: Current | undefined
let ring = () => {}
const quitters = new Set<(quit: Quit) => void>()

/** Calls that are over here. The service may not know it yet, or hear of it only once the line is back. */
const over = new Set<string>()

const line = createLine(
  {
    ring: (state: CallState) => {
      if (over.has(state.id)) return hangUp(state)
      if (current) return
      begin(state)
      ring()
    },
    call: (state: CallState) => {
      if (over.has(state.id)) return hangUp(state)
      if (state.id !== current?.id) return
      const { muted, shown, through } = current
      Object.assign(shown, { caller: state.caller, callees: state.callees })
      const own = self(current)
      const isKnown = own.micMuted === muted.micMuted && own.cameraMuted === muted.cameraMuted
      Object.assign(own, muted)
      if (!isKnown) tellMuted(current)
      if (state.state === 'running') through()
    },
    signal: ({ callId, data }: { callId: string; data: Signal }) =>
      callId === current?.id && wayOf(current).hear(data),
    quit: ({ callId, userId, reason }: { callId: string; userId: string; reason: QuitReason }) =>
      callId === current?.id && finish(userId, reason),
  },
  () => finish(person?.id, 'GOEASY_DISCONNECTED'),
)

const users = ({ caller, callees }: Call) => [caller, ...callees]
const self = ({ shown }: Current) => users(shown).find(({ id }) => id === person?.id)!

function begin({ id, mediaType, caller, callees }: CallState) {
  let through = () => {}
  const isThrough = new Promise<void>((resolve) => (through = resolve))
  const { micMuted, cameraMuted } = [caller, ...callees].find((user) => user.id === person?.id)!
  const call: Current = {
    id,
    media: createMedia(),
    muted: { micMuted, cameraMuted },
    through,
    isThrough,
    shown: reactive({
      mediaType,
      caller,
      callees,
      speakerOn: true,
      seconds: () => Math.floor((Date.now() - (call.began ?? Date.now())) / 1000),
    }),
  }
  current = call
}

/** The first sign of the other side can come before the answer that puts the call through. */
function wayOf(call: Current): Peer {
  const friend = users(call.shown).find(({ id }) => id !== person?.id)
  let told = Promise.resolve()
  /** One after another: the other side can use nothing that comes before the description. */
  const tell = (data: Signal) =>
    void (told = told.then(() => line.insist('signal', { callId: call.id, data }, () => call === current)))
  return (call.peer ??= createPeer(call.media, tell, () => {
    if (call !== current) return
    finish(friend?.id, 'GOEASY_DISCONNECTED')
  }))
}

/** Whatever ends the call first counts; what comes after it is about a call that is over. */
function finish(userId: string | undefined, reason: QuitReason) {
  const call = current
  if (!call) return
  current = undefined
  call.media.stop()
  call.peer?.close()
  hangUp(call)
  const user = users(call.shown).find(({ id }) => id === userId) ?? call.shown.caller
  quitters.forEach((tell) => tell({ user, reason }))
}

/** Tells the service that a call is over here. */
function hangUp({ id }: Pick<Current, 'id'>) {
  over.add(id)
  void line.insist('end', { callId: id }, () => over.has(id)).then(() => over.delete(id))
}

function tellMuted(call: Current) {
  const { id, muted } = call
  void line.insist('mute', { callId: id, ...muted }, () => call === current && muted === call.muted)
}

/** Changes how this side shows, here and at the other phone. */
function mute(call: Current, muted: Partial<Current['muted']>) {
  call.muted = { ...call.muted, ...muted }
  Object.assign(self(call), muted)
  tellMuted(call)
}

async function accept() {
  const call = current
  if (!call) return
  const { media, shown, id } = call
  await media.openMicrophone().catch(() => Promise.reject('请允许使用麦克风'))
  const sees =
    Boolean(shown.mediaType) &&
    (await media.openCamera().then(
      () => true,
      () => false,
    ))
  if (call !== current) return
  const hasCall = line.send<boolean>('accept', { callId: id }).then(
    (taken) => taken || Promise.reject(''), // the service tells in a moment how the call has ended
    () =>
      Promise.race([call.isThrough, new Promise((_, reject) => setTimeout(() => reject(NO_LINE), SILENCE))]),
  )
  await hasCall.catch((reason) => {
    media.closeMicrophone() // it only rings
    throw reason
  })
  call.began ??= Date.now()
  if (shown.mediaType && !sees) mute(call, { cameraMuted: true })
}

/** The service of the local back end: the browsers carry sound and pictures, it only brings them together. */
export const relay: Messaging = {
  get user() {
    return person
  },
  connect(user) {
    relay.disconnect()
    person = user
    return line.open(user)
  },
  disconnect() {
    finish(person?.id, current?.began ? 'HUNG_UP' : 'REJECTED')
    line.close()
    person = undefined
  },

  onRing: (handler) => void (ring = handler),
  onQuit(handler) {
    quitters.add(handler)
    return () => void quitters.delete(handler)
  },

  currentCall: () => current?.shown,
  accept,
  end() {
    const call = current
    if (!call) return
    call.media.stop()
    hangUp(call)
    const reason = call.began ? 'HUNG_UP' : 'REJECTED'
    setTimeout(() => call === current && finish(person?.id, reason), SILENCE)
  },

  async setMicMuted(muted) {
    const track = current?.media.microphone()
    if (!current || !track) return
    track.enabled = !muted
    mute(current, { micMuted: muted })
  },
  async setCameraMuted(muted) {
    const call = current
    if (!call) return
    if (muted) call.media.closeCamera()
    else await call.media.openCamera()
    if (call !== current) return
    await call.peer?.sendMedia()
    mute(call, { cameraMuted: muted })
  },
  async setSpeakerOn(on) {
    if (!current?.peer) return
    current.peer.speaker.muted = !on
    current.shown.speakerOn = on
  },
  async switchCamera() {
    const call = current
    await call?.media.turnAround()
    await call?.peer?.sendMedia()
  },
  showCamera(userId, element) {
    if (!current) return
    const isOwn = userId === person?.id
    element.srcObject = isOwn ? current.media.pictures : wayOf(current).friend
    if (isOwn && !self(current).cameraMuted) current.media.openCamera().catch(() => {}) // the call goes on without pictures
  },
}
