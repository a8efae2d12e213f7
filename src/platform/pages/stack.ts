import { markRaw, shallowReactive, shallowRef, type Component } from 'vue'
import type { Calm } from '../calm'
import { whenIdle } from '../device'
import { mask, notice } from '../feedback'
import type { Route } from '@/routes'
import { isVisiting, onBackground, onForeground } from '../foreground'
import { readUrl, type Query } from '../query'

/**
 * The open screens, lowest first. Every entry keeps its live component, so a page below keeps its state, its scroll
 * position and its running uploads; one route may stand in the stack twice.
 */
export type Hook = () => void
type Methods = Record<string, (...args: never[]) => unknown>

export interface PageEntry {
  id: number
  /** The route without its leading "/", as screens compare it. */
  route: string
  query: Query
  component: Component
  exposed: Methods
  hooks: Record<'show' | 'hide' | 'unload' | 'reachBottom', Set<Hook>>
  /** The newest handler decides; true = the back key has done its work. */
  backKey: (() => boolean)[]
  /** What goes with the page, in words; undefined while there is nothing to lose. */
  losses: Set<() => string | undefined>
  /** What was entered has been sent: nothing is lost any more. */
  isDone?: boolean
  /** Steps taken here of which nobody can tell yet whether they are stored. */
  doubts: Map<string, string>
  shown: boolean
}

export type PageLoader = () => Promise<{ default: Component }>
export class NoSuchPage extends Error {}
export type OpenMode = 'push' | 'replace' | 'relaunch'

export const stack = shallowReactive<PageEntry[]>([])
/** A call lies over all pages and covers: they go on as if it had not come. */
export const above = shallowRef<PageEntry>()
const isAbove = (path: string) => path.startsWith('/pages/callRtc/')
export const topPage = () => stack[stack.length - 1]

let findPage: (path: string) => PageLoader = () => () => Promise.reject(new NoSuchPage())
let changed: Hook = () => {}
let lastId = 0

export function installStack(find: typeof findPage, onChange: Hook) {
  findPage = find
  changed = onChange
  onForeground(() => !isVisiting() && show(topPage()))
  onBackground(() => !isVisiting() && hide(topPage()))
}

function run(hooks: Set<Hook>) {
  hooks.forEach((hook) => {
    try {
      hook()
    } catch (error) {
      console.error('a page event failed', error)
    }
  })
}

/** Also called by a page's frame once the page is drawn: its hooks are known only then. */
export function show(page?: PageEntry) {
  if (!page || page.shown || page !== topPage()) return
  page.shown = true
  run(page.hooks.show)
}

function hide(page?: PageEntry) {
  if (!page?.shown) return
  page.shown = false
  run(page.hooks.hide)
}

// while a screen is edited: it is drawn anew, and loads once it is shown
import.meta.hot?.on('vite:afterUpdate', () => {
  hide(topPage())
  show(topPage())
})

function close(from: number) {
  while (stack.length > from) {
    const page = stack[stack.length - 1]!
    hide(page)
    run(page.hooks.unload) // still in the stack: it may call the pages below
    stack.pop()
  }
}

/** Closes all pages below one. */
export function closeBelow(page: PageEntry) {
  for (let index = stack.indexOf(page) - 1; index >= 0; index--) {
    run(stack[index]!.hooks.unload)
    stack.splice(index, 1)
  }
}

/** Steps run one after another; a step whose caller is no longer on top by then has no effect. */
let queue: Promise<unknown> = Promise.resolve()

function step(caller: PageEntry | undefined, action: () => Promise<boolean> | boolean): Calm<boolean> {
  const result = queue.then(() => (caller && caller !== topPage() ? false : action()))
  queue = result.catch(() => {})
  return result
}

const NOTICEABLE = 300
const TOO_LONG = 60_000

let endWait: Hook | undefined

/** A page's code can take a while to arrive, and all other steps wait for it. Undefined when the user gives up. */
async function fetchCode(load: PageLoader): Promise<Component | undefined> {
  let unmask = () => {}
  const masking = setTimeout(() => (unmask = mask()), NOTICEABLE)
  let late: ReturnType<typeof setTimeout> | undefined
  const end = new Promise<undefined>((resolve, reject) => {
    endWait = () => resolve(undefined)
    late = setTimeout(() => reject(new Error('took too long')), TOO_LONG)
  })
  try {
    return (await Promise.race([load(), end]))?.default
  } finally {
    endWait = undefined
    clearTimeout(masking)
    clearTimeout(late)
    unmask()
  }
}

/** Gives up the page whose code is on its way. False when there is none. */
export function cancelOpening(): boolean {
  const waited = endWait !== undefined
  endWait?.()
  return waited
}

const newEntry = (path: string, query: Query, component: Component): PageEntry => ({
  id: ++lastId,
  route: path.slice(1),
  query,
  component: markRaw(component),
  exposed: {},
  hooks: { show: new Set(), hide: new Set(), unload: new Set(), reachBottom: new Set() },
  backKey: [],
  losses: new Set(),
  doubts: new Map(),
  shown: false,
})

/** Waits for nothing that the pages below do. A call that is over opens nothing over the next one. */
async function openAbove(path: string, query: Query, caller?: PageEntry): Promise<boolean> {
  const page = await findPage(path)().catch((error) => console.error(`page ${path} did not load`, error))
  if (!page || (caller && caller !== above.value)) return false
  above.value = newEntry(path, query, page.default)
  return true
}

/** Opens a route, "/pages/area/page?name=value". False when it is unknown, cannot load or may not open now. */
export function open(url: string, mode: OpenMode = 'push', caller?: PageEntry): Calm<boolean> {
  const { path, query } = readUrl(url)
  if (isAbove(path)) return openAbove(path, query, caller)
  return step(caller, async () => {
    const load = findPage(path)
    const before = topPage()
    const component = await fetchCode(load).catch((error) => {
      console.error(`page ${path} did not load`, error)
      // the back end's menus can be newer than this build
      const isMissing = error instanceof NoSuchPage
      void notice(isMissing ? '当前版本没有此功能，请更新后再试' : '网络异常，请检查网络连接')
    })
    if (!component) return false
    if (caller && before !== topPage()) return false
    if (mode === 'push') hide(before)
    else close(mode === 'relaunch' ? 0 : Math.max(0, stack.length - 1))
    stack.push(newEntry(path, query, component))
    changed()
    return true
  })
}

/** Goes back some pages, at most to the first one. */
export function back(delta = 1, caller?: PageEntry): Calm<boolean> {
  if (caller && caller === above.value) {
    above.value = undefined
    return Promise.resolve(true)
  }
  return step(caller, () => {
    const left = Math.max(1, stack.length - Math.max(1, delta))
    if (left === stack.length) return false
    close(left)
    changed()
    show(topPage())
    return true
  })
}

/** Fetches the code of pages that may be opened next, one after another while there is nothing else to do. */
export async function fetchAhead(urls: readonly string[]) {
  for (const url of urls) {
    const { path } = readUrl(url)
    if (fetched.has(path)) continue
    fetched.add(path)
    await new Promise<void>(whenIdle)
    await findPage(path)().catch(() => fetched.delete(path))
  }
}
const fetched = new Set<string>()

/**
 * Calls a method that a page below has exposed: the nearest page with that route ('*' = any that offers the method)
 * within `depth` pages below the caller. Without a match nothing happens.
 */
export function handBack(
  caller: PageEntry,
  route: Route | '*',
  method: string,
  args: unknown[] = [],
  depth = 1,
) {
  const own = stack.indexOf(caller)
  const from = own < 0 ? stack.length : own
  for (let index = from - 1; index >= Math.max(0, from - depth); index--) {
    const page = stack[index]!
    const call = page.exposed[method]
    if (call && (route === '*' || `/${page.route}` === route)) {
      return void call(...(args as never[]))
    }
  }
}
