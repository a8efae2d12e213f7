/** A phone's processor is about that much slower. */
const PHONE = 4

/** A phone that has never seen the application, on its address; `slow` is how much slower its processor runs. */
export async function phoneOf(browser, address) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    geolocation: { longitude: 121.4737, latitude: 31.2304 },
    permissions: ['geolocation'],
  })
  const page = await context.newPage()
  // with a console that listens every line costs another reading of the whole script: no phone has one
  await page.addInitScript(() => (console.log = () => {}))
  const devtools = await context.newCDPSession(page)
  const slow = (rate) => devtools.send('Emulation.setCPUThrottlingRate', { rate })

  /**
   * `seen` gives the milliseconds since the page began to load at which the element that `watch` names was first on screen
   * and the page idle again. The page tells it by itself: a question to it would take some of the time that is measured.
   */
  await devtools.send('Runtime.enable')
  await devtools.send('Runtime.addBinding', { name: 'tellSeen' })
  const told = new Promise((tell) =>
    devtools.on('Runtime.bindingCalled', ({ payload }) => tell(Number(payload))),
  )
  const seen = () => told
  const watch = (selector) =>
    page.addInitScript((wanted) => {
      const look = () => {
        if (!document.querySelector(wanted)) return requestAnimationFrame(look)
        requestAnimationFrame(() => setTimeout(() => window.tellSeen(String(performance.now()))))
      }
      requestAnimationFrame(look)
    }, selector)

  /** The longest time between two frames while something is done, in milliseconds. */
  async function longestFrame(action) {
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
    await action()
    return page.evaluate(() => {
      cancelAnimationFrame(window.measuring)
      return window.longest
    })
  }

  /**
   * How long a slow phone would work without a pause while something is done, in milliseconds. It is told by the
   * processor's time, which nothing else on the machine adds to: for pages that `slow` has not slowed.
   */
  async function longestTask(action) {
    await browser.startTracing(page, { categories: ['toplevel', 'devtools.timeline', '__metadata'] })
    await action()
    const { traceEvents } = JSON.parse((await browser.stopTracing()).toString())
    const threadOf = ({ pid, tid }) => `${pid}/${tid}`
    const main = traceEvents.filter(({ args }) => args?.name === 'CrRendererMain').map(threadOf)
    const tasks = traceEvents.filter((event) => event.tdur && main.includes(threadOf(event)))
    return (Math.max(...tasks.map(({ tdur }) => tdur)) / 1000) * PHONE
  }

  async function logIn(account = '13800000000') {
    await page.getByPlaceholder('请输入账号').fill(account)
    await page.getByPlaceholder('请输入密码').fill('Orvanta2027')
    await page.getByText('已阅读并同意').tap()
    await page.getByRole('button', { name: '登 录' }).tap()
  }

  return { address, context, page, devtools, slow, watch, seen, longestFrame, longestTask, logIn }
}
