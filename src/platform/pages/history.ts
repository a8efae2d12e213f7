import { takesBackKey } from '../feedback'
import { leave, lossOf } from './page'
import { above, back, cancelOpening, stack, topPage } from './stack'

/**
 * The phone's back key and the browser's back button take the browser back by one entry of its history. Each such step
 * goes back one page, so that there must always be entries below the one that shows.
 *
 * Browsers skip entries that were added without a touch, and with them the whole application. So they are added while
 * the user taps: as many as there are pages, and some more for pop-ups that the key closes. They are never taken away.
 */
const SPARE = 5
const MOST = 40 // browsers forget the oldest of 50

const depthOf = (state: unknown) => (state as { depth?: number } | null)?.depth ?? 0

let depth = 0
let leaving = false

const address = () => `#/${topPage()?.route ?? ''}` // without the query: it can hold ID numbers

export const showAddress = () => history.replaceState({ depth }, '', address())

function addEntries() {
  const wanted = Math.min(stack.length + SPARE, MOST)
  while (depth < wanted) history.pushState({ depth: ++depth }, '', address())
}

/** Ends the application: to its first entry, and on from there. Where nothing lies below, the next press does it. */
function end() {
  leaving = depth > 0
  history.go(leaving ? -depth : -1)
}

/** Closes or answers what lies over the page, as the back key does first. False when nothing there takes the key. */
export const pressBack = () =>
  Boolean(above.value || cancelOpening() || takesBackKey() || topPage()?.backKey.at(-1)?.())

/** `entries` are those that the browser went back by: two, when the key is pressed faster than it tells. */
function backKey(quitRoute: string, entries: number) {
  const page = topPage()
  const quits = page?.route === quitRoute
  const stays = pressBack()
  if (stays || (page && lossOf(page))) history.go(entries) // however often it is pressed, the application does not end by it
  if (!stays && page) void leave(page, () => (quits || stack.length === 1 ? end() : back(1, page)))
}

/** `quitRoute` is the page on which the back key ends the application, whatever stands below. */
export function installHistory(quitRoute: string) {
  depth = depthOf(history.state) // entries of an earlier run serve on
  addEventListener('click', addEntries, true)
  addEventListener('beforeunload', (event) => stack.some(lossOf) && event.preventDefault())
  addEventListener('popstate', ({ state }) => {
    const entries = depth - depthOf(state)
    depth -= entries
    if (leaving) end()
    else if (entries > 0) backKey(quitRoute, entries)
    showAddress()
  })
}
