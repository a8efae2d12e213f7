/** Customers are asked how the service was: by phone with the recorded call, and at home. */
import type { Page } from '@playwright/test'
import type { CustomerFollowup } from '../../src/records/followUp/customerFollowup'
import { button, expect, loseAnswer, openRoute, read, shown, test } from './app'
import { choose, doubleTap, phonePhoto } from './hands'
import { drawSignature } from './visits'

/** One of the three ways that the visits of a customer offer. */
const tile = (page: Page, name: string) => shown(page).getByRole('button', { name })

/** Two seconds of silence, as a phone keeps a call. */
function recording() {
  const sound = Buffer.alloc(44 + 16_000, 128)
  const header = ['RIFF', 36 + 16_000, 'WAVEfmt ', 16, 0x10001, 8000, 8000, 0x80001, 'data', 16_000]
  let at = 0
  for (const part of header)
    at = typeof part === 'string' ? at + sound.write(part, at) : sound.writeUInt32LE(part, at)
  return { name: 'call.mp3', mimeType: 'audio/mpeg', buffer: sound }
}

const CUSTOMERS = '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/myCustomer/myCustomer'

async function openVisits(page: Page, name: string) {
  await openRoute(page, CUSTOMERS)
  await shown(page).locator('article', { hasText: name }).getByRole('button', { name: '回访' }).tap()
  await expect(tile(page, '电话回访')).toBeVisible()
}

const ofCustomer = async (page: Page, customerId: string) =>
  (
    await read<{ list: CustomerFollowup[] }>(
      page,
      `/careorder/customerFollowup/getAppFollowupRecordList?pageNum=1&pageSize=50&customerId=${customerId}`,
    )
  ).list

test('a call is handed in once, however often it is sent', async ({ page }) => {
  await openVisits(page, '刘德顺')
  await tile(page, '电话回访').tap()
  await button(page, '提交').tap()
  await expect(page.getByText('请上传录音')).toBeVisible()

  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button(page, '上传录音').tap()])
  await chooser.setFiles(recording())
  await expect(shown(page).getByText('2S "')).toBeVisible()
  await shown(page).getByPlaceholder('请输入备注信息').fill('希望上午来')
  await page.route('**/addOrUpdateFollowup', loseAnswer, { times: 1 })
  await doubleTap(button(page, '提交'))

  await tile(page, '回访记录').tap()
  await expect(shown(page).locator('article')).toHaveCount(2)
  const [call] = await ofCustomer(page, '1001002')
  expect(call).toMatchObject({ followupType: '0', executeStatus: '1', remark: '希望上午来', voiceTime: 2 })
})

test('a recording in place of another one is known to have arrived, also after a restart', async ({
  page,
}) => {
  const followupId = (await ofCustomer(page, '1001001')).find(
    ({ followupType }) => followupType === '0',
  )!.followupId
  const item = { followupId, followupType: '0', visitType: 'careorder', customerId: '1001001' }
  const open = () =>
    openRoute(page, `/pages/followUpVisit/homeVisit/index?item=${encodeURIComponent(JSON.stringify(item))}`)
  await open()
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button(page, '重新上传').tap()])
  await chooser.setFiles(recording())
  await expect(shown(page).getByText('2S "')).toBeVisible()
  await page.route('**/getAppFollowupDetails*', (route) => route.abort())
  await page.route('**/addOrUpdateFollowup', loseAnswer)
  await button(page, '提交').tap()
  await expect(page.getByText('还不知道是否成功')).toBeVisible()

  await page.unrouteAll()
  await page.reload()
  await page.locator('[data-route="pages/index/index"]').waitFor()
  await open()
  await expect(page.getByText('上一次已经提交成功')).toBeVisible()
})

test('a home visit that was broken off goes on, and is evidence once it is over', async ({ page }) => {
  await openVisits(page, '陈桂芳')
  const before = (await ofCustomer(page, '1001001')).length
  await page.route('**/addOrUpdateFollowup', loseAnswer, { times: 1 })
  await tile(page, '上门回访').tap()
  await expect(page.getByText('签到成功')).toBeVisible()
  await page.goBack()
  await tile(page, '上门回访').tap()

  await choose(page, () => tile(page, '添加照片').tap(), await phonePhoto(page))
  await expect(shown(page).getByText('上传中')).toHaveCount(0)
  await drawSignature(page)
  await page.route('**/addOrUpdateFollowup', loseAnswer, { times: 1 })
  await button(page, '提交').tap()
  await expect(page.getByText('已提交，请核对内容')).toBeVisible()
  await expect(button(page, '提交')).toHaveCount(0)
  await page.goBack()

  await tile(page, '回访记录').tap()
  expect(await ofCustomer(page, '1001001')).toHaveLength(before + 1)
  await shown(page).locator('article').first().getByText('回访方式').tap()
  await expect(shown(page).getByRole('button', { name: '查看第1张照片' })).toBeVisible()
  await expect(shown(page).getByAltText('签名')).toBeVisible()
  await expect(button(page, '删除照片')).toHaveCount(0)
  await expect(button(page, '提交')).toHaveCount(0)
})

test('who has left a sign-out in doubt begins no second visit by looking after it', async ({ page }) => {
  await openVisits(page, '陈桂芳')
  await tile(page, '上门回访').tap()
  await choose(page, () => tile(page, '添加照片').tap(), await phonePhoto(page))
  await expect(shown(page).getByText('上传中')).toHaveCount(0)
  await page.route('**/getAppFollowupDetails*', (route) => route.abort())
  await page.route('**/addOrUpdateFollowup', loseAnswer, { times: 1 })
  await button(page, '提交').tap()
  const question = page.getByText('没有收到回复')
  await expect(question).toBeVisible()
  await page.goBack()
  await expect(question).toBeHidden()
  await page.goBack()
  await page.getByRole('button', { name: '离开' }).tap()

  const before = (await ofCustomer(page, '1001001')).length
  await tile(page, '上门回访').tap()
  await expect(page.getByText('上一次上门回访已经签退')).toBeVisible()
  await page.getByRole('button', { name: '取消' }).tap()
  expect(await ofCustomer(page, '1001001')).toHaveLength(before)
})

test('a sign-in that is refused leaves nothing to fill in; the door plate helps', async ({ page }) => {
  await openVisits(page, '王秀兰')
  await tile(page, '上门回访').tap()
  await expect(page.getByText('定位超出500米，是否重新定位？')).toBeVisible()
  await page.goBack()
  await expect(tile(page, '添加照片')).toHaveCount(0)
  await button(page, '签到').tap()
  await choose(page, () => button(page, '门牌拍照签到').tap(), await phonePhoto(page))
  await expect(tile(page, '添加照片')).toBeVisible()
  await expect(shown(page).getByText('签到地址：定位失败')).toBeVisible()
})
