import { config } from '@/config'
import { writeQuery } from './query'

/**
 * The messaging service: one connection for the whole application, over which calls come in. The call screens read
 * who is calling from `currentCall` and who is being called from `user`.
 */
export interface Person {
  id: string
  name: string
}

export interface IncomingCall {
  id: string
  /** The caller's user id. */
  from: string
  /** The caller's name. */
  name: string
}

export type ConnectionStatus = 'disconnected' | 'connecting' | 'connected'

/** Why a connection failed. */
export interface ConnectionFailure {
  code: number
  content: string
}

let line: EventSource | undefined
let status: ConnectionStatus = 'disconnected'
let call: IncomingCall | undefined
let ring = () => {}

function listen(source: EventSource) {
  source.addEventListener('ring', (event) => {
    call = JSON.parse((event as MessageEvent<string>).data) as IncomingCall
    ring()
  })
}

export const messaging = {
  /** The person at this phone, for the call screens. */
  user: undefined as Person | undefined,

  status: () => status,
  currentCall: () => call,

  /** What an incoming call does; one handler for the application, a later one takes its place. */
  onRing: (handler: () => void) => void (ring = handler),

  /** Resolves once connected. A connection that is lost later is taken up again by itself. */
  connect({ id, name }: Person): Promise<void> {
    messaging.disconnect()
    const address = `${config.messagingHost}/connect?${writeQuery({ key: config.messagingKey, id, name })}`
    const source = (line = new EventSource(address))
    status = 'connecting'
    listen(source)
    return new Promise((resolve, reject) => {
      source.addEventListener('open', () => {
        status = 'connected'
        resolve()
      })
      source.addEventListener('error', () => {
        const lost = status === 'connected' && source.readyState === EventSource.CONNECTING
        if (lost || source !== line) return
        messaging.disconnect()
        reject({ code: 503, content: 'the service cannot be reached' } satisfies ConnectionFailure)
      })
    })
  },

  disconnect() {
    line?.close()
    line = undefined
    status = 'disconnected'
  },
}
