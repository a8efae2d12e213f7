/** A customer's page, and a special report from the list of customers. */
import type { Page } from '@playwright/test'
import { call, expect, loseAnswer, openRoute, shown, test } from './app'
import { choose, doubleTap, phonePhoto } from './hands'
import { section } from './visits'

const CUSTOMERS = '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage'

/** A customer of the nurse, as the lists hand them over. */
async function customerOf(page: Page, careCustName: string) {
  const filter = { type: '1', careCustName }
  const list = await call<{ rows: { careCustId: string }[] }>(page, '/careorder/customer/allCustList', filter)
  return list.rows[0]!
}
const openWith = (page: Page, route: string, item: object) =>
  openRoute(page, `${CUSTOMERS}${route}?item=${encodeURIComponent(JSON.stringify(item))}`)

test.beforeEach(async ({ page }) => {
  await page.getByText('长护上门').tap()
  await expect(shown(page).getByRole('heading', { name: '护理上门' })).toBeVisible()
})

test('a customer’s page takes a remark and what came of a recommendation', async ({ page }) => {
  await openWith(page, '/customerDetail/customerDetail', await customerOf(page, '陈桂芳'))
  const facts = section(page, '客户基本信息')
  await expect(facts).toContainText('推荐结果：未推荐')

  await page.route('**/editCustRemark', loseAnswer)
  await shown(page).getByRole('button', { name: '添加备注' }).tap()
  await shown(page).getByRole('textbox', { name: '备注' }).fill('请在上午上门')
  await shown(page).getByRole('button', { name: '确认' }).tap()
  await expect(facts).toContainText('备注：请在上午上门')
  await shown(page).getByRole('button', { name: '添加备注' }).tap()
  await expect(shown(page).getByRole('textbox', { name: '备注' })).toHaveValue('请在上午上门') // saving replaces it
  await shown(page).getByRole('button', { name: '取消' }).tap()

  await shown(page).getByRole('button', { name: '推荐辅具服务' }).tap()
  await shown(page).getByRole('button', { name: '确认' }).tap()
  await expect(shown(page).getByText('不能为空')).toBeVisible()
  await shown(page).getByRole('textbox', { name: '拒绝理由' }).fill('家中已有轮椅')
  await shown(page).getByRole('button', { name: '确认' }).tap()
  await expect(facts).toContainText('推荐结果：拒绝拒绝理由：家中已有轮椅')

  await shown(page).getByRole('button', { name: '去执行' }).tap()
  await expect(shown(page)).toHaveAttribute('data-route', /vitalSignsDetection$/)
})

/** Fills in the report that shows, and confirms it and whatever is asked, in a hurry. */
async function fileReport(page: Page, questions: string[]) {
  await shown(page).getByRole('button', { name: '选择发生时间' }).tap()
  await shown(page).getByRole('button', { name: '确定' }).tap()
  const photo = await phonePhoto(page)
  await choose(page, () => shown(page).getByRole('button', { name: '添加照片' }).tap(), photo)
  await expect(shown(page).getByRole('button', { name: '查看' })).toBeVisible()
  await expect(shown(page).getByText('上传中')).toBeHidden()
  await shown(page).getByRole('button', { name: '确认' }).tap()
  for (const question of questions) {
    const dialog = shown(page).getByRole('dialog').filter({ hasText: question })
    await doubleTap(dialog.getByRole('button', { name: '确认' }))
  }
}

test('a stay in hospital is reported with a photo, and cancelled', async ({ page }) => {
  await openWith(page, '/myCustomer/myCustomer', { type: '1' })
  await shown(page).getByPlaceholder('输入姓名查找').fill('许文忠')
  await shown(page).getByRole('button', { name: '搜索' }).tap()
  const card = shown(page).getByRole('article')
  await expect(card.getByRole('button', { name: '操作' })).toBeVisible() // a visit is booked

  await page.route('**/nursing/reporting', loseAnswer)
  const { careCustId } = await customerOf(page, '许文忠')
  await openWith(page, '/special-report/special-report', { careCustId, reportType: 3, btnStatus: 1 })
  await fileReport(page, ['请确认是否特殊上报？', '将删除已创建的已预约未执行的工单'])
  await expect(page.getByText('上报成功!')).toBeVisible()

  await card.getByRole('button', { name: '取消特殊上报' }).tap()
  await fileReport(page, ['请确认是否取消特殊上报？'])
  await expect(page.getByText('取消上报成功!')).toBeVisible()
  await expect(card.getByRole('button', { name: '预约登记' })).toBeEnabled()
})
