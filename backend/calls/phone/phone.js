// The other phone: calls a connected application, and sends it a moving picture and a tone, or what this machine sees.
const $ = (id) => document.getElementById(id)
const key = document.querySelector('meta[name=messaging-key]').content
const avatar =
  'data:image/svg+xml,' +
  encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8"><path fill="#1b7f4b" d="M0 0h8v8H0z"/><circle cx="4" cy="3" r="1.5" fill="#fff"/><path fill="#fff" d="M1 8a3 3 0 0 1 6 0z"/></svg>',
  )
const me = { id: `phone-${crypto.randomUUID().slice(0, 4)}`, name: '值班室', avatar }
/**
 * Made once per page load. The event stream reconnects with the same id, which lets the exchange
 * know the line again and send what it missed; a reload counts as a new application.
 */
const client = crypto.randomUUID()
const reasons = {
  RING_TIMEOUT: '无人接听',
  GOEASY_DISCONNECTED: '网络异常',
  CANCELLED: '已取消',
  REJECTED: '对方已拒绝',
  HUNG_UP: '已挂断',
}

let call
let peer
let media
/**
 * The promise of the media, kept apart from `media` because the other side may accept before the
 * camera and microphone are open.
 */
let ready

/**
 * Before there is a call, `callId` is undefined and JSON leaves it out.
 */
async function send(what, body = {}) {
  const response = await fetch(`/messaging/${what}?key=${key}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ client, callId: call?.id, ...body }),
  })
  return (await response.json()).answer
}

/** A clock on a ground that changes its colour, and a tone. */
function drawnMedia() {
  const canvas = Object.assign(document.createElement('canvas'), { width: 360, height: 480 })
  const pen = canvas.getContext('2d')
  const draw = () => {
    pen.fillStyle = `hsl(${(Date.now() / 20) % 360} 50% 35%)`
    pen.fillRect(0, 0, 360, 480)
    pen.fillStyle = '#fff'
    pen.font = '48px sans-serif'
    pen.fillText(new Date().toLocaleTimeString(), 60, 240)
  }
  // 66 milliseconds make about 15 pictures a second, the rate at which the canvas is captured
  // below.
  const timer = setInterval(draw, 66)
  const sound = new AudioContext()
  const tone = new OscillatorNode(sound, { frequency: 330 })
  const output = sound.createMediaStreamDestination()
  // The tone goes into the stream alone, not to this machine's speakers.
  tone.connect(new GainNode(sound, { gain: 0.2 })).connect(output)
  tone.start()
  const stream = new MediaStream([...canvas.captureStream(15).getTracks(), ...output.stream.getTracks()])
  // Both go on by themselves until stopped, so the end of a call has to stop the clock and close
  // the sound.
  return { stream, stop: () => (clearInterval(timer), sound.close()) }
}

async function ownMedia() {
  // Reads `call`, so `dial` must set it before asking for the media.
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true, video: Boolean(call.mediaType) })
  return { stream, stop: () => stream.getTracks().forEach((track) => track.stop()) }
}

// one after another, in both directions: a candidate can only follow its description
let telling = Promise.resolve()
/**
 * The `catch` leaves the chain fulfilled: one signal that fails is logged and the next ones are
 * still sent.
 */
const tell = (data) => (telling = telling.then(() => send('signal', { data })).catch(console.error))
let hearing = Promise.resolve()

/**
 * This side makes the offer once the call is accepted. `dial` waits for the same promise earlier,
 * so `media` is set when this goes on. The handlers are in place before the local description is
 * set, since that starts the search for candidates.
 */
async function begin() {
  await ready
  // Drawn media have a picture track even in a sound call; it is left out there.
  const tracks = media.stream.getTracks().filter(({ kind }) => kind === 'audio' || call.mediaType)
  peer = new RTCPeerConnection()
  tracks.forEach((track) => peer.addTrack(track, media.stream))
  const friend = ($('friend').srcObject = new MediaStream())
  peer.ontrack = ({ track }) => friend.addTrack(track)
  peer.onicecandidate = ({ candidate }) => candidate && tell({ candidate })
  await peer.setLocalDescription()
  tell({ description: peer.localDescription })
}

/**
 * Without a call the old text stays, so the reason that `over` wrote can still be read. This phone
 * is the one that dials, so its own switches are those of the caller.
 */
function show() {
  $('state').textContent = !call ? $('state').textContent : call.state === 'running' ? '通话中' : '正在呼叫…'
  for (const id of ['end', 'mic', 'camera']) $(id).disabled = !call
  if (!call) return
  $('mic').textContent = `麦克风 ${call.caller.micMuted ? '关' : '开'}`
  $('camera').textContent = `摄像头 ${call.caller.cameraMuted ? '关' : '开'}`
}

function over(reason) {
  $('state').textContent = reasons[reason] ?? reason
  peer?.close()
  media?.stop()
  call = peer = media = undefined
  $('friend').srcObject = null
  show()
}

async function dial(to, mediaType) {
  if (call) return
  // The field holds seconds and the exchange counts milliseconds: 30 becomes 30000.
  const answer = await send('call', { to, mediaType, ringsFor: Number($('rings').value) * 1000 })
  // A text is a refusal to show; otherwise the answer is the call.
  if (typeof answer === 'string') return void ($('state').textContent = answer)
  call = answer
  show()
  ready = $('real').checked ? ownMedia() : Promise.resolve(drawnMedia())
  media = await ready
}

async function listPeople() {
  const people = await (await fetch(`/messaging/people?key=${key}`)).json()
  const others = people.filter(({ id }) => id !== me.id)
  const text = JSON.stringify(others)
  // The list is asked for every second. Rows are rebuilt when the text differs, so an unchanged
  // list keeps its buttons.
  if ($('people').dataset.text === text) return
  $('people').dataset.text = text
  $('people').replaceChildren(
    ...others.map(({ id, name }) => {
      const row = document.createElement('li')
      row.append(Object.assign(document.createElement('b'), { textContent: name }))
      for (const [label, mediaType] of [
        ['语音', 0],
        ['视频', 1],
      ]) {
        const button = Object.assign(document.createElement('button'), { textContent: label })
        button.onclick = () => dial(id, mediaType)
        row.append(button)
      }
      return row
    }),
  )
  if (!others.length) $('people').textContent = '没有人在线：请用 13800000016 或 17 登录应用'
}

const line = new EventSource(`/messaging/connect?${new URLSearchParams({ key, client, ...me })}`)
const on = (event, act) => line.addEventListener(event, ({ data }) => act(JSON.parse(data)))
on('call', (now) => {
  // A `call` event also comes after a mute or a reconnect. The change from ringing to running is
  // what starts the connection, so it is not built twice.
  const begins = call?.state === 'ringing' && now.state === 'running'
  call = now
  show()
  if (begins) begin()
})
on('signal', ({ data }) => {
  const take = async () => {
    if (data.description) await peer?.setRemoteDescription(data.description)
    if (data.candidate) await peer?.addIceCandidate(data.candidate)
  }
  hearing = hearing.then(take).catch(console.error)
})
// A late message about another call must not close the present one.
on('quit', ({ callId, reason }) => callId === call?.id && over(reason))

$('me').textContent = me.name
$('end').onclick = () => send('end')
/**
 * Turns round the state that the exchange last reported. The tracks change at once, while the
 * button's text waits for the `call` event that answers the command.
 */
const toggle = (name, kind) => () => {
  const muted = !call.caller[name]
  media.stream.getTracks().forEach((track) => track.kind === kind && (track.enabled = !muted))
  send('mute', { [name]: muted })
}
$('mic').onclick = toggle('micMuted', 'audio')
$('camera').onclick = toggle('cameraMuted', 'video')
listPeople()
setInterval(listPeople, 1000)
