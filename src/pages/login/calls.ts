import { whenIdle } from '@/platform/device'

type Calls = typeof import('@/flows/startMessaging')
let code: Promise<Calls> | undefined

/** The form comes first: the code for calls arrives while the user types. */
const calls = () =>
  (code ??= new Promise<void>(whenIdle).then(() => import('@/flows/startMessaging'))).catch((error) => {
    code = undefined // the next login tries again
    throw error
  })

export const startMessaging = () =>
  calls()
    .then((loaded) => loaded.startMessaging())
    .catch(console.warn)

export const stopMessaging = () =>
  calls()
    .then((loaded) => loaded.stopMessaging())
    .catch(console.warn)
