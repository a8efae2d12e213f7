import { createApp } from 'vue'
import { pageKey } from '@/platform/pages/page'
import { stack, type PageEntry } from '@/platform/pages'
import type { Query } from '@/platform/query'

/** What a composable gives to the screen of a page; `leave` closes that page. */
export function inPage<Result>(compose: () => Result, query: Query = {}) {
  const hooks = { show: new Set(), hide: new Set(), unload: new Set(), reachBottom: new Set() }
  const page = { query, hooks, backKey: [], losses: new Set(), doubts: new Map() } as unknown as PageEntry
  let result!: Result
  const app = createApp({
    setup() {
      result = compose()
      return () => null
    },
  })
  stack.push(page)
  app.provide(pageKey, page).mount(document.createElement('div'))
  function leave() {
    stack.splice(stack.indexOf(page), 1)
    app.unmount()
  }
  return { result, page, leave }
}
