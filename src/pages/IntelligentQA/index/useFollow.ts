import { onBeforeUnmount, onMounted, useTemplateRef } from 'vue'

/** So near to the end counts as reading the newest text. */
const NEAR = 40

/** Keeps the end of a growing text in sight, unless the user has scrolled up to read. `name` is the box that scrolls. */
export function useFollow(name: string) {
  const box = useTemplateRef<HTMLElement>(name)
  let follows = true
  const follow = () => follows && box.value?.scrollTo(0, box.value.scrollHeight)
  const observer = new ResizeObserver(follow)
  onMounted(() => observer.observe(box.value!.firstElementChild!))
  onBeforeUnmount(() => observer.disconnect())

  return {
    look() {
      if (!box.value) return // the page has been left while it still scrolled
      const { scrollHeight, scrollTop, clientHeight } = box.value
      follows = scrollHeight - scrollTop - clientHeight < NEAR
    },
    toEnd: () => (follows = true),
  }
}
