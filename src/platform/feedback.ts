import { computed, reactive, readonly } from 'vue'
import type { Calm } from './calm'

/** Short notices and loading masks: one of each on screen for the whole application. `FeedbackHost` draws them. */
export type NoticeIcon = 'none' | 'success' | 'fail'

interface Notice {
  id: number
  text: string
  icon: NoticeIcon
  /** It tells what has become of a step. */
  isOutcome: boolean
}

interface Mask {
  id: number
  text: string
  block: boolean
  /** It stands for the page's own record: what shows below the first card waits for that. */
  coming?: boolean
  /** Its task goes on, out of sight. */
  lifted?: boolean
}

/** How a mask stands over the page. */
type Sign = Pick<Partial<Mask>, 'block' | 'coming'>

interface Announcement {
  title?: string
  message: string
  confirmed: () => void
}

const state = reactive({
  notice: null as Notice | null,
  masks: [] as Mask[],
  announcements: [] as Announcement[],
  /** How much of a large file has been sent, in percent. */
  uploaded: undefined as number | undefined,
})
export const feedback = readonly(state)

let lastId = 0
let endNotice = () => {}
/** Told while the user reads what has become of a step. */
let waitingFailure: unknown

/** Shows a short notice; the promise resolves when it has closed, also when a newer one takes its place. */
export function notice(
  text: unknown,
  { ms = 2000, icon = 'none' as NoticeIcon, isOutcome = false } = {},
): Calm {
  endNotice()
  waitingFailure = undefined
  const shown = String(text ?? '').trim()
  if (!shown) return Promise.resolve()
  return new Promise((resolve) => {
    const id = ++lastId
    state.notice = { id, text: shown, icon, isOutcome }
    const end = () => {
      clearTimeout(timer)
      if (state.notice?.id === id) state.notice = null
      resolve()
    }
    const timer = setTimeout(() => {
      end()
      if (waitingFailure) tellFailure(waitingFailure)
    }, ms)
    endNotice = end
  })
}

/** The notice of what has become of a step. */
export const tellOutcome = (text: unknown, ms?: number) => notice(text, { ms, isOutcome: true })

/**
 * Why something did not load. Lists load anew behind the word on what has become of a step, and "no network" in its place
 * would say that it had failed: that word is read first.
 */
export function tellFailure(text: unknown) {
  if (state.notice?.isOutcome) waitingFailure = text
  else void notice(text)
}

/** Covers the screen until the returned function is called. Masks are counted: each opener closes its own. */
export function mask(text = '加载中', { block = true, coming = false }: Sign = {}): () => void {
  const id = ++lastId
  state.masks.push({ id, text, block, coming })
  return () => {
    const index = state.masks.findIndex((one) => one.id === id)
    if (index >= 0) state.masks.splice(index, 1)
  }
}

export const tellUploaded = (percent?: number) => void (state.uploaded = percent)

const standing = computed(() => state.masks.filter(({ lifted }) => !lifted))
export const newestMask = computed(() => standing.value.at(-1))

/** A step that changes something has begun: it ends where the user can see it. */
export const isCovered = () => standing.value.some(({ block }) => block)

/** Makes way for a page that the running tasks wait for. The returned function covers the screen again. */
export function liftMasks(): () => void {
  const lifted = standing.value
  const turn = (away: boolean) => lifted.forEach((one) => (one.lifted = away))
  turn(true)
  return () => turn(false)
}

/** Runs a task under a mask that closes whatever comes of it. */
export async function masked<T>(text: string, task: () => Promise<T>, options?: Sign): Promise<T> {
  const close = mask(text, options)
  try {
    return await task()
  } finally {
    close()
  }
}

/** A notice after which a step goes on by itself: until then nobody can leave it, or begin it again. */
export const coveredNotice = (text: string) => masked('', () => notice(text))

/** A statement of the application itself, whatever page is on top; resolves when the user has confirmed it. */
export function announce(message: string, title?: string): Calm {
  return new Promise((resolve) => {
    const confirmed = () => {
      state.announcements.shift()
      resolve()
    }
    state.announcements.push({ title, message, confirmed })
  })
}

/** What lies over every page takes the back key first: a cover holds it back, a statement is confirmed by it. */
export function takesBackKey(): boolean {
  const [statement] = state.announcements
  if (!isCovered()) statement?.confirmed()
  return isCovered() || Boolean(statement)
}
