import { useTemplateRef } from 'vue'

/** So near to the end counts as reading the newest text. */
const NEAR = 40

/** Keeps the end of a growing text in sight, unless the user has scrolled up to read. */
export function useFollow(name: string) {
  const box = useTemplateRef<HTMLElement>(name)
  let follows = true

  return {
    look() {
      const { scrollHeight, scrollTop, clientHeight } = box.value!
      follows = scrollHeight - scrollTop - clientHeight < NEAR
    },
    follow() {
      if (follows) box.value?.scrollTo(0, box.value.scrollHeight)
    },
    toEnd: () => (follows = true),
  }
}
