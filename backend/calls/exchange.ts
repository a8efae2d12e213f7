/*
 * Keeps the calls between connected applications and takes each from ringing to running to its
 * end. The map of calls is the shared state, and the lines carry the events out to the
 * applications. A person counts as busy while a call in the map has them on either side, so
 * whatever ends a call has to go through the inner `end`, which removes it and tells those
 * concerned.
 */
import { createLines, type Line, type Person } from './lines.ts'

interface Side extends Person {
  micMuted: boolean
  cameraMuted: boolean
  /** The application that carries the call; the called side has none while it rings. */
  client?: string
}

interface Call {
  id: string
  /** 0 sound, 1 pictures as well */
  mediaType: 0 | 1
  state: 'ringing' | 'running'
  caller: Side
  callee: Side
  timer: NodeJS.Timeout
}

export type Reason =
  'RING_TIMEOUT' | 'GOEASY_DISCONNECTED' | 'HANDLED_ON_ANOTHER_DEVICE' | 'CANCELLED' | 'REJECTED' | 'HUNG_UP'

const RINGS = 30_000

/** Puts calls through between two applications: who rings, who has it, and how it ended. */
export function createExchange() {
  const calls = new Map<string, Call>()
  const lines = createLines({
    // Looks for the call by application, not by person. While a call rings, the called side has no
    // application yet, so losing one of theirs ends nothing here and the ring timer stays in
    // charge.
    gone({ client }) {
      const call = [...calls.values()].find((one) => sideOf(one, client))
      if (call) end(call, sideOf(call, client)!, 'GOEASY_DISCONNECTED')
    },
  })

  const sides = ({ caller, callee }: Call) => [caller, callee]
  const sideOf = (call: Call, client: string) => sides(call).find((side) => side.client === client)
  const isBusy = (id: string) =>
    [...calls.values()].some((call) => sides(call).some((side) => side.id === id))
  const shown = ({ id, mediaType, state, caller, callee }: Call) => ({
    id,
    mediaType,
    state,
    caller,
    callees: [callee],
  })
  const tellBoth = (call: Call) =>
    sides(call).forEach(({ client }) => lines.tell(client, 'call', shown(call)))

  // The `userId` sent along is the side that caused the end, for example the called person after a
  // timeout and the caller after a cancelled call.
  function end(call: Call, { id: userId }: Side, reason: Reason) {
    clearTimeout(call.timer)
    calls.delete(call.id)
    const quit = { callId: call.id, userId, reason }
    // Until somebody has taken the call, all the called person's applications are ringing and must
    // be told to stop. Once it is taken, the two that carry it are enough. `tell` passes over an
    // undefined client.
    const rung = call.callee.client ? [] : lines.of(call.callee.id).map(({ client }) => client)
    for (const client of [call.caller.client, call.callee.client, ...rung]) lines.tell(client, 'quit', quit)
  }

  /** The others of the called side's applications stop ringing. */
  function take(call: Call, client: string) {
    call.callee.client = client
    for (const other of lines.of(call.callee.id)) {
      if (other.client === client) continue
      const reason: Reason = 'HANDLED_ON_ANOTHER_DEVICE'
      lines.tell(other.client, 'quit', { callId: call.id, userId: call.callee.id, reason })
    }
  }

  return {
    connect: (client: string, person: Person, send: (event: string, data: object) => void) => {
      lines.open(client, person, send)
      // An application that connects while its person is being called rings at once. One that
      // comes back with the same client id is sent the call it carries, so that it can catch up.
      const ringing = [...calls.values()].find(({ callee }) => callee.id === person.id && !callee.client)
      if (ringing) send('ring', shown(ringing))
      const running = [...calls.values()].find((call) => sideOf(call, client))
      if (running) send('call', shown(running))
      return () => lines.close(client, send)
    },

    /** Who can be called: every person once. */
    people: () => [
      ...new Map(
        lines.all().flatMap((line) => (line.isOpen ? [[line.person.id, line.person]] : [])),
      ).values(),
    ],

    /** A text tells why nobody can be called. */
    call(client: string, to: string, mediaType: 0 | 1, ringsFor = RINGS) {
      const from = lines.get(client)
      const called = lines.of(to).find(({ isOpen }: Line) => isOpen)
      if (!from || !called) return '对方不在线'
      if (isBusy(to) || isBusy(from.person.id)) return '对方正在通话中'
      // A sound call, `mediaType` 0, starts with the camera marked as off on both sides.
      const side = (line: Line): Side => ({ ...line.person, micMuted: false, cameraMuted: mediaType === 0 })
      const id = crypto.randomUUID()
      const call: Call = {
        id,
        mediaType,
        state: 'ringing',
        caller: { ...side(from), client },
        callee: side(called),
        timer: setTimeout(() => end(call, call.callee, 'RING_TIMEOUT'), ringsFor),
      }
      // A call that is still ringing does not keep the process from exiting.
      call.timer.unref()
      calls.set(id, call)
      // Lines that are down for the moment are told too: they keep the ring and deliver it if they
      // come back in time.
      for (const line of lines.of(to)) lines.tell(line.client, 'ring', shown(call))
      return shown(call)
    },

    /** True for the application that has the call, however often it asks. */
    accept(client: string, callId: string): boolean {
      const call = calls.get(callId)
      if (call?.state === 'running') return call.callee.client === client
      if (!call || lines.get(client)?.person.id !== call.callee.id) return false
      clearTimeout(call.timer)
      take(call, client)
      call.state = 'running'
      tellBoth(call)
      return true
    },

    // The state and the sender decide the reason: either side hangs up a running call; while it
    // rings, the caller cancels and an application of the called person rejects. A request from
    // anybody else changes nothing.
    end(client: string, callId: string) {
      const call = calls.get(callId)
      if (!call) return
      const isCaller = call.caller.client === client
      if (call.state === 'running') {
        const side = sideOf(call, client)
        if (side) end(call, side, 'HUNG_UP')
      } else if (isCaller) end(call, call.caller, 'CANCELLED')
      else if (lines.get(client)?.person.id === call.callee.id) {
        // Taking the call first sets the called side's application, so `end` no longer tells the
        // other ones. They get one `quit`, saying that it was handled elsewhere, and no second
        // one.
        take(call, client)
        end(call, call.callee, 'REJECTED')
      }
    },

    /** What the two browsers tell each other to find a way for sound and pictures. */
    signal(client: string, callId: string, data: object) {
      const call = calls.get(callId)
      // The sender must be a side of the call. While it rings, the called side has no client, so a
      // signal from the caller goes nowhere.
      const other = call && sideOf(call, client) && sides(call).find((side) => side.client !== client)
      lines.tell(other?.client, 'signal', { callId, data })
    },

    mute(client: string, callId: string, muted: Partial<Pick<Side, 'micMuted' | 'cameraMuted'>>) {
      const call = calls.get(callId)
      const side = call && sideOf(call, client)
      if (!side) return
      // A flag left out of the command keeps its value; a `false` does count, because `??` passes
      // over null and undefined alone.
      side.micMuted = muted.micMuted ?? side.micMuted
      side.cameraMuted = muted.cameraMuted ?? side.cameraMuted
      tellBoth(call)
    },
  }
}
