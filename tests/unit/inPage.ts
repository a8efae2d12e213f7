import { createApp } from 'vue'
import { pageKey } from '@/platform/pages/page'
import type { PageEntry } from '@/platform/pages'
import type { Query } from '@/platform/query'

/** What a composable gives to the screen of a page; `leave` closes that page. */
export function inPage<Result>(compose: () => Result, query: Query = {}) {
  const hooks = { show: new Set(), hide: new Set(), unload: new Set(), reachBottom: new Set() }
  const page = { query, hooks, backKey: [], losses: new Set() } as unknown as PageEntry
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
