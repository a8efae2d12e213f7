/**
 * Opens screens as a phone does, without a browser: the whole application in a simulated document, with the local back
 * end behind it. Each screen finds the back end as it is in the beginning.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { World } from '../../../backend/core.ts'
import { createBackend } from '../../../backend/index.ts'
import { loginRecord, sessions } from '../../../backend/session.ts'
import { users } from '../../../backend/users.ts'
import { back, open, stack, toUrl, topPage } from '@/platform/pages'
import type { QueryValues } from '@/platform/query'
import { $storage } from '@/platform/storage'
import type { Route } from '@/routes'
import type { Stored } from '@/stored'
import { sessionOf } from '../../session.ts'

/** Asks the back end in the user's name. */
export type Ask = <T>(path: string, body?: object) => Promise<T>

export interface Opening {
  /** The last digits of the account's phone number; without them nobody is logged in. */
  as?: number
  /** What a list or menu hands over; a function looks up the order or customer that it names. */
  query?: QueryValues | ((ask: Ask) => Promise<QueryValues>)
  /** What the way to the screen leaves in the phone's storage. */
  stored?: Partial<Stored>
  /** Nothing of the back end's answers shows before the user does something. */
  startsEmpty?: true
  /** Texts that the page has to hold, without its blanks: figures with their labels. */
  shows?: string[]
}

/** Where the sample customers live. */
const fix = { coords: { longitude: 121.4737, latitude: 31.2304, accuracy: 20 } }

let answer = createBackend()
let underWay = 0
let faults: string[] = []
/** What the back end has told the screen. */
let told = new Set<string>()
const textOf = (fault: unknown) => (fault instanceof Error ? fault.stack : String(fault))

/** Short codes and numbers stand on every page by chance. */
function listen(content: unknown) {
  if (content && typeof content === 'object') Object.values(content).forEach(listen)
  else if (/\D.|\d{3}/s.test(String(content ?? ''))) told.add(String(content))
}

/** Whether the page has more than its title bar: something that the back end has told, unless it starts empty. */
function hasContent({ startsEmpty }: Opening) {
  const parts = [...(document.querySelector('.page-frame:not([inert])')?.children ?? [])]
    .filter((part) => !part.matches('.navbar'))
    .flatMap((part) => [part, ...part.querySelectorAll<HTMLElement>('button, input, textarea, img')])
  if (startsEmpty) return parts.some((part) => part.textContent.trim() || part.matches('button, iframe'))
  const shown = parts.flatMap((part) => [
    part.textContent,
    (part as HTMLInputElement).value,
    part.getAttribute('src'),
  ])
  const text = shown.join('\n')
  return [...told].some((one) => text.includes(one))
}

const shownText = () =>
  document.querySelector('.page-frame:not([inert])')?.textContent.replaceAll(/\s/g, '') ?? ''

async function fetchFromBackend(url: string, { signal: _signal, ...options }: RequestInit) {
  const request = `${options.method} ${url} ${options.body ?? ''}`
  underWay++
  try {
    const response = await answer(new Request(new URL(url, 'http://phone'), options))
    const isJson = response.headers.get('content-type')?.includes('json')
    const { code = 200, msg, ...content } = isJson ? await response.clone().json() : {}
    listen(content)
    if (code !== 200) faults.push(`The back end refuses ${request}: ${msg}`)
    return response
  } catch (error) {
    faults.push(`The back end fails at ${request}: ${textOf(error)}`)
    throw error
  } finally {
    underWay--
  }
}

/** Lets a second pass in which nothing is under way. */
async function settle() {
  for (let quiet = 0; quiet < 4; quiet = underWay ? 0 : quiet + 1) {
    await vi.dynamicImportSettled()
    await vi.advanceTimersByTimeAsync(250)
    await new Promise((resolve) => setImmediate(resolve))
  }
}

async function startApplication() {
  const toFake = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] as const
  vi.useFakeTimers({ now: new Date(2027, 4, 12, 10), toFake: [...toFake] })
  vi.stubGlobal('fetch', fetchFromBackend)
  const geolocation = { getCurrentPosition: (found: (at: typeof fix) => void) => found(fix) }
  Object.defineProperty(navigator, 'geolocation', { value: geolocation })
  for (const event of ['unhandledRejection', 'uncaughtException']) {
    process.on(event, (error) => faults.push(`Uncaught: ${textOf(error)}`))
  }
  vi.spyOn(console, 'log').mockReturnValue()
  document.body.innerHTML = '<div id="app"></div>'
  await import('@/main')
  await settle()
}

/** A new back end, and a phone on which the user has just logged in. Gives the way to ask in the user's name. */
function logIn({ as, stored = {} }: Opening): Ask {
  const world = new World()
  answer = createBackend(world)
  localStorage.clear()
  if (as !== undefined) {
    world.use(sessions).set('token', users[as]!)
    stored = { ...sessionOf(loginRecord(users[as]!, 'token')), ...stored }
  }
  Object.entries(stored).forEach(([key, value]) => $storage.set(key as keyof Stored, value as never))
  return async (path, body = {}) => {
    const headers = { authorization: 'token', 'content-type': 'application/json' }
    const options = { method: 'POST', headers, body: JSON.stringify(body) }
    return (await answer(new Request(`http://phone/api${path}`, options))).json()
  }
}

let started: Promise<void> | undefined
beforeAll(() => (started ??= startApplication()))

beforeEach(() => {
  faults = []
  told = new Set()
  vi.spyOn(console, 'log').mockReturnValue()
  const hear = (...texts: unknown[]) => void faults.push(texts.map(textOf).join(' '))
  vi.spyOn(console, 'warn').mockImplementation(hear)
  vi.spyOn(console, 'error').mockImplementation(hear)
})

/** One test for each screen: it opens, loads and closes without a warning, an error or a refused request. */
export function openScreens(rows: Partial<Record<Route, Opening>>) {
  test.each(Object.entries(rows))('%s', async (route, opening) => {
    const ask = logIn(opening)
    const query = typeof opening.query === 'function' ? await opening.query(ask) : opening.query
    const url = toUrl(route, query)
    await open(url)
    await settle()
    if (topPage()!.route !== route.slice(1)) faults.push(`It leads on to ${topPage()!.route} by itself`)
    if (document.body.textContent.includes('加载失败')) faults.push('It says "加载失败"')
    if (!hasContent(opening)) faults.push('Nothing shows of what the back end has told')
    const text = shownText()
    const missing = opening.shows?.filter((one) => !text.includes(one))
    if (missing?.length) faults.push(`"${missing.join('", "')}" is not in "${text}"`)
    await back(stack.length)
    await settle()
    if (faults.length) expect.fail(`${decodeURIComponent(url)}\n\n${faults.join('\n\n')}`)
  })
}
