/** A manager looks for a colleague on the map, goes there and checks the service; and the same for a task. */
import type { Page } from '@playwright/test'
import type { TaskFollow } from '../../src/records/followUp/taskFollow'
import type { WorkbenchTask } from '../../src/records/tasks/workbenchTask'
import { button, call, card, expect, loseAnswer, openRoute, shown, test } from './app'
import { choose, doubleTap, phonePhoto } from './hands'
import { drawSignature } from './visits'

test.use({ account: '13800000007' })

/** The field below a label. */
const field = (page: Page, label: string) =>
  shown(page).locator('.row', { hasText: label }).getByRole('button')

async function follows(page: Page, custName: string) {
  const ask = { pageNum: 1, pageSize: 100 }
  const { rows } = await call<{ rows: TaskFollow[] }>(page, '/crm/workbenchTaskFollow/myFollowTask', ask)
  return rows.filter((row) => row.custName === custName)
}

test('a follow-up from the map to the check-out, on a bad line', async ({ page }) => {
  await openRoute(page, '/pages/workBench/taskFollowUp/list')
  await page.getByRole('button', { name: '新建跟单' }).tap()
  await page.getByRole('button', { name: '12个点位' }).tap()
  await page.getByRole('button', { name: '林小雅' }).tap()
  await expect(page.getByText('服务工单信息')).toBeVisible()
  await page.getByRole('button', { name: '去跟单' }).tap()

  await field(page, '选择跟单类型').tap()
  await page.getByText('长护工单', { exact: true }).tap()
  await button(page, '查询工单').tap()
  await shown(page).locator('article', { hasText: '安泰路220弄6号' }).getByRole('radio').tap()
  await page.route('**/workbenchTaskFollow/add', loseAnswer, { times: 1 })
  await doubleTap(button(page, '确定跟单'))

  // too far away: the door plate proves where the checker is
  await expect(shown(page).getByText('王秀兰')).toBeVisible()
  expect(await follows(page, '王秀兰')).toHaveLength(1)
  const photo = await phonePhoto(page)
  await button(page, '签到').tap()
  await expect(page.getByText('定位超出500米，是否重新定位？')).toBeVisible()
  await expect(page.getByText(/距离不能超过500米/)).toBeVisible()
  await page.route('**/workbenchTaskFollow/checkPosition', loseAnswer, { times: 1 })
  await choose(page, () => button(page, '门牌拍照签到').tap(), photo)

  const points = shown(page).getByPlaceholder('请输入分数')
  await expect(points).toHaveCount(4)
  await button(page, '提交').tap()
  await expect(page.locator('.warn', { hasText: '请为手卫生打分' })).toBeVisible()
  for (const [index, value] of ['10', '20', '40', '20'].entries()) await points.nth(index).fill(value)
  await page.route('**/workbenchTaskFollow/submit', loseAnswer, { times: 1 })
  await doubleTap(button(page, '提交'))

  await expect(shown(page).getByText('护理员得分为：90')).toBeVisible()
  await expect(shown(page).getByText('合格', { exact: true })).toBeVisible()
  await choose(page, () => shown(page).getByRole('button', { name: '添加照片' }).tap(), photo, photo)
  await expect(shown(page).getByRole('button', { name: /查看第/ })).toHaveCount(2)
  await expect(shown(page).getByText('上传中')).toHaveCount(0)
  await drawSignature(page, button(page, '签字').first())
  await drawSignature(page, button(page, '签字').last())

  await page.route('**/workbenchTaskFollow/checkPosition', loseAnswer, { times: 1 })
  await button(page, '提交').tap()
  await choose(page, () => button(page, '门牌拍照签退').tap(), photo)
  await expect(shown(page).getByRole('button', { name: '跟单' }).first()).toBeVisible()
  const [done] = await follows(page, '王秀兰')
  expect(done).toMatchObject({ status: '30', actualScore: 90, followResult: '合格' })

  await openRoute(page, `/pages/workBench/taskFollowUp/followDetail?taskFollowId=${done!.taskFollowId}`)
  await expect(shown(page).getByRole('button', { name: /查看第/ })).toHaveCount(2)
  await expect(shown(page).getByRole('button', { name: /签字/ })).toHaveCount(2)
})

test('a task is served by a follow-up that signs itself in', async ({ page }) => {
  const ask = { taskType: '20', pageNum: 1, pageSize: 30 }
  const { rows } = await call<{ rows: WorkbenchTask[] }>(page, '/crm/workbenchTask/unCompletedTask', ask)
  const { taskId } = rows.find(({ achievementSubtype }) => achievementSubtype === '3000')!
  await openRoute(page, `/pages/workBench/taskFollowUp/index?id=${taskId}`)
  await button(page, '+ 选择跟单信息').tap()
  await expect(shown(page).getByText('请选择跟单区域')).toBeVisible()
  await field(page, '选择跟单区域').tap()
  for (const zone of ['上海市', '市辖区', '静安区']) await page.getByText(zone, { exact: true }).tap()
  await field(page, '选择跟单类型').tap()
  await page.getByText('居家上门工单', { exact: true }).tap()
  await field(page, '选择跟单时间').tap()
  const today = page.locator('.van-popup .today').filter({ visible: true })
  await today.tap()
  await today.tap()
  await page.getByRole('button', { name: '确定', exact: true }).tap()
  await button(page, '+ 选择跟单信息').tap()

  const order = shown(page).locator('article', { hasText: '永和路12号' })
  await order.getByRole('radio', { name: '宋敏' }).tap()
  await page.route('**/workbenchTaskFollow/add', loseAnswer, { times: 1 })
  await doubleTap(button(page, '确定'))
  await expect(shown(page).getByText('任务名称')).toBeVisible()
  const card = shown(page).locator('article', { hasText: '永和路12号' })
  await expect(card).toContainText('待跟进')
  expect(await follows(page, '柳如珍')).toMatchObject([{ taskId, achievementSubtype: '3030' }])

  await card.getByText('员工姓名').tap()
  await expect(page.getByText('签到成功')).toBeVisible()
  await expect(button(page, '提交')).toBeVisible()
  await page.goBack()
  await expect(card).toContainText('已签到')
})

test('a follow-up that is signed in leads on, though it cannot be read then; another phone finds it on the list', async ({
  page,
  colleague,
}) => {
  const other = await colleague('13800000007')
  for (const phone of [page, other]) {
    await openRoute(phone, '/pages/workBench/taskFollowUp/list')
    await card(phone, '陈桂芳').getByText('客户姓名').tap()
    await expect(button(phone, '签到')).toBeVisible()
  }
  await page.route('**/workbenchTaskFollow/detailById*', (route) => route.abort(), { times: 1 })
  await button(page, '签到').tap()
  await button(page, '继续').tap()
  await button(other, '签到').tap()
  await expect(other.getByText('该跟单已签到')).toBeVisible()
  await other.goBack()
  await card(other, '陈桂芳').getByText('客户姓名').tap()
  for (const phone of [page, other])
    await expect(shown(phone).getByPlaceholder('请输入分数').first()).toBeVisible()
})

test('the map can be left while it still zooms', async ({ page }) => {
  await openRoute(page, '/pages/workBench/taskFollowUp/addNewFollowUpList')
  await page.getByRole('button', { name: '12个点位' }).waitFor()
  await page.evaluate(async () => {
    document.querySelector<HTMLElement>('[aria-label="放大"]')!.click()
    await new Promise((resolve) => setTimeout(resolve, 100))
    document.querySelectorAll<HTMLElement>('.modes button')[1]!.click()
  })
  await expect(shown(page).getByRole('button', { name: '跟单' }).first()).toBeVisible()
  await page.waitForTimeout(500)
})
