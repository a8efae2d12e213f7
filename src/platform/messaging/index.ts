import { relay } from './relay'
import type { Messaging } from './service'

export type { Call, CallUser, ConnectionFailure, Messaging, Person, Quit, QuitReason } from './service'

/** The messaging service: one connection for the whole application, over which calls come in. */
export const messaging: Messaging = relay
