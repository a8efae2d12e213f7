import { onForeground } from './foreground'

/** Keeps the screen on until the returned function is called; phones that cannot do it go dark as usual. */
export function keepAwake(): () => void {
  let lock: WakeLockSentinel | undefined
  let wanted = true
  const ask = async () => {
    lock = await navigator.wakeLock?.request('screen').catch(() => undefined)
    if (!wanted) void lock?.release()
  }
  void ask()
  const stop = onForeground(() => void ask()) // it ends when the application goes to the background
  return () => {
    wanted = false
    stop()
    void lock?.release()
  }
}
