/** A nurse's home: the calendar with its orders, a booking, and a day of leave. */
import type { Page } from '@playwright/test'
import { expect, loseAnswer, numberIn, shown, test } from './app'
import { sleepOver } from './hands'

/** A day of the calendar's strip, counted from today. */
const inDays = (page: Page, count: number) => shown(page).locator('.strip button').nth(count)

// The strip belongs to the page behind this tap, so the visible heading is awaited before a test
// counts its buttons.
test.beforeEach(async ({ page }) => {
  await page.getByText('长护上门').tap()
  await expect(shown(page).getByRole('heading', { name: '护理上门' })).toBeVisible()
})

test('a nurse books a customer on a chosen day, and finds the visit there', async ({ page }) => {
  await expect(shown(page).getByRole('article').first()).toContainText(/待执行.*陈桂芳/s)
  const waiting = shown(page).getByRole('button', { name: '待执行工单' }).locator('b')
  // The expected count is relative: if 4 orders wait now, 5 must wait after the booking, whatever
  // number the test data starts with.
  const before = await numberIn(waiting)

  await inDays(page, 3).tap()
  const toBook = shown(page).getByRole('article').filter({ hasText: '去预约' }).first()
  // Read before the booking, because the card is tapped away and the visit can later be found only
  // by this name.
  const name = (await toBook.locator('.who b').textContent())!
  await toBook.getByRole('button', { name: '去预约' }).tap()
  await shown(page).getByRole('radio', { name: '月计划4' }).tap()
  await shown(page).getByRole('button', { name: '选择该计划' }).tap()
  // The route has to be in place before the confirm button is tapped, since that tap sends the
  // request it intercepts.
  await page.route('**/nursing/appointment', async (route) => {
    await page.goBack() // whoever presses the back key now still learns what has become of the booking
    await loseAnswer(route)
  })
  await shown(page).getByRole('button', { name: '确认' }).tap()
  await expect(shown(page).getByText('预约成功')).toBeVisible()
  await shown(page).getByRole('button', { name: '确定' }).tap()

  await expect(waiting).toHaveText(String(before + 1))
  await expect(page.locator('.page-frame')).toHaveCount(1) // a day's bookings would leave as many pages open
  await inDays(page, 3).tap()
  const visit = shown(page).getByRole('article').filter({ hasText: name })
  await expect(visit).toContainText('待执行')
  // The button is shown but disabled: a visit booked three days ahead cannot be carried out today.
  await expect(visit.getByRole('button', { name: '执行' })).toBeDisabled()
})

test('a nurse takes a day of leave and cancels it', async ({ page }) => {
  const day = inDays(page, 5)
  await day.tap()
  await page.route('**/addCareVacation', loseAnswer)
  // The order counts, as leave can be cancelled only once it has been taken. The mark on the day
  // follows: one after the first round, none after the second.
  for (const [label, done] of [
    ['申请休假', '申请休假成功!'],
    ['取消假期', '取消休假成功!'],
  ] as const) {
    await shown(page).getByRole('button', { name: label }).tap()
    await shown(page).getByRole('button', { name: '确定' }).tap()
    await expect(page.getByText(done)).toBeVisible()
    await expect(day.getByText('休')).toHaveCount(label === '申请休假' ? 1 : 0)
  }
})

test('the folded calendar begins with today and its marks, whichever month was chosen; every morning anew', async ({
  page,
}) => {
  // Playwright's clock takes over the page's time here, before the calendar is used and the night
  // passes.
  await page.clock.install()
  await shown(page).getByRole('button', { name: '展开日历' }).tap()
  await shown(page).getByRole('button', { name: '下个月' }).tap()
  await shown(page).locator('.day').first().tap()
  await expect(shown(page).getByText('陈桂芳')).toHaveCount(0)
  await shown(page).getByRole('button', { name: '收起日历' }).tap()
  // Folding drops the chosen day of next month: position 0 is today again.
  await expect(inDays(page, 0)).toHaveText('今天约')

  // The label starts with a ten-character date. It is read before the night, because afterwards
  // position 1 is a day further on.
  const tomorrow = (await inDays(page, 1).getAttribute('aria-label'))!.slice(0, 10)
  await sleepOver(page)
  await expect(inDays(page, 0)).toHaveAttribute('aria-label', new RegExp(`^${tomorrow}`))
  await expect(shown(page).getByRole('article').first()).toContainText('许文忠')
})
