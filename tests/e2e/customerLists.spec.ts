/** The sales person's customers: found by filters, booked, looked up and left again. */
import type { Page } from '@playwright/test'
import { card, expect, loseAnswer, openRoute, shown, test } from './app'
import { doubleTap } from './hands'

test.use({ account: '13800000005' })

const button = (page: Page, name: string) => shown(page).getByRole('button', { name })
const filter = (page: Page, name: string) => shown(page).locator('.filters').getByRole('button', { name })

test('a customer is found by filters, booked without an answer, and keeps the place in the list', async ({
  page,
}) => {
  await openRoute(page, '/pages/assistiveLease/assistiveLeaseManage/components/allCustomer')
  await filter(page, '参保类型').tap()
  await shown(page).getByRole('dialog').getByText('城镇职工').tap()
  await button(page, '确认').tap()
  await expect(filter(page, '城镇职工')).toBeVisible()
  await expect(card(page, '石大明')).toHaveCount(0)
  await filter(page, '客户状态').tap()
  await shown(page).getByRole('dialog').getByText('待适配').tap()
  await button(page, '确认').tap()
  await expect(filter(page, '待适配')).toBeVisible()

  const customer = card(page, '鲍根宝')
  const book = customer.getByRole('button', { name: '预约登记' })
  await book.tap()
  const dialog = shown(page).getByRole('dialog').filter({ hasText: '选择适配类型' })
  await dialog.getByRole('button', { name: '确认' }).tap()
  await expect(page.getByText('预约时间不能为空')).toBeVisible()
  await dialog.getByRole('button', { name: '预约登记时间' }).tap()
  await button(page, '确定').tap()
  await dialog.getByText('上门适配').tap()
  await page.route('**/assistive/adapt/appointment', loseAnswer)
  await doubleTap(dialog.getByRole('button', { name: '确认' }))
  await expect(page.getByText('预约登记成功')).toBeVisible()
  await expect(book).toBeDisabled()
  await expect(customer).toBeInViewport()

  await page.route('**/assistive/adapt/listAllCustomer', (route) => route.abort()) // nothing needs to be loaded anew
  await customer.getByRole('button', { name: '客户详情' }).tap()
  await expect(shown(page).getByText('适配意见表')).toBeVisible()
  await page.goBack()
  await expect(customer).toBeInViewport()
  await expect(filter(page, '待适配')).toBeVisible()
})

test('a list goes on to its end on a phone that is slow to see what has scrolled', async ({ page }) => {
  await page.addInitScript(() => {
    const Observer = window.IntersectionObserver
    window.IntersectionObserver = class extends Observer {
      constructor(told: IntersectionObserverCallback, options?: IntersectionObserverInit) {
        const seen: IntersectionObserverEntry[] = []
        const tell = () => seen.length && told(seen.splice(0), this)
        super((looks) => void (seen.push(...looks) && setTimeout(tell, 500)), options)
      }
    }
  })
  await page.reload()
  await openRoute(page, '/pages/assistiveLease/assistiveLeaseManage/components/allCustomer')
  await expect(async () => {
    await shown(page).evaluate((frame) => frame.scrollTo(0, frame.scrollHeight))
    await expect(shown(page).getByText('暂无更多数据')).toBeVisible({ timeout: 100 })
  }).toPass({ intervals: [100], timeout: 20_000 })
})

test('what cannot be drawn says so: a card among others, and a page, which loads again', async ({ page }) => {
  await page.route('**/assistive/adapt/listAllCustomer', async (route) => {
    const answer = await (await route.fetch()).json()
    Object.assign(answer.rows[1], { hasAdaptOrder: 1, signOutTime: 5 })
    await route.fulfill({ json: answer })
  })
  await openRoute(page, '/pages/assistiveLease/assistiveLeaseManage/components/allCustomer')
  await expect(shown(page).getByText('加载失败')).toHaveCount(1)
  await expect(shown(page).getByRole('article').nth(3)).toBeAttached()

  const grades = '**/assistive/adapt/excavateTotal'
  await page.route(grades, (route) => route.fulfill({ json: { code: 200, data: [null] } }))
  await openRoute(page, '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/excavate/excavateList')
  await expect(button(page, '返回')).toBeVisible()
  await page.unroute(grades)
  await button(page, '加载失败，点击重试').tap()
  await expect(shown(page).getByText('中度失能')).toBeVisible()

  await page.route(grades, (route) => route.fulfill({ json: { code: 200, data: null } }))
  await openRoute(page, '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/excavate/excavateList')
  await expect(shown(page).getByText('暂无数据')).toBeVisible() // an empty list is no failure
})
