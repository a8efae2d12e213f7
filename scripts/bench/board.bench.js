/**
 * Times a leasing board with 1000 stores or 400 customers while it folds and scrolls, and a care
 * board until its first chart shows. The three frame measurements replace the board's answer
 * before logging in, because opening the page requests it. They slow the processor only once the
 * page stands, then wait a second so that loading stays out of the longest frame. The chart
 * measurement slows it first, as loading is what it times.
 */
const PHONE = 4 // a phone's processor is about that much slower
const AREA = '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-zjl/serve-customers/index?zoneId='
const STORE =
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-dz/serve-customers/index?storeId=3101060501&zoneId=310106'
const CARE = '/pages/longCareDropIn/longCareManege/longCareDropIn-zjl/index'

/** 20 regions with 50 stores each, and amounts that take more than the screen's width. */
const figures = {
  effectiveCustNum: 123456,
  enjoymentTotalAmount: 1234567890.5,
  surplusTotalAmount: 987654321.25,
}
/**
 * Store names repeat in every region, so only a storeId such as 3-7 tells two stores apart.
 */
const children = Array.from({ length: 20 }, (_, region) => ({
  ...figures,
  zoneId: region,
  showName: `第${region + 1}区域`,
  children: Array.from({ length: 50 }, (_, store) => ({
    ...figures,
    zoneId: region,
    storeId: `${region}-${store}`,
    storeName: `静安康宁第${store + 1}站`,
  })),
}))

/**
 * The tab bar is the sign that the login went through; `openPage` is called only after it. A route
 * that replaces an answer has to be set before this runs.
 */
async function logInAndOpen({ page, address, logIn }, route) {
  await page.goto(address)
  await logIn('13800000010')
  await page.locator('.tabbar').waitFor()
  await page.evaluate((url) => window.openPage(url), route)
}

/** Folds and unfolds regions, then scrolls all figures sideways. */
async function largeTree(phone) {
  const { page, devtools, slow, longestFrame } = phone
  await page.route('**/leaderHomePageServiceCust', (route) =>
    route.fulfill({ json: { code: 200, data: { ...figures, children } } }),
  )
  await logInAndOpen(phone, AREA)
  const region = page.getByRole('button', { name: '第1区域', exact: true })
  await region.waitFor()
  await page.locator('.page-frame:not(.covered)').evaluate((frame) => frame.scrollTo(0, 400))
  // The box is relative to the screen, so it is read after the scroll above; scrolling later would
  // make the taps miss.
  const { x, y } = await region.boundingBox()
  await slow(PHONE)
  await page.waitForTimeout(1000)
  return longestFrame(async () => {
    // An even number of taps leaves the region as it was before the sideways scroll.
    for (let count = 0; count < 6; count++) {
      await page.touchscreen.tap(x + 40, y + 20) // looking for the button would take the page's time
      await page.waitForTimeout(300)
    }
    // A negative distance moves the content left and shows what lies to the right.
    await devtools.send('Input.synthesizeScrollGesture', {
      x: x + 250,
      y: y + 100,
      xDistance: -400,
      speed: 1500,
    })
  })
}

/** Scrolls down as fast as a thumb does, from the top of what is open. */
async function flickDown({ page, devtools, slow, longestFrame }) {
  await page.locator('.page-frame:not(.covered)').evaluate((frame) => frame.scrollTo(0, 0))
  await slow(PHONE)
  await page.waitForTimeout(1000)
  // 40,000 pixels at 4000 a second take about ten seconds, unless the page ends earlier.
  return longestFrame(() =>
    devtools.send('Input.synthesizeScrollGesture', { x: 195, y: 600, yDistance: -40_000, speed: 4000 }),
  )
}

async function allStores(phone) {
  await phone.page.route('**/leaderHomePageServiceCust', (route) =>
    route.fulfill({ json: { code: 200, data: { ...figures, children } } }),
  )
  await logInAndOpen(phone, AREA)
  await phone.page.getByRole('button', { name: '第1区域', exact: true }).waitFor()
  return flickDown(phone)
}

/** A store whose four adapters have a hundred customers each. */
async function allCustomers(phone) {
  // All four adapters share this list, so each custId from 0 to 99 comes four times in the answer.
  const custInfoDtoList = Array.from({ length: 100 }, (_, at) => ({
    custId: at,
    custName: `客户${at + 1}`,
    documentNum: '310106194502150011',
    phone: '13800240001',
    disabilityGradeName: '重度失能Ⅱ级',
    surplusAmount: 4500,
  }))
  const adapters = Array.from({ length: 4 }, (_, at) => ({
    ...figures,
    aptamerUserId: at,
    aptamerUserName: `适配师${at + 1}`,
    custInfoDtoList,
  }))
  await phone.page.route('**/leaderHomePageServiceCust', (route) =>
    route.fulfill({ json: { code: 200, data: { ...figures, children: adapters } } }),
  )
  await logInAndOpen(phone, STORE)
  await phone.page.getByText('适配师1').waitFor()
  for (const name of await phone.page.locator('button.name[aria-expanded=false]').all()) await name.tap()
  await phone.page.locator('article').first().waitFor({ state: 'attached' })
  return flickDown(phone)
}

/**
 * `watch` installs a script that runs when a page loads, so it must come before the address is
 * opened. Both times count from the start of that load: a chart at 2400 ms and an answer at 1900
 * ms give 500 ms. The difference holds only while `openPage` stays in the same document.
 */
async function firstChart(phone) {
  const { page, slow, watch, seen } = phone
  await watch('svg[aria-label="走势图"]')
  await slow(PHONE)
  await logInAndOpen(phone, CARE)
  const drawn = await seen()
  // Takes the first request whose address ends this way; one with a query after the name would not
  // be found.
  const answered = await page.evaluate(
    () =>
      performance.getEntriesByType('resource').find(({ name }) => name.endsWith('managerHomePageAbove'))
        .responseEnd,
  )
  return drawn - answered
}

export const measurements = [
  {
    name: 'longest frame, folding and scrolling 1000 stores',
    unit: 'ms',
    against: 'plain lines',
    target: 3,
    runs: 3,
    run: largeTree,
  },
  {
    name: 'longest frame, flicking through 1000 stores',
    unit: 'ms',
    against: 'plain lines',
    target: 3,
    runs: 3,
    run: allStores,
  },
  {
    name: "longest frame, flicking through a store's 400 customers",
    unit: 'ms',
    against: 'plain lines',
    target: 3,
    runs: 3,
    run: allCustomers,
  },
  {
    name: "a board's first chart after its figures' answer",
    unit: 'ms',
    against: 'bare page',
    target: 1,
    run: firstChart,
  },
]
