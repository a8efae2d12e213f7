/**
 * What every browser test starts with: a back end of its own, as it is in the beginning, and the home page of an account
 * that has logged in. `test.use({ account: '13800000002' })` chooses another one, an empty text the login page.
 *
 * A test also fails on an error that nobody caught, on a request that the local back end does not know, and on whatever
 * the content policy refuses (`scripts/contentPolicy.js`).
 */
import { constants, createPublicKey, publicEncrypt } from 'node:crypto'
import {
  test as base,
  expect,
  type BrowserContext,
  type Locator,
  type Page,
  type Route,
} from '@playwright/test'
import { SAMPLE_PASSWORD } from '../../backend/users.ts'
import { sessionOf } from '../session.ts'

process.loadEnvFile('.env')

/** What a login answers, in the world that the cookie names. */
async function logIn(address: string, account: string, cookie: string) {
  const der = Buffer.from(process.env.VITE_PASSWORD_PUBLIC_KEY!, 'base64')
  const key = createPublicKey({ key: der, format: 'der', type: 'spki' })
  const password = publicEncrypt({ key, padding: constants.RSA_PKCS1_PADDING }, Buffer.from(SAMPLE_PASSWORD))
  const answer = await fetch(`${address}/api/auth/login`, {
    method: 'POST',
    headers: { cookie, 'content-type': 'application/json' },
    body: JSON.stringify({ username: account, password: password.toString('base64') }),
  })
  return (await answer.json()).data
}

/** What a phone keeps on which this account has logged in, in one world. */
async function phoneOf(address: string, account: string, world: string) {
  const session = account && sessionOf(await logIn(address, account, `world=${world}`))
  const localStorage = Object.entries(session).map(([name, value]) => ({
    name,
    value: JSON.stringify(value),
  }))
  const cookie = { name: 'world', value: world, domain: 'localhost', path: '/' }
  return {
    cookies: [{ ...cookie, expires: -1, httpOnly: true, secure: false, sameSite: 'Lax' as const }],
    origins: [{ origin: address, localStorage }],
  }
}

interface Fixtures {
  account: string
  /** The phone of a colleague: another account, the same back end. */
  colleague: (account: string) => Promise<Page>
}

export const test = base.extend<Fixtures>({
  account: ['13800000001', { option: true }],

  storageState: async ({ account, baseURL }, use) =>
    use(await phoneOf(baseURL!, account, crypto.randomUUID())),

  colleague: async ({ browser, baseURL, contextOptions, storageState }, use) => {
    const world = (storageState as { cookies: { value: string }[] }).cookies[0]!.value
    const contexts: BrowserContext[] = []
    await use(async (account) => {
      const phone = await phoneOf(baseURL!, account, world)
      const context = await browser.newContext({ ...contextOptions, storageState: phone })
      contexts.push(context)
      const page = await context.newPage()
      await page.goto('/')
      await page.locator('[data-route="pages/index/index"]').waitFor()
      await page.touchscreen.tap(1, 1)
      return page
    })
    await Promise.all(contexts.map((context) => context.close()))
  },

  page: async ({ page, account }, use) => {
    const faults: string[] = []
    page.context().on('weberror', (error) => faults.push(String(error.error().stack)))
    page.context().on('response', (response) => {
      if (response.status() === 501)
        faults.push(`Nothing answers ${response.url()} yet: see backend/index.ts`)
    })
    page.context().on('console', (message) => {
      if (/Content Security Policy/i.test(message.text())) faults.push(message.text())
    })
    await page.goto('/')
    if (account) await page.locator('[data-route="pages/index/index"]').waitFor()
    await page.touchscreen.tap(1, 1) // browsers let the back key work in pages that have been touched
    await use(page)
    expect(faults).toEqual([])
  },
})

export { expect }

/** Asks the back end in the user's name. */
export function call<T>(page: Page, path: string, body: object = {}): Promise<T> {
  return page.evaluate(
    async ([address, text]) => {
      const headers = { Authorization: JSON.parse(localStorage.token), 'Content-Type': 'application/json' }
      const answer = await fetch(`/api${address}`, { method: 'POST', headers, body: text })
      return answer.json()
    },
    [path, JSON.stringify(body)] as const,
  )
}

/** What the back end shows to the user at an address. */
export const read = <T>(page: Page, path: string): Promise<T> =>
  page.evaluate(async (address) => {
    const headers = { Authorization: JSON.parse(localStorage.token) }
    return (await (await fetch(`/api${address}`, { headers })).json()).data
  }, path)

/** The number that a place shows, once it has come. */
export async function numberIn(place: Locator): Promise<number> {
  await expect(place).toHaveText(/\d/)
  return Number(/\d+/.exec(await place.innerText())![0])
}

/** Opens a screen over the one that shows: "/pages/area/page?name=value". */
export const openRoute = (page: Page, url: string) =>
  page.evaluate(
    (address) => (window as unknown as { openPage: (url: string) => unknown }).openPage(address),
    url,
  )

/** The page on top. */
export const shown = (page: Page) => page.locator('.page-frame:not([inert])')

/** A button of the page on top, by its whole name or a pattern, and a card of one of its lists. */
export const button = (page: Page, name: string | RegExp) =>
  shown(page).getByRole('button', { name, exact: true })
export const card = (page: Page, text: string) => shown(page).getByRole('article').filter({ hasText: text })

/** The routes of the open pages, lowest first. */
export const openPages = (page: Page) =>
  page.locator('.page-frame').evaluateAll((frames) => frames.map((frame) => frame.getAttribute('data-route')))

/** For `page.route`: the back end carries it out, and the phone never hears of it. */
export async function loseAnswer(route: Route) {
  await route.fetch()
  await route.abort()
}
