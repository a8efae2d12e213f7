import { computed, onBeforeUnmount, ref, watch } from 'vue'

/** Less than a screen's height: what stands below is out of sight when the rest comes. */
const SCREEN = 700

/** The groups of a column that are drawn: the first screenful at once, the others one with each frame. */
export function useDrawnInTurn<Group>(groups: () => Group[], groupHeight: number) {
  const atOnce = Math.ceil(SCREEN / groupHeight)
  const count = ref(atOnce)
  let frame = 0

  function more() {
    count.value++
    frame = count.value < groups().length ? requestAnimationFrame(more) : 0
  }
  watch(
    () => groups().length,
    (length) => {
      count.value = Math.max(atOnce, Math.min(count.value, length))
      if (count.value < length) frame ||= requestAnimationFrame(more)
    },
    { immediate: true },
  )
  onBeforeUnmount(() => cancelAnimationFrame(frame))

  return {
    drawn: computed(() => groups().slice(0, count.value)),
    complete: computed(() => count.value >= groups().length),
  }
}
