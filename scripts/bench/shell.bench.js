/*
 * Puts numbers on starting the application: the time until the login form and the tab shell
 * appear, the script loaded before the form, and the memory that visited pages leave. Each
 * function drives the page it is handed and returns one number in the unit of its entry in
 * `measurements`. The first three name an element to `watch` before the page loads and ask `seen`
 * for its moment afterwards.
 */
import { gzipSync } from 'node:zlib'

const PHONE = 4 // a phone's processor is about that much slower

async function loginUsable({ page, address, slow, watch, seen }) {
  await slow(PHONE)
  await watch('input[name=username]')
  await page.goto(address)
  return seen()
}

async function scriptBeforeLogin({ page, address, watch, seen }) {
  await watch('input[name=username]')
  await page.goto(address)
  const scripts = await page.evaluate(
    (shown) =>
      performance
        .getEntriesByType('resource')
        .filter(({ name, startTime }) => name.endsWith('.js') && startTime < shown)
        .map(({ name }) => name),
    await seen(),
  )
  // The files are fetched again because the list holds only their addresses; the sizes come from
  // compressing the bodies here, whatever the server did.
  const bodies = await Promise.all(scripts.map(async (url) => (await page.request.get(url)).body()))
  // Bytes become kB: bodies of 40,000 and 15,000 compressed bytes give 55.
  return bodies.reduce((sum, body) => sum + gzipSync(body).length, 0) / 1000
}

async function shellAfterLogin({ page, address, slow, watch, seen, logIn }) {
  await slow(PHONE)
  await watch('.tabbar')
  await page.goto(address)
  // Whatever the login page still loads must end first, or it would compete with the shell for the
  // slowed processor.
  await page.waitForLoadState('networkidle')
  await logIn()
  const shown = await seen()
  const answered = await page.evaluate(
    () =>
      performance.getEntriesByType('resource').find(({ name }) => name.endsWith('/auth/login')).responseEnd,
  )
  // Leaves out the typing and the service's answer: a shell seen at 2900 ms after an answer that
  // ended at 2600 ms counts 300.
  return shown - answered
}

/** What 50 pages, opened and left, leave behind. The browser's compiled code still grows a little. */
async function memoryGrowth({ page, address, devtools, logIn }) {
  // One round opens two pages and leaves both, so 25 rounds make the 50 pages of the name.
  const visit = async (times) => {
    for (let count = 0; count < times; count++) {
      await page.getByText('数据看板').last().tap()
      await page.getByText('排行榜').tap()
      await page.locator('[data-route="pages/ranking/ranking"]').waitFor()
      await page.goBack()
      await page.goBack()
      await page.locator('.tabbar').waitFor() // a handle to it would keep it in memory
    }
  }
  const used = async () => {
    // Without a collection first, garbage that merely waits to be freed would count as kept.
    await devtools.send('HeapProfiler.collectGarbage')
    return (await devtools.send('Runtime.getHeapUsage')).usedSize / 1000
  }
  await page.goto(address)
  await logIn()
  await page.getByText('跳过').tap()
  await visit(25) // compiled code and the caches of the kit stay
  const before = await used()
  await visit(25)
  return (await used()) - before
}

export const measurements = [
  { name: 'login form usable', unit: 'ms', against: 'bare page', target: 1.2, run: loginUsable },
  {
    name: 'tab shell after the login answer',
    unit: 'ms',
    against: 'bare page',
    target: 1.2,
    run: shellAfterLogin,
  },
  {
    name: 'compressed script before the login form',
    unit: 'kB',
    target: 62,
    runs: 1,
    run: scriptBeforeLogin,
  },
  { name: 'memory kept after 50 pages', unit: 'kB', target: 400, runs: 1, run: memoryGrowth },
]
