import { back, stack, topPage } from './stack'

/**
 * Keeps the browser's history one entry deeper than the page stack, so that the phone's back key and the browser's
 * back button always reach the application first and go back one page. The stack leads and the history follows:
 * `follow` takes one step at a time and goes on when the browser has told that the step is done.
 */
const depthOf = (state: unknown) => (state as { depth?: number } | null)?.depth ?? 0

/** Entries that an earlier run of the application left below the first page. */
let ground = 0
let depth = 0
let moving = false

const address = () => `#/${topPage()?.route ?? ''}` // without the query: it can hold ID numbers

export function follow() {
  const wanted = ground + stack.length
  if (moving) return
  if (depth > wanted) {
    moving = true
    history.go(wanted - depth)
    return
  }
  while (depth < wanted) history.pushState({ depth: ++depth }, '', address())
  history.replaceState({ depth }, '', address())
}

async function backKey() {
  const page = topPage()
  if (page?.backKey.at(-1)?.()) return follow()
  if (stack.length > 1 && page?.route !== lastRoute) {
    await back(1, page)
    return follow()
  }
  history.go(-1 - depth) // ends the application
}

/** Where the back key leads out of the application, whatever stands below. */
let lastRoute = ''

export function installHistory(quitRoute: string) {
  lastRoute = quitRoute
  ground = depth = depthOf(history.state)
  history.replaceState({ depth }, '')
  addEventListener('popstate', (event) => {
    const pressed = !moving && depthOf(event.state) < depth
    moving = false
    depth = depthOf(event.state)
    if (pressed) void backKey()
    else follow()
  })
}
