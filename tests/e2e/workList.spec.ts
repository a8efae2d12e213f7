/** The sales person's work list: visits are booked and carried out, and recycled devices handed in. */
import type { Page } from '@playwright/test'
import { card, expect, loseAnswer, openRoute, shown, test } from './app'
import { choose, doubleTap, phonePhoto } from './hands'
import { drawSignature } from './visits'

test.use({ account: '13800000005' })

const WORK_LIST = '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/workList/index'

const button = (page: Page, name: string) => shown(page).getByRole('button', { name })
const act = (page: Page, name: string, action: string) =>
  card(page, name).getByRole('button', { name: action }).tap()
const tab = (page: Page, name: string) => shown(page).getByRole('tab', { name }).tap()

test('a visit is booked and begun from the work list', async ({ page }) => {
  await openRoute(page, `${WORK_LIST}?tagType=0`)
  await shown(page).getByPlaceholder('请输入客户姓名或电话').fill('董玉兰')
  await button(page, '搜索').tap()
  await act(page, '董玉兰', '预约登记')
  await button(page, '确认').tap()
  await expect(page.getByText('预约时间不能为空')).toBeVisible()
  await button(page, '预约登记时间').tap()
  await button(page, '确定').tap()
  await shown(page).getByText('上门适配').tap()
  await page.route('**/adapt/appointment', loseAnswer, { times: 1 })
  await doubleTap(button(page, '确认'))
  await expect(page.getByText('预约登记成功')).toBeVisible()
  await expect(shown(page).getByText('暂无数据')).toBeVisible()

  await tab(page, '适配单')
  await expect(card(page, '董玉兰')).toHaveCount(1)
  await expect(card(page, '董玉兰')).toContainText('已预约')
  await act(page, '董玉兰', '执行')
  await expect(page.locator('[data-route="pages/aptamerManage/executeInfo"]')).toBeVisible()
  await expect(button(page, '提交')).toBeVisible()
  await page.goBack()
  await expect(card(page, '董玉兰')).toContainText('已签到')

  await act(page, '董玉兰', '执行')
  await expect(button(page, '提交')).toBeVisible()
  const anew = page.waitForRequest('**/getUndoInfoByType') // a colleague may have changed it meanwhile
  await page.goBack()
  await anew
})

test('devices are taken back far from where the phone thinks it is, and handed in', async ({ page }) => {
  await openRoute(page, `${WORK_LIST}?tagType=3`)
  await act(page, '虞彩凤', '执行')
  await expect(shown(page).getByText('定位超出500米，是否重新定位？')).toBeVisible()
  await page.route('**/recycle/addSignInPng', loseAnswer, { times: 1 })
  await choose(page, () => button(page, '门牌拍照签到').tap(), await phonePhoto(page))
  await expect(page.locator('[data-route="pages/recovery/recExecution/index"]')).toBeVisible()
  await page.goBack()
  await expect(card(page, '虞彩凤')).toContainText('已签到')

  await act(page, '邬美华', '确认送达')
  await expect(shown(page).getByText('轮椅')).toBeVisible()
  await button(page, '确认送达').tap()
  await expect(page.getByText('签名不能为空！')).toBeVisible()
  await drawSignature(page, '站长/站长助理签字')
  await choose(page, () => button(page, '添加照片').tap(), await phonePhoto(page))
  await expect(shown(page).getByText('上传中')).toHaveCount(0)
  await page.route('**/recoveryOrderConfirm', loseAnswer, { times: 1 })
  await doubleTap(button(page, '确认送达'))
  await expect(page.getByText('确认送达成功')).toBeVisible()
  await expect(card(page, '虞彩凤')).toBeVisible()
  await expect(card(page, '邬美华')).toHaveCount(0)
})

test('a courier is ordered though the same time has gone out without one', async ({ page }) => {
  const confirm = shown(page).getByRole('button', { name: '确认', exact: true })
  await openRoute(page, `${WORK_LIST}?tagType=3`)
  await act(page, '路长根', '操作')
  await button(page, '确定').tap()
  await expect(button(page, '确定')).toHaveCount(0) // its sheet has gone, and the next one brings another
  await button(page, '回收修改时间').tap()
  await button(page, '确定').tap()
  await shown(page).getByText('否', { exact: true }).tap()
  await page.route('**/recycle/updateTime', loseAnswer, { times: 1 })
  await page.route('**/recycle/getUnExecutedCusInfo', (route) => route.abort())
  await confirm.tap()
  await expect(page.getByText('还不知道是否成功')).toBeVisible({ timeout: 20_000 })

  await page.unroute('**/recycle/getUnExecutedCusInfo')
  await shown(page).getByText('是', { exact: true }).tap()
  const sent = page.waitForRequest('**/recycle/updateTime')
  await confirm.tap()
  expect((await sent).postDataJSON()).toMatchObject({ pickSignUp: '1' })
  await expect(page.getByText('修改成功')).toBeVisible()
})
