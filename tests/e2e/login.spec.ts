/** The login form, what it remembers, and the update that it can offer. */
import type { Page } from '@playwright/test'
import { SAMPLE_PASSWORD } from '../../backend/users.ts'
import { expect, loseAnswer, openPages, shown, test } from './app'
import { logIn } from './hands'

test.use({ account: '' })

/**
 * The account field stands for the whole form: seen, it tells that the login page is open, and its
 * value tells whether an account is remembered.
 */
const form = (page: Page) => page.getByPlaceholder('请输入账号')

test('a refused login keeps the form, and some companies ask for their watchword', async ({ page }) => {
  await logIn(page, '13800000015', 'wrong')
  await expect(page.getByText('账号或密码错误')).toBeVisible()
  // Only the password is replaced before the next attempt, so the account and the agreement have
  // to have outlived the refusal.
  await page.getByPlaceholder('请输入密码').fill(SAMPLE_PASSWORD)
  await page.getByRole('button', { name: '登 录' }).tap()

  const submit = page.getByRole('button', { name: '提交' })
  const fields = page.locator('textarea')
  await submit.tap()
  await expect(page.getByText('请输入企业愿景')).toBeVisible()
  // Listing the fields does not wait for them; the message awaited just above makes sure that they
  // are there.
  for (const field of await fields.all()) {
    const expected = (await field.getAttribute('placeholder'))!
    // Each placeholder holds the text that is asked for. Its commas and full stops become line
    // breaks, so "甲，乙。" is typed as two lines, and it has to be accepted.
    await field.fill(expected.replace(/[，。]/g, '\n')) // punctuation does not count
  }
  await page.goBack()
  await expect(submit).toBeHidden()
  await page.getByRole('button', { name: '登 录' }).tap() // what was typed is still there
  await submit.tap()
  await expect(page.getByText('长护上门')).toBeVisible()
})

test('a remembered account logs in by itself, also after a login without any answer', async ({ page }) => {
  await page.getByText('记住密码').tap()
  await logIn(page, '13800000007')
  await expect(page.getByText('数据看板')).toBeVisible()

  // Without the token the page has to log in again on reload, from what it remembers.
  await page.evaluate(() => localStorage.removeItem('token'))
  await page.route('**/auth/login', (route) => route.abort())
  await page.reload()
  await expect(page.getByText('网络异常，请检查网络连接')).toBeVisible()
  // The second reload gets through. It only reaches the home if the failed attempt before it did
  // not forget the account.
  await page.unroute('**/auth/login')
  await page.reload()
  await expect(page.getByText('数据看板')).toBeVisible()
})

test('who logs out is forgotten, also when the first answer is lost or none comes', async ({ page }) => {
  // Logs in and out again, up to the message about the network, which both rounds meet because
  // each has its logout call disturbed beforehand.
  const logOut = async () => {
    await logIn(page, '13800000007')
    await page.getByText('个人信息').tap()
    await page.getByRole('button', { name: '退出登录' }).tap()
    await page.getByRole('button', { name: '确认' }).tap()
    await expect(page.getByText('网络异常，请检查网络连接')).toBeVisible()
  }
  await page.getByText('记住密码').tap()
  // Disturbs one logout only, so the second confirmation below reaches the back end.
  await page.route('**/auth/logout', loseAnswer, { times: 1 })
  await logOut()
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(form(page)).toHaveValue('')

  // Ticked anew, as the second round needs something to forget. This time no logout is ever
  // answered, and nothing is confirmed again before the reload.
  await page.getByText('记住密码').tap()
  await page.route('**/auth/logout', (route) => route.abort())
  await logOut()
  await page.reload()
  await expect(form(page)).toBeVisible()
  expect(await page.evaluate(() => localStorage.getItem('password'))).toBeNull()
})

test('a back end that ends every session at once is not asked for ever', async ({ page }) => {
  let logins = 0
  await page.route('**/auth/login', (route) => (logins++, route.continue()))
  await page.getByText('记住密码').tap()
  await logIn(page, '13800000007')
  await expect(page.getByText('数据看板')).toBeVisible()
  // The login keeps working while the home's call reports an ended session each time, which could
  // send the page round in circles.
  await page.route('**/menu/homePage', (route) => route.fulfill({ json: { code: 401 } }))
  await page.reload()
  await expect(form(page)).toBeVisible()
  // That no further login comes cannot be awaited, so the test gives it three seconds to happen.
  await page.waitForTimeout(3000)
  expect(logins).toBe(2) // by hand, and once by itself
  // Exact, so a second login page on top of the first would fail as well.
  expect(await openPages(page)).toEqual(['pages/index/index', 'pages/login/index'])
})

test('a forced update has to be tried, and holds nobody up who has it or cannot have it', async ({
  page,
}) => {
  const data = { androidVersion: '1.7.12', showPrompt: true, androidForceUpdate: true }
  // Read anew for each answer of the route below; assigning another address later changes the
  // offer without a new route.
  let address = '/api/app/package/broken.wgt'
  await page.route('**/verifyAppVersion*', (route) =>
    route.fulfill({ json: { code: 200, data: { ...data, hostUrl4: address } } }),
  )
  let goOn = () => {}
  // A promise runs its function at once, so goOn is the real release before the download can be
  // asked for. Until it is called, the download stays under way.
  const pressed = new Promise<void>((resolve) => (goOn = resolve))
  await page.route('**/broken.wgt', async (route) => {
    await pressed
    await route.continue()
  })
  await page.reload()
  const confirm = page.getByRole('button', { name: '确认' })
  const decline = page.getByRole('button', { name: '取消' })
  const offer = page.getByText('发现新版本 1.7.12')
  const download = page.getByText('下载中,请勿关闭软件...')
  await expect(offer).toBeVisible()
  await expect(decline).toBeHidden()
  // Going back neither starts the download nor closes the offer, since the offer's button is
  // tapped right after.
  await page.goBack()
  await expect(download).toBeHidden()
  await confirm.tap()
  await expect(download).toBeVisible()
  await page.goBack()
  await expect(download).toBeVisible()
  goOn()
  await expect(page.getByText('下载失败')).toBeVisible()
  // One failed attempt is enough: the offer goes away although the update is forced.
  await expect(offer).toBeHidden()

  address = '/api/app/package/orvanta.wgt'
  await page.reload()
  await confirm.tap()
  await expect(page.getByText('更新完成请重新打开app')).toBeVisible()
  await confirm.tap()
  await decline.tap()
  // The back end still announces the same version here, and the login must get through
  // nevertheless.
  await logIn(page, '13800000007')
  await expect(page.getByText('数据看板')).toBeVisible()

  // where the session ended on the home there is nothing to lose by a restart
  await page.request.post('/api/auth/endSession')
  await page.reload()
  await expect(offer).toBeVisible()
})

test('a forced update also stops who logs in or reads the agreement before it is known', async ({ page }) => {
  const data = {
    androidVersion: '1.7.12',
    showPrompt: true,
    androidForceUpdate: true,
    hostUrl4: '/api/app/package/broken.wgt',
  }
  let tell = () => {}
  await page.route('**/verifyAppVersion*', async (route) => {
    // Each version request puts its own release into tell, so a call of tell answers the latest
    // one. Before the first request it does nothing.
    await new Promise<void>((resolve) => (tell = resolve))
    await route.fulfill({ json: { code: 200, data } })
  })
  const agreement = page.getByRole('button', { name: '用户隐私协议' })
  const offer = page.getByText('发现新版本 1.7.12')
  const known = () => {
    // Listening has to start before the release, or the answer could slip by.
    const answer = page.waitForResponse('**/verifyAppVersion*')
    tell()
    return answer
  }
  await page.reload()
  await agreement.tap()
  await expect(shown(page)).toHaveAttribute('data-route', 'pages/login/userPrivacyAgreement')
  await known()
  await page.goBack()
  await expect(offer).toBeVisible()

  await page.reload()
  // The login's answer is fetched but kept back until the version is known and the offer stands.
  // So the page gets the login's success last, with the offer already open, and must not move on
  // to the home.
  await page.route('**/auth/login', async (route) => {
    const response = await route.fetch()
    await expect(agreement).toBeDisabled()
    await known()
    await expect(offer).toBeVisible()
    await route.fulfill({ response })
  })
  await logIn(page, '13800000007')
  await expect(page.locator('.mask')).toBeHidden() // the login has been answered
  await expect(page.getByText('数据看板')).toBeHidden()
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(page.getByText('数据看板')).toBeVisible()
})
