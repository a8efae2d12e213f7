import { createApp } from 'vue'
import { pageKey } from '@/platform/pages/page'
import type { PageEntry } from '@/platform/pages'

/** What a composable gives to the screen of a page; `leave` closes that page. */
export function inPage<Result>(compose: () => Result) {
  const page = { backKey: [], losses: new Set() } as unknown as PageEntry
  let result!: Result
  const app = createApp({
    setup() {
      result = compose()
      return () => null
    },
  })
  app.provide(pageKey, page).mount(document.createElement('div'))
  return { result, page, leave: () => app.unmount() }
}
