/** The way from page to page, and what comes between. */
import { expect, openPages, openRoute, test } from './app'

test.use({ account: '13800000006' })

test('a manager opens a board from the home menu and comes back by every way', async ({ page }) => {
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
  await page.evaluate(() => {
    const push = history.pushState
    history.pushState = function (...entry) {
      // browsers skip such entries, so that the key would end the application from any page
      if (window.event?.type !== 'click') throw new Error('an entry was added without a touch')
      push.apply(this, entry)
    }
  })
  await openRoute(page, '/pages/mine/index')
  await page.getByText('退出登录').tap()
  await page.goBack()
  await expect(page.getByText('确定要退出登录吗？')).toBeHidden()
  expect(await openPages(page)).toEqual(['pages/index/index', 'pages/mine/index'])
  await page.goBack()
  expect(await openPages(page)).toEqual(['pages/index/index'])

  await page.route('**/assets/*', () => {})
  // no menu of a manager leads there, so that its code has not been fetched ahead
  const opening = openRoute(page, '/pages/driverManage/recycleGoods/disinfectionPickup')
  await expect(page.getByText('加载中')).toBeVisible()
  await page.goBack()
  await opening
  await expect(page.getByText('加载中')).toBeHidden()
  expect(await openPages(page)).toHaveLength(1)
  await page.goBack()
  await expect(page).toHaveURL('about:blank')
})

test('the back key leaves no step that has begun', async ({ page }) => {
  let answer = () => {}
  const held = new Promise<void>((resolve) => (answer = resolve))
  await page.route('**/auth/logout', async (route) => {
    await held
    await route.continue()
  })
  await openRoute(page, '/pages/mine/index')
  await page.getByText('退出登录').tap()
  await page.getByRole('button', { name: '确认' }).tap()
  const cover = page.getByText('退出登录中')
  await expect(cover).toBeVisible()
  await page.goBack()
  await expect(cover).toBeVisible()
  expect(await openPages(page)).toEqual(['pages/index/index', 'pages/mine/index'])
  answer()
  await expect(page.getByPlaceholder('请输入账号')).toBeVisible()
})

test('what a lost network keeps back can be asked for again, from the first file to the menu', async ({
  page,
}) => {
  const again = page.getByText('加载失败，点击重试')
  const lose = (url: string) => page.route(url, (route) => route.abort())
  await lose('**/assets/*')
  await page.reload()
  await expect(again).toBeVisible()
  await page.unroute('**/assets/*')
  await lose('**/menu/homePage')
  await again.tap()
  await expect(again).toBeVisible()
  await page.unroute('**/menu/homePage')
  await again.tap()
  await expect(page.getByText('数据看板')).toBeVisible()

  const start = await page.locator('script[src]').first().getAttribute('src')
  await page.route('**/assets/*.js', (route) =>
    route.request().url().endsWith(start!) ? route.continue() : route.abort(),
  )
  await page.reload({ waitUntil: 'commit' })
  const lost: string[] = []
  page.on('requestfailed', (request) => lost.push(request.resourceType()))
  await expect(again).toBeVisible()
  await page.unroute('**/assets/*.js')
  await again.tap()
  await expect(page.getByText('数据看板')).toBeVisible()
  expect(lost).not.toContain('script') // most browsers never ask again for a module that they have lost
})

test('a start that fails can be tried again', async ({ browser, baseURL }) => {
  const page = await browser.newPage({ baseURL })
  await page.addInitScript(() => {
    if (window.name) return
    window.name = 'tried' // outlives the next start
    Object.defineProperty(window, 'localStorage', {
      get: () => {
        throw new Error('closed')
      },
    })
  })
  await page.goto('/')
  await page.getByText('加载失败，点击重试').tap()
  await expect(page.getByText('数据看板')).toBeVisible()
})

test('a menu that does not load takes no role away', async ({ page }) => {
  await expect(page.getByText('CRM管理')).toBeVisible()
  await page.route('**/menu/homePage', (route) => route.abort())
  await page.reload()
  await page.getByText('工作台').tap()
  await page.getByRole('button', { name: 'CRM' }).first().tap() // tasks below can have one too
  await expect(page.locator('[data-route="pages/crmManage/index"]')).toBeVisible()
})
