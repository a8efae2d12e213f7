/*
 * Places calls between two browsers, the app's page and a second context that opens the page of
 * the calling phone with the same cookies. A script that runs before the page's own code keeps the
 * WebRTC connections in `peers`, and their statistics show whether pictures and sound really
 * arrive, not just whether the buttons say so. The tests then disturb a call with muting, a late
 * microphone permission, a form on its way or an ended session. The second phone has to be open
 * before it can ring, and the script works from the next load on.
 */
import type { Browser, Page } from '@playwright/test'
import { call, expect, openRoute, shown, test } from './app'
import { logIn } from './hands'

test.use({ account: '13800000016' })

/** The test finds the connections of both browsers by it. */
const keepPeers = () => {
  const peers: RTCPeerConnection[] = []
  // Taken before the global is replaced. Inside the replacement the name would mean the
  // replacement itself, which would then call itself without end.
  const Peer = RTCPeerConnection
  Object.assign(window, {
    peers,
    RTCPeerConnection: function (...settings: never[]) {
      // `push` returns the new length, so the first connection gives 1 and index 0. A function
      // called with `new` that returns an object hands out that object, so the app receives the
      // real connection; an arrow function could not be called that way.
      return peers[peers.push(new Peer(...settings)) - 1]
    },
  })
}

/** Pictures decoded and sound heard so far, from the other side. */
const received = (page: Page) =>
  page.evaluate(async () => {
    // The newest connection belongs to the current call. Before there is one this throws, which
    // `grows` takes as a reason to try again.
    const peer = (window as unknown as { peers: RTCPeerConnection[] }).peers.at(-1)!
    const stats = [...(await peer.getStats()).values()].filter(({ type }) => type === 'inbound-rtp')
    const sum = (name: string) => stats.reduce((total, entry) => total + (entry[name] ?? 0), 0)
    return { pictures: sum('framesDecoded'), sound: sum('totalAudioEnergy') }
  })

/** A second of talk is far above it; a decoder's own noise, which can stay after a microphone is off, far below. */
const AUDIBLE = 1e-4

async function grows(page: Page, wanted: { pictures: boolean; sound: boolean }) {
  // The counters are running totals, so what matters is the difference over a second. Energy going
  // from 0.02 to 0.02005 adds 0.00005 and counts as silence. The repetition gives media time to
  // start, or to run dry after muting.
  await expect(async () => {
    const before = await received(page)
    await page.waitForTimeout(1000)
    const after = await received(page)
    expect({
      pictures: after.pictures > before.pictures,
      sound: after.sound - before.sound > AUDIBLE,
    }).toEqual(wanted)
  }).toPass()
}

async function otherPhone(browser: Browser, page: Page): Promise<Page> {
  // Cookies are copied but no local storage, so the token the app keeps there stays out of this
  // browser.
  const context = await browser.newContext({
    storageState: { cookies: await page.context().cookies(), origins: [] },
  })
  const phone = await context.newPage()
  await phone.addInitScript(keepPeers)
  await phone.goto('/messaging/phone')
  return phone
}

test('both sides hear and see each other, until one mutes or hangs up', async ({ page, browser }) => {
  await page.addInitScript(keepPeers)
  // The page was already loaded when the script was added, and its connections are recorded from
  // this load on.
  await page.reload()
  const phone = await otherPhone(browser, page)
  await phone.getByRole('button', { name: '视频' }).click()
  await shown(page).getByRole('button', { name: '接听' }).tap()
  for (const side of [page, phone]) await grows(side, { pictures: true, sound: true })

  await shown(page).getByRole('button', { name: '麦克风已开' }).tap()
  await shown(page).getByRole('button', { name: '摄像头已开' }).tap()
  await expect(shown(page).getByText('摄像头已关')).toBeVisible()
  await grows(phone, { pictures: false, sound: false })

  // Leaving the screen must not end the call: the button to hang up has to be there afterwards.
  await page.goBack()
  await shown(page).getByRole('button', { name: '挂断' }).tap()
  await expect(page.getByText('已挂断')).toBeVisible()
  await expect(phone.getByText('已挂断')).toBeVisible()
  await expect(shown(page).getByText('首页').first()).toBeVisible()
})

test('a call that was given up while the browser asked for the microphone leaves the next one ringing', async ({
  page,
  browser,
}) => {
  const phone = await otherPhone(browser, page)
  const ring = () => phone.getByRole('button', { name: '语音' }).click()
  await page.evaluate(() => {
    const { mediaDevices } = navigator
    const take = mediaDevices.getUserMedia.bind(mediaDevices)
    const allowed = new Promise<void>((allow) => Object.assign(window, { allow }))
    // Holds back the microphone until the test calls `allow`, the resolver put on the window
    // above. This stretches the moment in which the caller can give up.
    mediaDevices.getUserMedia = (wanted) => allowed.then(() => take(wanted))
  })
  await ring()
  await shown(page).getByRole('button', { name: '接听' }).tap()
  await phone.getByRole('button', { name: '挂断' }).click()
  await expect(page.getByText('值班室已取消')).toBeVisible()
  await ring()
  await page.getByText('邀请你进行通话').waitFor()
  await page.evaluate(() => (window as unknown as { allow: () => void }).allow())
  await page.waitForTimeout(500) // in which the first answer would have opened the call
  await shown(page).getByRole('button', { name: '接听' }).tap()
  await expect(phone.getByText('通话中')).toBeVisible()
})

test('a call that comes in while a form is sent changes nothing about the form', async ({
  page,
  browser,
}) => {
  const phone = await otherPhone(browser, page)
  const filed = () => call<{ data: unknown[] }>(page, '/assistive/center/feedback')
  await openRoute(page, '/pages/mine/suggestion?userName=董晴&phonenumber=13800000016')
  await shown(page).getByPlaceholder('请输入问题描述').fill('签到很慢')
  // The request is held until the call rings, so the call surely falls between sending and answer.
  await page.route('**/center/addFeedback', async (route) => {
    await phone.getByRole('button', { name: '语音' }).click()
    await page.getByText('邀请你进行通话').waitFor()
    await route.continue()
  })
  const answered = page.waitForResponse('**/center/addFeedback')
  await shown(page).getByRole('button', { name: '提交' }).tap()
  await answered
  await phone.getByRole('button', { name: '挂断' }).click()
  await expect(page.getByText('值班室已取消')).toBeVisible()
  await expect(shown(page).getByText('退出登录')).toBeVisible()
  expect((await filed()).data).toHaveLength(1)
})

test('a session that ends during a call begins anew without ending it', async ({ page, browser }) => {
  await page.evaluate(() => localStorage.clear())
  await page.reload()
  await page.getByText('记住密码').tap()
  await logIn(page, '13800000016')
  await expect(page.getByText('首页').first()).toBeVisible()
  await page.reload()
  const phone = await otherPhone(browser, page)
  await phone.getByRole('button', { name: '语音' }).click()
  await shown(page).getByRole('button', { name: '接听' }).tap()
  await expect(phone.getByText('通话中')).toBeVisible()

  await page.evaluate(() => localStorage.setItem('token', '"ended"'))
  // Requests answered with another code are passed over; the wait ends with the first one that the
  // renewed session gets through.
  const isBack = page.waitForResponse(
    async (answer) => answer.url().includes('getInfo') && (await answer.json()).code === 200,
  )
  await openRoute(page, '/pages/mine/index')
  await isBack
  await shown(page).getByRole('button', { name: '挂断' }).tap()
  await expect(phone.getByText('已挂断')).toBeVisible()
})
