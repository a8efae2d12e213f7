import { hasInjectionContext, inject, onScopeDispose, ref, watch } from 'vue'
import { pageKey, topPage, type PageEntry } from '@/platform/pages'

/** How many steps have been sent, on whatever page. */
const sent = ref(0)
/** The page that the last one leads away from: what shows there is read no more. */
let left: PageEntry | undefined

export function stepSent(leaves?: PageEntry) {
  left = leaves
  sent.value++
}

/**
 * What shows may be older than a step that was sent since, whatever came of it: it loads anew, at once or as soon as its
 * page shows again. Lists do so by themselves. The returned function tells that it loads for another reason: that is new
 * enough.
 */
export function afterSteps(load: () => unknown): () => void {
  const page = hasInjectionContext() ? inject(pageKey, undefined) : undefined
  if (!page) return () => {}
  let seen = sent.value
  function look() {
    if (seen === sent.value || topPage() !== page) return
    seen = sent.value
    load()
  }
  page.hooks.show.add(look)
  onScopeDispose(() => page.hooks.show.delete(look))
  watch(sent, () => left !== page && look())
  return () => void (seen = sent.value)
}
