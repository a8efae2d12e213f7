/** The person at a phone. */
export interface Person {
  id: string
  name: string
  avatar: string
}

export interface CallUser extends Person {
  micMuted: boolean
  cameraMuted: boolean
}

export interface Call {
  /** 0 sound alone, 1 pictures as well. */
  mediaType: 0 | 1
  caller: CallUser
  callees: CallUser[]
  speakerOn: boolean
  /** How long it has been running, by the clock. */
  seconds: () => number
}

export type QuitReason =
  'RING_TIMEOUT' | 'GOEASY_DISCONNECTED' | 'HANDLED_ON_ANOTHER_DEVICE' | 'CANCELLED' | 'REJECTED' | 'HUNG_UP'

/** Who has left the call, and why. */
export interface Quit {
  user: CallUser
  reason: QuitReason
}

/** Why a connection failed. */
export interface ConnectionFailure {
  code: number
  content: string
}

/**
 * What the application knows of a messaging and calling service. `relay.ts` is the one of the local back end; a provider's
 * own takes its place as another object with these members, named in `index.ts`.
 */
export interface Messaging {
  /** The person at this phone, while connected. */
  readonly user: Person | undefined
  /** Resolves once connected. A connection that is lost later is taken up again by itself. */
  connect(person: Person): Promise<void>
  disconnect(): void

  /** What an incoming call does: once for each call, and not during another one. */
  onRing(handler: () => void): void
  /** Tells once for each call that it is over; the returned function stops listening. */
  onQuit(handler: (quit: Quit) => void): () => void

  /** The call that rings or runs; its fields change as the service has carried out what was asked for. */
  currentCall(): Call | undefined
  /** Rejects with the text that the user should read; the call goes on ringing then. */
  accept(): Promise<void>
  /** Refuses a ringing call, or hangs up. Microphone and camera are off at once; `onQuit` follows in any case. */
  end(): void

  setMicMuted(muted: boolean): Promise<void>
  setCameraMuted(muted: boolean): Promise<void>
  setSpeakerOn(on: boolean): Promise<void>
  /** Between the front and the back camera. */
  switchCamera(): Promise<void>
  /** Shows the pictures of one of the call's users, also those to come. */
  showCamera(userId: string, element: HTMLVideoElement): void
}
