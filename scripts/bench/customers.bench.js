const PHONE = 4 // a phone's processor is about that much slower
const LIST =
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/myCustomer/myCustomer?item={"type":"1"}'

/** Scrolls as fast as a thumb does and tells the longest time between two frames. */
async function longestFrame({ page, devtools }, distance) {
  await page.evaluate(() => {
    window.longest = 0
    let last = performance.now()
    const frame = (now) => {
      window.longest = Math.max(window.longest, now - last)
      last = now
      window.measuring = requestAnimationFrame(frame)
    }
    window.measuring = requestAnimationFrame(frame)
  })
  await devtools.send('Input.synthesizeScrollGesture', {
    x: 195,
    y: 600,
    yDistance: -distance,
    speed: 4000,
  })
  return page.evaluate(() => {
    cancelAnimationFrame(window.measuring)
    return window.longest
  })
}

/** Opens all customers and shows as many of them as asked for, at the end of the list. */
async function showCustomers({ page, address, logIn }, count) {
  await page.goto(address)
  await logIn()
  await page.locator('.tabbar').waitFor()
  await page.evaluate((url) => window.openPage(url), LIST)
  const cards = page.locator('.customer')
  await cards.first().waitFor()
  while ((await cards.count()) < count) {
    await page.locator('.page-frame:not(.covered)').evaluate((frame) => frame.scrollTo(0, frame.scrollHeight))
    await page.waitForTimeout(20)
  }
}

async function scroll(phone) {
  await showCustomers(phone, 500)
  await phone.page.locator('.page-frame:not(.covered)').evaluate((frame) => frame.scrollTo(0, 0))
  await phone.slow(PHONE)
  await phone.page.waitForTimeout(1000)
  return longestFrame(phone, 40_000)
}

/** Pages arrive while the user scrolls on. */
async function load(phone) {
  await showCustomers(phone, 400)
  await phone.slow(PHONE)
  await phone.page.waitForTimeout(1000)
  return longestFrame(phone, 10_000)
}

export const measurements = [
  { name: 'longest frame, scrolling 500 customers', unit: 'ms', target: 50, runs: 3, run: scroll },
  { name: 'longest frame, customers arriving', unit: 'ms', target: 50, runs: 3, run: load },
]
