const PHONE = 4 // a phone's processor is about that much slower
const LIST =
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/myCustomer/myCustomer?item={"type":"1"}'

/** Scrolls as fast as a thumb does. */
const flick = ({ longestFrame, devtools }, distance) =>
  longestFrame(() =>
    devtools.send('Input.synthesizeScrollGesture', { x: 195, y: 600, yDistance: -distance, speed: 4000 }),
  )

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
  return flick(phone, 40_000)
}

/** Pages arrive while the user scrolls on. */
async function load(phone) {
  await showCustomers(phone, 400)
  await phone.slow(PHONE)
  await phone.page.waitForTimeout(1000)
  return flick(phone, 10_000)
}

export const measurements = [
  {
    name: 'longest frame, scrolling 500 customers',
    unit: 'ms',
    against: 'plain lines',
    target: 3,
    runs: 3,
    run: scroll,
  },
  {
    name: 'longest frame, customers arriving',
    unit: 'ms',
    against: 'plain lines',
    target: 3,
    runs: 3,
    run: load,
  },
]
