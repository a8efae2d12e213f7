/**
 * Measures a map with 2000 staff: the wait for new markers after a zoom, and the longest task
 * while dragging, listing and going to an order. Each measurement starts with `openMap`, which
 * leaves the processor at full speed. Only `gather` slows it, since it reads the clock;
 * `longestTask` multiplies processor time by four itself, and slowing the page too would count the
 * phone twice.
 */
const PHONE = 4 // a phone's processor is about that much slower
const COUNT = 2000
/**
 * Longitude, then latitude. Remainders scatter the staff around it alike in every run: number 1
 * gets 7919 % 4000 = 3919, which is (0.9798 - 0.5) * 0.42, or 0.2015 degrees to the east.
 */
const CENTRE = [121.4737, 31.2304]

/** Staff all over a city of 40 kilometres. */
const staff = Array.from({ length: COUNT }, (_, at) => ({
  userId: at,
  name: `员工${at}`,
  phonenumber: '13800000000',
  lng: CENTRE[0] + (((at * 7919) % 4000) / 4000 - 0.5) * 0.42,
  lat: CENTRE[1] + (((at * 104729) % 3600) / 3600 - 0.5) * 0.36,
  careStatus: at % 2,
}))

async function openMap({ page, address, logIn }) {
  await page.route('**/listOnlineUsers', (route) => route.fulfill({ json: { code: 200, data: staff } }))
  await page.goto(address)
  await logIn('13800000007')
  await page.locator('.tabbar').waitFor()
  await page.evaluate((url) => window.openPage(url), '/pages/workBench/taskFollowUp/addNewFollowUpList')
  await page.locator('.marks i').first().waitFor()
  await page.waitForTimeout(4000) // the application fetches ahead what its user may open next
}

/** From the end of a zoom until the new markers stand, over as much of the city as shows. */
async function gather(phone) {
  await openMap(phone)
  await phone.slow(PHONE)
  const { page } = phone
  const zoomOut = async () => {
    const { x, y } = await page.locator('.leaflet-control-zoom-out').boundingBox()
    await page.touchscreen.tap(x + 20, y + 20)
    await page.waitForTimeout(2500)
  }
  // These zooms come before the observers, so only the fourth is timed.
  for (let zoom = 0; zoom < 3; zoom++) await zoomOut()
  await page.evaluate(() => {
    const pane = document.querySelector('.leaflet-map-pane')
    // Leaflet keeps this class on the pane while a zoom is animated. The first change that leaves
    // the pane without it is the end, and `??=` ignores later ones.
    new MutationObserver(() => {
      if (!pane.classList.contains('leaflet-zoom-anim')) window.zoomed ??= performance.now()
    }).observe(pane, { attributes: true, attributeFilter: ['class'], attributeOldValue: true })
    // Each change of the markers overwrites the time, so the last one counts. The timeout within a
    // frame lets that frame be drawn first.
    new MutationObserver(() =>
      requestAnimationFrame(() => setTimeout(() => (window.drawn = performance.now()))),
    ).observe(document.querySelector('.marks'), { childList: true })
    window.zoomed = undefined
  })
  await zoomOut()
  return page.evaluate(() => window.drawn - window.zoomed)
}

async function drag(phone) {
  await openMap(phone)
  const flick = {
    x: 195,
    y: 600,
    xDistance: 150,
    yDistance: -250,
    speed: 800,
    repeatCount: 3,
    preventFling: false,
    gestureSourceType: 'touch',
  }
  return phone.longestTask(() => phone.devtools.send('Input.synthesizeScrollGesture', flick))
}

async function list(phone) {
  await openMap(phone)
  const { x, y } = await phone.page.getByText('列表模式').boundingBox()
  return phone.longestTask(async () => {
    await phone.page.touchscreen.tap(x + 10, y + 10)
    await phone.page.locator('article').first().waitFor()
    await phone.page.waitForTimeout(800)
  })
}

async function follow(phone) {
  await openMap(phone)
  const { page } = phone
  // A click sent from the page reaches the marker even where another covers it or it lies off
  // screen.
  await page
    .locator('.marks i')
    .last()
    .evaluate((marker) => marker.click())
  const button = page.getByRole('button', { name: '去跟单' })
  await button.waitFor()
  // Lets the work of opening the profile end before the trace begins.
  await page.waitForTimeout(2000)
  const { x, y } = await button.boundingBox()
  return phone.longestTask(async () => {
    await page.touchscreen.tap(x + 30, y + 20)
    await page.waitForTimeout(1500)
  })
}

/**
 * With the factor of four in `longestTask`, 50 ms allow 12.5 ms of processor time on this machine.
 */
const task = { unit: 'ms', target: 50, runs: 3 }
export const measurements = [
  { name: 'end of a zoom to the markers of 2000 staff', unit: 'ms', target: 700, runs: 3, run: gather },
  { ...task, name: 'longest task, dragging a map of 2000 staff', run: drag },
  { ...task, name: 'longest task, a list of 2000 staff', run: list },
  { ...task, name: 'longest task, from a profile to the order of one of 2000 staff', run: follow },
]
