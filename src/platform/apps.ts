import { duringVisit, onBackground, onForeground } from './foreground'

/** How long an application may take to come to the front before it counts as missing. */
const LIMIT = 2500

/** Resolves with true when the event comes within the time, else false. */
function heard(listen: (listener: () => void) => () => void, ms?: number): Promise<boolean> {
  return new Promise((resolve) => {
    const end = (came: boolean) => {
      clearTimeout(timer)
      stop()
      resolve(came)
    }
    const stop = listen(() => end(true))
    const timer = ms === undefined ? undefined : setTimeout(() => end(false), ms)
  })
}

function follow(address: string) {
  const link = document.createElement('a')
  link.href = address
  link.click()
}

/**
 * Opens another application by the address of its own scheme ("qqmap://…"). False when none has taken it: browsers do
 * not tell, but an application that opens covers this one.
 */
export function openApp(address: string): Promise<boolean> {
  const covered = heard(onBackground, LIMIT)
  follow(address)
  return covered
}

/** Records write numbers with blanks, names and remarks; some characters would be commands to the phone. */
const dialled = (phoneNumber: string) => phoneNumber.replace(/[^\d+-]/g, '')

/** Asks the phone's dialer to call. The call is no leaving of the page: it finds its input as it was. */
export function dial(phoneNumber: string): Promise<void> {
  return duringVisit(async () => {
    const covered = heard(onBackground, LIMIT)
    follow(`tel:${dialled(phoneNumber)}`)
    if (await covered) await heard(onForeground)
  })
}
