import { getCurrentInstance, onMounted, shallowRef } from 'vue'

/**
 * The page's own element, for the `teleport` of a pop-up. What moves or clips its content (a centred pop-up, a list
 * row, a swipe) would draw a pop-up within itself; from the page's element it covers the page, and goes with it.
 */
export function usePageFrame() {
  const frame = shallowRef<HTMLElement>()
  const instance = getCurrentInstance()!
  onMounted(() => {
    const own = instance.proxy!.$el as Node // the anchor of a pop-up that is not drawn yet
    frame.value = own.parentElement?.closest<HTMLElement>('.page-frame') ?? undefined
  })
  return frame
}
