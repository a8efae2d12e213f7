import { expect, test, type Page } from '@playwright/test'
import { openRoute } from './care'

const PASSWORD = 'Orvanta2027'
const form = (page: Page) => page.getByPlaceholder('请输入账号')
const openPages = (page: Page) =>
  page.locator('.page-frame').evaluateAll((frames) => frames.map((frame) => frame.getAttribute('data-route')))

async function logIn(page: Page, account: string, password = PASSWORD) {
  await form(page).fill(account)
  await page.getByPlaceholder('请输入密码').fill(password)
  await page.getByText('已阅读并同意').tap()
  await page.getByRole('button', { name: '登 录' }).tap()
}

test('a refused login keeps the form, and some companies ask for their watchword', async ({ page }) => {
  await page.goto('/')
  await logIn(page, '13800000015', 'wrong')
  await expect(page.getByText('账号或密码错误')).toBeVisible()
  await page.getByPlaceholder('请输入密码').fill(PASSWORD)
  await page.getByRole('button', { name: '登 录' }).tap()

  const submit = page.getByRole('button', { name: '提交' })
  const fields = page.locator('textarea')
  await submit.tap()
  await expect(page.getByText('请输入企业愿景')).toBeVisible()
  for (const field of await fields.all()) {
    const expected = (await field.getAttribute('placeholder'))!
    await field.fill(expected.replace(/[，。]/g, '\n')) // punctuation does not count
  }
  await submit.tap()
  await expect(page.getByText('长护上门')).toBeVisible()
})

test('a manager opens a board from the home menu and comes back by every way', async ({ page }) => {
  await page.goto('/')
  await logIn(page, '13800000006')
  await page.getByText('数据看板').tap()
  await expect(page.getByText('长护看板')).toBeVisible()
  await page.getByText('排行榜').tap()
  await expect(page.locator('[data-route="pages/ranking/ranking"]')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('长护看板')).toBeVisible()
  await page.getByRole('button', { name: '返回' }).first().tap()
  await expect(page.getByText('首页').first()).toBeVisible()
  expect(await openPages(page)).toEqual(['pages/index/index'])
})

test('the back key closes a pop-up, then its page, gives up a page on its way, and ends the application', async ({
  page,
}) => {
  await page.addInitScript(() => {
    const push = history.pushState
    history.pushState = function (...entry) {
      // browsers skip such entries, so that the key would end the application from any page
      if (window.event?.type !== 'click') throw new Error('an entry was added without a touch')
      push.apply(this, entry)
    }
  })
  const failures: Error[] = []
  page.on('pageerror', (error) => failures.push(error))
  await page.goto('/')
  await logIn(page, '13800000018')
  await page.getByText('长护上门').waitFor()
  await openRoute(page, '/pages/mine/index')
  await page.getByText('退出登录').tap()
  await page.goBack()
  await expect(page.getByText('确定要退出登录吗？')).toBeHidden()
  expect(await openPages(page)).toEqual(['pages/index/index', 'pages/mine/index'])
  await page.goBack()
  expect(await openPages(page)).toEqual(['pages/index/index'])

  await page.route('**/assets/*', () => {})
  await page.getByText('长护上门').tap()
  await expect(page.getByText('加载中')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('加载中')).toBeHidden()
  expect(await openPages(page)).toHaveLength(1)
  await page.goBack()
  await expect(page).toHaveURL('about:blank')
  expect(failures).toEqual([])
})

test('after an ended session its user goes on where it was, and nobody else finds anything of it', async ({
  page,
  request,
}) => {
  const endSession = () => request.post('/api/auth/endSession?phone=13800000018')
  const AREA = 'pages/longCareDropIn/longCareManege/longCareDropIn-hly'
  const open = ['pages/index/index', `${AREA}/index`, `${AREA}/customerPage/myCustomer/myCustomer`]
  await page.goto('/')
  await logIn(page, '13800000018')
  await expect(page.getByText('长护上门')).toBeVisible()
  await endSession()
  await page.getByText('工作台').tap()
  await page.getByText('首页').last().tap() // asks the back end three things at once
  await expect(page.getByText('登录失效，请重新登录')).toBeVisible()
  expect(await openPages(page)).toEqual(['pages/index/index', 'pages/login/index'])
  await logIn(page, '13800000018')

  await page.getByText('长护上门').tap()
  await openRoute(page, `/${open[2]}`)
  await page.getByPlaceholder('输入姓名查找').fill('刘德顺')
  await endSession()
  await page.getByRole('button', { name: '搜索' }).tap()
  await expect(form(page)).toBeVisible()
  for (let presses = 0; presses < 15; presses++) await page.goBack()
  expect(await openPages(page)).toEqual([...open, 'pages/login/index'])
  await logIn(page, '13800000018')
  await expect(page.getByText('姓名：刘德顺')).toBeVisible()
  await expect(page.getByText('姓名：陈桂芳')).toBeHidden()
  expect(await openPages(page)).toEqual(open)

  await endSession()
  await page.getByRole('button', { name: '搜索' }).tap()
  await logIn(page, '13800000008')
  await expect(form(page)).toBeHidden()
  expect(await openPages(page)).toEqual(['pages/index/index'])
})

test('a back end that ends every session at once is not asked for ever', async ({ page }) => {
  let logins = 0
  await page.route('**/auth/login', (route) => (logins++, route.continue()))
  await page.goto('/')
  await page.getByText('记住密码').tap()
  await logIn(page, '13800000007')
  await expect(page.getByText('数据看板')).toBeVisible()
  await page.route('**/menu/homePage', (route) => route.fulfill({ json: { code: 401 } }))
  await page.reload()
  await expect(form(page)).toBeVisible()
  await page.waitForTimeout(3000)
  expect(logins).toBe(2) // by hand, and once by itself
  expect(await openPages(page)).toEqual(['pages/index/index', 'pages/login/index'])
})

test('a remembered account logs in by itself, also after a login without any answer', async ({ page }) => {
  await page.goto('/')
  await page.getByText('记住密码').tap()
  await logIn(page, '13800000007')
  await expect(page.getByText('数据看板')).toBeVisible()

  await page.evaluate(() => localStorage.removeItem('token'))
  await page.route('**/auth/login', (route) => route.abort())
  await page.reload()
  await expect(page.getByText('网络异常，请检查网络连接')).toBeVisible()
  await page.unroute('**/auth/login')
  await page.reload()
  await expect(page.getByText('数据看板')).toBeVisible()
})

test('a forced update is asked for until it has come, and holds nobody up who has it', async ({ page }) => {
  const data = { androidVersion: '1.7.12', showPrompt: true, androidForceUpdate: true }
  let address = '/api/app/package/broken.wgt'
  await page.route('**/verifyAppVersion*', (route) =>
    route.fulfill({ json: { code: 200, data: { ...data, hostUrl4: address } } }),
  )
  let goOn = () => {}
  const pressed = new Promise<void>((resolve) => (goOn = resolve))
  await page.route('**/broken.wgt', async (route) => {
    await pressed
    await route.continue()
  })
  await page.goto('/')
  const confirm = page.getByRole('button', { name: '确认' })
  const decline = page.getByRole('button', { name: '取消' })
  await confirm.tap()
  const download = page.getByText('下载中,请勿关闭软件...')
  await expect(download).toBeVisible()
  await page.goBack()
  await expect(download).toBeVisible()
  goOn()
  await expect(page.getByText('下载失败')).toBeVisible()
  await expect(page.getByText('发现新版本 1.7.12')).toBeVisible()
  await expect(decline).toBeHidden()

  address = '/api/app/package/orvanta.wgt'
  await page.reload()
  await confirm.tap()
  await expect(page.getByText('更新完成请重新打开app')).toBeVisible()
  await confirm.tap()
  await decline.tap()
  await logIn(page, '13800000007')
  await expect(page.getByText('数据看板')).toBeVisible()
})

test('what a lost network keeps back can be asked for again, from the first file to the menu', async ({
  page,
}) => {
  const again = page.getByText('加载失败，点击重试')
  const lose = (url: string) => page.route(url, (route) => route.abort())
  await lose('**/assets/*')
  await page.goto('/')
  await expect(again).toBeVisible()
  await page.unroute('**/assets/*')
  await again.tap()
  await expect(form(page)).toBeVisible()

  await lose('**/menu/homePage')
  await logIn(page, '13800000011')
  await expect(again).toBeVisible()
  await page.unroute('**/menu/homePage')
  await again.tap()
  await expect(page.getByText('仓库管理')).toBeVisible()

  const start = await page.locator('script[src]').first().getAttribute('src')
  await page.route('**/assets/*.js', (route) =>
    route.request().url().endsWith(start!) ? route.continue() : route.abort(),
  )
  await page.reload()
  await expect(again).toBeVisible()
  await page.unroute('**/assets/*.js')
  await again.tap()
  await expect(page.getByText('仓库管理')).toBeVisible()
})
