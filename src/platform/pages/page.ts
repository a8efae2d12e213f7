import { inject, onBeforeUnmount, reactive, type InjectionKey } from 'vue'
import type { Route } from '@/routes'
import { isCovered, notice } from '../feedback'
import { writeQuery, type Query, type QueryValues } from '../query'
import {
  above,
  back,
  closeBelow,
  handBack,
  open,
  stack,
  topPage,
  type Hook,
  type OpenMode,
  type PageEntry,
} from './stack'

export const pageKey: InjectionKey<PageEntry> = Symbol('page')

export interface Question {
  title?: string
  message: string
  confirm?: string
  cancel?: string
  /** A statement: one button. */
  only?: boolean
  /** The back key does not press it. */
  insists?: boolean
  /** In red: something is missing or wrong. */
  warn?: boolean
}

/** The question that each page shows; drawn by its frame, so that it goes and comes with the page. */
export const questions = reactive(new Map<number, Question & { answer: (yes: boolean) => void }>())

export function ask(page: PageEntry, question: Question): Promise<boolean> {
  return new Promise((resolve) => {
    const pressBack = () => {
      if (!question.insists) answer(Boolean(question.only)) // a statement has been read, and what it leads to comes
      return true
    }
    const answer = (yes: boolean) => {
      questions.delete(page.id)
      page.backKey.splice(page.backKey.indexOf(pressBack), 1)
      resolve(yes)
    }
    questions.get(page.id)?.answer(false) // a newer question takes the place of an open one
    questions.set(page.id, { ...question, answer })
    page.backKey.push(pressBack)
  })
}

export function lossOf({ losses, isDone, doubts }: PageEntry): string | undefined {
  if (isDone) return undefined
  const texts = new Set([...losses].flatMap((loss) => loss() || []))
  return [...doubts.values()][0] ?? ([...texts].join('\n') || undefined)
}

/** Lets the user go back, unless the answer is to stay with what would be lost. The buttons are named for what they do. */
export async function leave(
  page: PageEntry,
  go: () => unknown,
  words: Pick<Question, 'confirm' | 'cancel'> = { confirm: '离开', cancel: '留下' },
) {
  const message = lossOf(page)
  if (message) notice('') // an older one would lie over the question
  if (!message || (await ask(page, { message, ...words, warn: true }))) await go()
}

/**
 * The page that a component stands in: its query, its events and its ways to other pages. Ways lead on only while the
 * page is on top; what waited for a notice or a delay has no effect once its page has been left.
 */
export function usePage() {
  const page = inject(pageKey)
  if (!page) throw new Error('usePage needs a page around it')

  const on = (event: keyof PageEntry['hooks'], hook: Hook) => {
    page.hooks[event].add(hook)
    onBeforeUnmount(() => page.hooks[event].delete(hook))
  }
  const onLoss = (loss: () => string | undefined) => {
    page.losses.add(loss)
    onBeforeUnmount(() => page.losses.delete(loss))
  }

  return {
    id: page.id,
    route: page.route,
    query: page.query as Query,

    onShow: (hook: Hook) => on('show', hook),
    onHide: (hook: Hook) => on('hide', hook),
    onUnload: (hook: Hook) => on('unload', hook),
    onReachBottom: (hook: Hook) => on('reachBottom', hook),
    onBackKey(handler: () => boolean) {
      page.backKey.push(handler)
      onBeforeUnmount(() => page.backKey.splice(page.backKey.indexOf(handler), 1))
    },

    openPage: (route: Route, query?: QueryValues, mode: OpenMode = 'push') =>
      open(toUrl(route, query), mode, page),
    /** Opens an address that the back end gives: a menu's or a message's. */
    openUrl: (url: string) => open(url, 'push', page),
    back: (delta = 1) => back(delta, page),
    /**
     * To the nearest page of a route that waits below: with a new one each time a day's work would pile up, and the back
     * key would lead through it all. Where none waits, a new one with this query takes the place of this page.
     */
    returnTo(route: Route, query?: QueryValues) {
      const below = stack.slice(0, stack.indexOf(page)).reverse()
      const steps = below.findIndex((other) => `/${other.route}` === route) + 1
      return steps ? back(steps, page) : open(toUrl(route, query), 'replace', page)
    },
    closeBelow: () => closeBelow(page),
    isTop: () => topPage() === page || above.value === page,
    isOpen: () => stack.includes(page),
    isOnlyPage: () => stack.length === 1,

    /** Runs a step later, unless the page has been left by then or a newer step runs on it. */
    later(action: () => void, ms: number) {
      const timer = setTimeout(() => stack.includes(page) && !isCovered() && action(), ms)
      return () => clearTimeout(timer)
    },

    /** Offers methods to the pages above. */
    expose(methods: Record<string, (...args: never[]) => unknown>) {
      Object.assign(page.exposed, methods)
    },
    /** Calls a method that a page below offers; see `handBack` of the stack. */
    handBack: (route: Route | '*', method: string, args: unknown[] = [], depth = 1) =>
      handBack(page, route, method, args, depth),

    /** Asks over this page; the back key declines. An answer never comes when the page is left first. */
    ask: (question: Question) => ask(page, question),

    /** Whoever goes back while `what` would be lost is asked first. `again` names what would have to be done anew. */
    onLeave: (what: string, isLost: () => unknown, again?: string) =>
      onLoss(() =>
        isLost() ? `${what}还没有提交，${again ? `离开后需要重新${again}` : '离开会丢失'}` : undefined,
      ),
    /** The same for a loss that needs words of its own. */
    onLoss,
    /** After a submission that ends the page there is nothing to lose any more. */
    setDone: (isDone: boolean) => void (page.isDone = isDone),
    /** The user goes back, or takes a step that ends the page: `go` does it. */
    leave: (go: () => unknown, words?: Parameters<typeof leave>[2]) => leave(page, go, words),
  }
}

export type Page = ReturnType<typeof usePage>

export function toUrl(route: string, query?: QueryValues): string {
  const text = writeQuery(query)
  return text ? `${route}${route.includes('?') ? '&' : '?'}${text}` : route
}
