import { computed, nextTick, onBeforeUnmount, onMounted, ref, watch, type Ref } from 'vue'
import { usePageFrame } from '@/flows/usePageFrame'

/** Rows drawn beyond both edges of the screen, so that a flick finds some there. */
const SPARE = 4
/** So many are drawn even where the table is still far below. */
const LEAST = 16

/**
 * Which rows of a long table are drawn: those near the screen. All rows have one height. A row keeps its element while
 * the table scrolls when its key is its number modulo `most`.
 */
export function useRowWindow(table: Ref<HTMLElement | null>, rows: () => readonly unknown[], height: number) {
  const frame = usePageFrame()
  /** Below 0 where the table begins further down on the screen. */
  const first = ref(0)
  const fitting = ref(20)

  function look() {
    if (!frame.value || !table.value) return
    const above = frame.value.getBoundingClientRect().top - table.value.getBoundingClientRect().top
    const row = Math.floor(above / height)
    // in steps, so that most movements draw nothing
    first.value = Math.floor(row / SPARE) * SPARE - SPARE
    fitting.value = Math.ceil(frame.value.clientHeight / height) + 3 * SPARE
  }

  /** A phone that is turned shows more rows without a movement. It tells its first size too. */
  const resized = new ResizeObserver(look)
  onMounted(() => {
    frame.value?.addEventListener('scroll', look, { passive: true })
    if (frame.value) resized.observe(frame.value)
  })
  onBeforeUnmount(() => {
    frame.value?.removeEventListener('scroll', look)
    resized.disconnect()
  })
  watch(rows, () => nextTick(look))

  return computed(() => {
    const count = rows().length
    const start = Math.min(first.value, count - fitting.value)
    const from = Math.max(0, start)
    const to = Math.min(count, Math.max(from + LEAST, start + fitting.value))
    return { from, to, most: fitting.value, above: from * height, below: (count - to) * height }
  })
}
