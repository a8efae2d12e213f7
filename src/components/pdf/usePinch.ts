import { nextTick, ref, type Ref } from 'vue'

const MOST = 4
const DOUBLE_TAP = 300

const distance = ([a, b]: Touch[]) => Math.hypot(a!.clientX - b!.clientX, a!.clientY - b!.clientY)

/** Two fingers, or a double tap, make the content of a scrolling frame larger; what lies below them stays there. */
export function usePinch(frame: Ref<HTMLElement | null>) {
  const zoom = ref(1)
  let start: { distance: number; zoom: number } | undefined
  let lastTap = 0

  async function zoomTo(wanted: number, x: number, y: number) {
    const { left, top } = frame.value!.getBoundingClientRect()
    const next = Math.min(MOST, Math.max(1, wanted))
    const grows = next / zoom.value
    const { scrollLeft, scrollTop } = frame.value!
    zoom.value = next
    await nextTick()
    frame.value!.scrollTo(
      (scrollLeft + x - left) * grows - (x - left),
      (scrollTop + y - top) * grows - (y - top),
    )
  }

  function touchstart({ touches }: TouchEvent) {
    if (touches.length === 2) start = { distance: distance([...touches]), zoom: zoom.value }
  }

  function touchmove(event: TouchEvent) {
    if (!start || event.touches.length !== 2) return
    event.preventDefault()
    const [a, b] = [...event.touches]
    void zoomTo(
      start.zoom * (distance([a!, b!]) / start.distance),
      (a!.clientX + b!.clientX) / 2,
      (a!.clientY + b!.clientY) / 2,
    )
  }

  const touchend = () => void (start = undefined)

  function click({ timeStamp, clientX, clientY }: MouseEvent) {
    const isSecond = timeStamp - lastTap < DOUBLE_TAP
    lastTap = isSecond ? 0 : timeStamp
    if (isSecond) void zoomTo(zoom.value > 1 ? 1 : 2, clientX, clientY)
  }

  return { zoom, on: { touchstart, touchmove, touchend, click } }
}
