import { isInFront, onForeground } from './foreground'

/**
 * Keeps the display on until the returned function is called. The phone takes that back whenever the application is not in
 * front, so it is asked for again on each return.
 */
export function keepDisplayOn(): () => void {
  let lock: Promise<WakeLockSentinel | undefined> | undefined
  const ask = () => {
    // older phones have none, and a low battery refuses it: the display then goes dark as usual
    if (isInFront()) lock = navigator.wakeLock?.request('screen').catch(() => undefined)
  }
  ask()
  const stop = onForeground(ask)
  return () => {
    stop()
    void lock?.then((held) => held?.release())
  }
}
