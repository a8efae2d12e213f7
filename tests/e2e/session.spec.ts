/** What an ended session leaves to whom. */
import { expect, openPages, openRoute, shown, test } from './app'
import { logIn } from './hands'

test('after an ended session its user goes on where it was, and nobody else finds anything of it', async ({
  page,
}) => {
  const endSession = () => page.request.post('/api/auth/endSession')
  const form = page.getByPlaceholder('请输入账号')
  const AREA = 'pages/longCareDropIn/longCareManege/longCareDropIn-hly'
  const open = ['pages/index/index', `${AREA}/index`, `${AREA}/customerPage/myCustomer/myCustomer`]
  await expect(page.getByText('长护上门')).toBeVisible()
  await endSession()
  await page.getByText('工作台').tap() // asks the back end several things at once
  await expect(page.getByText('登录失效，请重新登录')).toBeVisible()
  expect(await openPages(page)).toEqual(['pages/index/index', 'pages/login/index'])
  const asked: string[] = []
  page.on('request', (request) => asked.push(request.url()))
  await logIn(page, '13800000001')

  await page.getByText('首页').last().tap()
  await expect(page.getByText('长护上门')).toBeVisible()
  for (const figures of ['statisticsScore', 'statisticsTaskCount'])
    expect(asked.filter((url) => url.endsWith(figures))).toHaveLength(1)
  await endSession()
  await page.getByText('长护上门').tap() // a page that opens asks for its figures, and so does one that shows again
  await expect(form).toBeVisible()
  asked.length = 0
  await logIn(page, '13800000001')
  await expect(form).toBeHidden()
  await openRoute(page, `/${open[2]}`)
  await expect(page.getByText('姓名：陈桂芳')).toBeVisible()
  for (const figures of ['findCareOrderCount', 'getPoint', 'order/homePage'])
    expect(asked.filter((url) => url.endsWith(figures))).toHaveLength(1)
  await page.getByPlaceholder('输入姓名查找').fill('刘德顺')
  await endSession()
  await page.getByRole('button', { name: '搜索' }).tap()
  await expect(form).toBeVisible()
  const depth = await page.evaluate(() => history.state.depth)
  for (let presses = 0; presses < 15; presses++) {
    await page.goBack()
    await page.waitForFunction((before) => history.state.depth === before, depth)
  }
  // two presses, of which the browser tells together
  await page.evaluate(() => {
    const told = new Promise((resolve) => addEventListener('popstate', resolve, { once: true }))
    history.go(-2)
    return told.then(() => undefined)
  })
  await page.waitForFunction((before) => history.state.depth === before, depth, { timeout: 5000 })
  expect(await openPages(page)).toEqual([...open, 'pages/login/index'])
  await logIn(page, '13800000001')
  await expect(page.getByText('姓名：刘德顺')).toBeVisible()
  await expect(page.getByText('姓名：陈桂芳')).toBeHidden()
  expect(await openPages(page)).toEqual(open)

  await endSession()
  await page.getByRole('button', { name: '搜索' }).tap()
  await logIn(page, '13800000008')
  await expect(form).toBeHidden()
  expect(await openPages(page)).toEqual(['pages/index/index'])
})

test('who has to choose a new password then goes on where the session ended', async ({ page }) => {
  const open = await openPages(page)
  await page.request.post('/api/auth/endSession')
  await page.getByText('工作台').tap()
  await page.getByText('忘记密码?').tap()
  await page.getByPlaceholder('请输入手机号').fill('13800000001')
  await page.getByText('获取验证码').tap()
  await page.getByPlaceholder('请输入验证码').fill('246810')
  const fields = shown(page).locator('[type=password]')
  for (const field of await fields.all()) await field.fill('Orvanta2028')
  await page.getByRole('button', { name: '修改密码' }).tap()
  await expect(page.getByPlaceholder('请输入账号')).toBeVisible()
  await logIn(page, '13800000001', 'Orvanta2028')
  await expect(page.getByPlaceholder('请输入账号')).toBeHidden()
  expect(await openPages(page)).toEqual(open)
})
