import { hasInjectionContext, inject, onScopeDispose } from 'vue'
import { pageKey } from '@/platform/pages'
import { dayText } from '@/utils/date'

/**
 * Runs when the page shows again on another day than before: what is left open overnight would pass for today's, and last
 * month's for "本月". Lists do so by themselves.
 */
export function onOtherDay(load: () => unknown) {
  const page = hasInjectionContext() ? inject(pageKey, undefined) : undefined
  if (!page) return
  let day = dayText()
  function look() {
    if (day === dayText()) return
    day = dayText()
    load()
  }
  page.hooks.show.add(look)
  onScopeDispose(() => page.hooks.show.delete(look))
}
