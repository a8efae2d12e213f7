/** The sales person's home, and a late customer who is booked from it. */
import type { Page } from '@playwright/test'
import { expect, loseAnswer, numberIn, openPages, openRoute, shown, test } from './app'

test.use({ account: '13800000005' })

const HOME = '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/index'
const button = (page: Page, name: string | RegExp) => shown(page).getByRole('button', { name })

test('a late customer is booked from the home, and counts no longer', async ({ page }) => {
  await button(page, /辅具租赁/).tap()
  await expect(button(page, /逾期预警/)).toContainText('邹*年适配逾期')
  const waiting = await numberIn(button(page, /未预约客户/).locator('.van-badge'))

  await button(page, /逾期预警/).tap()
  const late = shown(page).getByRole('article').filter({ hasText: '邹伯年' })
  await late.getByRole('button', { name: '操作' }).tap()
  await button(page, '确定').tap()
  await button(page, '确认').tap()
  await expect(page.getByText('预约时间不能为空')).toBeVisible()
  await shown(page).getByText('预约登记时间').tap()
  await button(page, '确定').last().tap()
  await shown(page).getByRole('radio', { name: '上门适配' }).tap()
  await page.route('**/adapt/appointment', loseAnswer, { times: 1 })
  await button(page, '确认').tap()
  await expect(page.getByText('预约成功')).toBeVisible()
  await expect(late).toHaveCount(0)

  await page.goBack()
  await expect(button(page, /未预约客户/).locator('.van-badge')).toHaveText(String(waiting - 1))
  await expect(button(page, /逾期预警/)).not.toContainText('邹*年')
})

test('who looks at the home of another role sees its points and goes no further', async ({ page }) => {
  const answered = page.waitForResponse('**/checkIsSelf')
  await openRoute(page, `${HOME}?roleKey=ast_dz`)
  await answered
  await button(page, /待预约/).tap()
  await button(page, /积分明细/).tap()
  await expect(shown(page).getByText('我的积分')).toBeVisible()
  expect(await openPages(page)).toHaveLength(3)
})
