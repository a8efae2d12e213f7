/** Steps whose answer never comes, while their page is left or the phone ends the application: one record each. */
import { button, call, expect, loseAnswer, openRoute, shown, test } from './app'
import { openOrder } from './visits'

test.describe('the sales person', () => {
  test.use({ account: '13800000005' })

  test('leaves a return visit in doubt, and opens it again', async ({ page }) => {
    const custId = '50027'
    const form = `/pages/assistiveLease/assistiveLeaseManage/components/visitRegistration?custId=${custId}`
    await openRoute(page, form)
    await shown(page).getByPlaceholder('请输入本次回访备注').fill('用量还有，下周联系')
    let sent = 0
    await page.route('**/adapt/followUpAdd', (route) => {
      sent++
      return loseAnswer(route)
    })
    let isLineDown = false
    await page.route('**/remarksAndEnjoy/*', (route) => (isLineDown ? route.abort() : route.continue()))
    page.on('request', (request) => (isLineDown ||= request.url().endsWith('/followUpAdd')))
    await button(page, '提交').tap()
    await expect(page.getByText('还不知道是否成功')).toBeVisible()

    await page.goBack()
    await expect(shown(page).getByText('还不知道是否提交成功')).toBeVisible()
    await button(page, '离开').tap()
    isLineDown = false
    await openRoute(page, form)
    await expect(shown(page).getByText('上一次已经提交成功')).toBeVisible()
    await shown(page).getByRole('dialog').getByRole('button', { name: '返回' }).tap()
    await expect(shown(page)).toHaveAttribute('data-route', 'pages/index/index')
    expect(sent).toBe(1)
    expect(await page.evaluate(() => localStorage.doubts)).not.toContain(custId)
  })
})

test.describe('the warehouse', () => {
  test.use({ account: '13800000011' })

  test('starts the application anew while devices are taken, and takes them once', async ({ page }) => {
    const movements = async () => {
      const query = { warehouseId: '601', pageNum: 1, pageSize: 50 }
      return (await call<{ total: number }>(page, '/assistive/allo/operationDetail', query)).total
    }
    async function choosePoint() {
      await openRoute(page, '/pages/assistiveManage/outbound')
      await shown(page).getByRole('button', { name: '配送点：' }).first().tap()
      await shown(page).getByRole('dialog').getByText('康宁路配送点', { exact: true }).tap()
    }
    const before = await movements()
    await choosePoint()
    await shown(page).getByRole('button', { name: '成人纸尿裤' }).tap()
    await shown(page).getByRole('button', { name: 'M码' }).first().tap()
    await shown(page).getByLabel('数量').fill('2')
    const stored = new Promise<void>((resolve) => {
      void page.route('**/allo/outbound', async (route) => {
        await route.fetch()
        resolve()
      })
    })
    await button(page, '确认').tap()
    await stored
    // noted before it went out: the phone can end the application without a word
    expect(await page.evaluate(() => localStorage.doubts)).toContain('stock/601')

    await page.reload()
    await shown(page).waitFor()
    await choosePoint()
    await expect(shown(page).getByText('上一次已经提交成功')).toBeVisible()
    expect(await movements()).toBe(before + 1)
  })
})

test.describe('the nurse', () => {
  test('leaves a visit while its sign-out is in doubt, and is asked for the needs survey all the same', async ({
    page,
  }) => {
    await page.getByText('长护上门').tap()
    await page.route('**/order/findCareOrderById', async (route) => {
      const { data, ...answer } = await (await route.fetch()).json()
      await route.fulfill({ json: { ...answer, data: { ...data, implStatus: isSignedOut ? 3 : 2 } } })
    })
    await page.route('**/nursing/checkPosition', (route) => {
      isSignedOut = isLineDown = true
      return route.abort()
    })
    let isSignedOut = false
    let isLineDown = false
    await page.route('**/api/**', (route) => (isLineDown ? route.abort() : route.fallback()))
    await openOrder(page, 'execute', '陈桂芳', '&implStatus=2')
    await button(page, '签退').tap()
    await expect(shown(page).getByText('没有收到回复')).toBeVisible()

    isLineDown = false
    await page.reload()
    await page.getByText('长护上门').tap()
    await expect(page.getByText('请完善需求调研')).toBeVisible()
    await page.goBack()
    await expect(shown(page)).toHaveAttribute('data-route', 'pages/questionnaireSurvey/index')
  })
})
