import { onScopeDispose, ref } from 'vue'

/** Seconds that are left of a while, by the clock: a page in the background keeps no time. */
export function useCountdown(length: number) {
  const left = ref(0)
  let end = 0
  const tick = () => (left.value = Math.max(0, Math.ceil((end - Date.now()) / 1000)))
  const timer = setInterval(tick, 250)
  onScopeDispose(() => clearInterval(timer))
  return {
    left,
    start() {
      end = Date.now() + length * 1000
      tick()
    },
  }
}
