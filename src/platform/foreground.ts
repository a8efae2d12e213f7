import { holdTaps } from './taps'

/**
 * Whether the application is in front. `onForeground` and `onBackground` tell every change.
 *
 * A camera, file chooser or dialer that the application opened itself also covers it for a while. Screens must not
 * take that for leaving and coming back (some load again on show and would lose input), so such a visit is marked
 * with `duringVisit` and `isVisiting` tells the page stack.
 */
type Listener = () => void

const front = new Set<Listener>()
const behind = new Set<Listener>()
let visits = 0

function listen(set: Set<Listener>, listener: Listener) {
  set.add(listener)
  return () => void set.delete(listener)
}

export const onForeground = (listener: Listener) => listen(front, listener)
export const onBackground = (listener: Listener) => listen(behind, listener)
export const isInFront = () => document.visibilityState === 'visible'
export const isVisiting = () => visits > 0

export async function duringVisit<T>(visit: () => Promise<T>): Promise<T> {
  visits++
  holdTaps()
  try {
    return await visit()
  } finally {
    // the answer can arrive just before the phone tells that the application is in front again
    setTimeout(() => visits--, 500)
  }
}

document.addEventListener('visibilitychange', () => {
  const listeners = isInFront() ? front : behind
  listeners.forEach((listener) => listener())
})
