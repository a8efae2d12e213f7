const PHONE = 4 // a phone's processor is about that much slower
const DELAY = 120 // of a line with one bar of signal, in milliseconds

/** The accounts whose first menu entry is the screen that they work with all day. */
const ROLES = ['01', '03', '05', '06', '12']
const HOME = '[data-route="pages/index/index"]'

/** Opens the first entry of the home menu: how long it takes until something of it can be read, and the files it needs. */
async function openFirst({ page }) {
  const entry = await page.locator(`${HOME} .menu-grid button`).first().boundingBox()
  await page.evaluate((home) => {
    performance.clearResourceTimings()
    window.opened = new Promise((resolve) => {
      addEventListener('click', ({ timeStamp }) => (window.tapped = timeStamp), { capture: true, once: true })
      const look = () =>
        document.querySelector(`.page-frame:not([inert], ${home}) :is(.card, article, .menu-grid)`)
          ? requestAnimationFrame(() => resolve(performance.now() - window.tapped))
          : requestAnimationFrame(look)
      look()
    })
  }, HOME)
  await page.touchscreen.tap(entry.x + entry.width / 2, entry.y + entry.height / 2)
  const time = await page.evaluate(() => window.opened)
  const files = await page.evaluate(
    () => performance.getEntriesByType('resource').filter(({ name }) => /\.(js|css)$/.test(name)).length,
  )
  await page.waitForTimeout(1500)
  return { time, files }
}

/** The first and the second opening, after the user has looked at the home page for two seconds. */
async function openTwice(phone, role) {
  const { page, address, devtools, logIn, slow } = phone
  await page.addInitScript(() => (localStorage.certificationCheckDate = `"${new Date().toDateString()}"`))
  await page.goto(address)
  await devtools.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: DELAY,
    downloadThroughput: 400_000,
    uploadThroughput: 100_000,
  })
  await slow(PHONE)
  await logIn(`138000000${role}`)
  await page.locator(`${HOME} .menu-grid button`).first().waitFor()
  await page.waitForTimeout(2000)
  const first = await openFirst(phone)
  await page.goBack()
  await page.locator(`${HOME}:not([inert]) .menu-grid button`).first().waitFor()
  await page.waitForTimeout(1000) // a tap right after it would pass for a hasty one
  const second = await openFirst(phone)
  return { first, second }
}

const ofRole = (role, read) => ({ run: async (phone) => read(await openTwice(phone, role)) })

export const measurements = ROLES.flatMap((role) => [
  {
    name: `first tap of account ${role} beside its second`,
    unit: '% of its time',
    target: 200,
    runs: 3,
    ...ofRole(role, ({ first, second }) => (100 * first.time) / second.time),
  },
  {
    name: `files at the first tap of account ${role}`,
    unit: 'files',
    target: 8,
    runs: 1,
    ...ofRole(role, ({ first }) => first.files),
  },
])
