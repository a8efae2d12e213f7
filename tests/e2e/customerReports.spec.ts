/** What the sales person reports of a customer, with photos, on a bad line. */
import type { Page } from '@playwright/test'
import { button, call, expect, loseAnswer, openRoute, shown, test } from './app'
import { choose, doubleTap, phonePhoto } from './hands'

test.use({ account: '13800000005' })

const CUSTOMERS = '/pages/assistiveLease/assistiveLeaseManage/components'
const customer = (page: Page, custId: string) =>
  call<{ data: { reportType: string | null; adaptOrderId: string | null; followUpMark: string } }>(
    page,
    '/assistive/adapt/custById',
    { custId },
  )

async function addPhoto(page: Page) {
  const photo = await phonePhoto(page)
  await choose(page, () => shown(page).getByRole('button', { name: '添加照片' }).tap(), photo)
  await expect(shown(page).getByRole('button', { name: '查看' })).toBeVisible()
  await expect(shown(page).getByText('上传中')).toBeHidden()
}

/** Lets every answer of an address get lost, and counts what was sent. */
async function loseAnswers(page: Page, address: string) {
  const sent: unknown[] = []
  await page.route(address, (route) => {
    sent.push(route.request().postDataJSON())
    return loseAnswer(route)
  })
  return sent
}

test('a stay in hospital is reported once, and the booked visit goes', async ({ page }) => {
  const custId = '50005'
  const item = encodeURIComponent(JSON.stringify({ custId, reportType: 3, btnStatus: 1 }))
  await openRoute(page, `${CUSTOMERS}/special-report?item=${item}`)
  await shown(page).getByRole('button', { name: '选择发生时间' }).tap()
  await shown(page).getByRole('button', { name: '确定' }).tap()
  let arrive = () => {}
  const onItsWay = new Promise<void>((resolve) => (arrive = resolve))
  await page.route('**/adapt/uploadPhoto', (route) => onItsWay.then(() => route.continue()))
  const added = addPhoto(page)
  await expect(shown(page).getByText('上传中')).toBeVisible()
  await shown(page).getByRole('button', { name: '确认' }).tap()
  await expect(page.getByText('照片还在上传，还不能提交！')).toBeVisible()
  arrive()
  await added

  const sent = await loseAnswers(page, '**/adapt/reportingAndDelWorkOder')
  await shown(page).getByRole('button', { name: '确认' }).tap()
  for (const question of ['请确认是否特殊上报？', '1个已预约未执行的工单']) {
    const dialog = shown(page).getByRole('dialog').filter({ hasText: question })
    await doubleTap(dialog.getByRole('button', { name: '确认' }))
  }
  await expect(page.getByText('上报成功')).toBeVisible()
  await expect(shown(page)).toHaveAttribute('data-route', 'pages/index/index')
  expect(sent).toMatchObject([{ custId, reportType: 3, urls: [expect.stringContaining('/file/content/')] }])
  expect((await customer(page, custId)).data).toMatchObject({ reportType: '3', adaptOrderId: null })
})

test('a return visit is registered once, and an event reported on the way', async ({ page }) => {
  const custId = '50027'
  await openRoute(page, `${CUSTOMERS}/visitRegistration?custId=${custId}&followUpId=null`)
  await shown(page).getByPlaceholder('请输入本次回访备注').fill('用量还有，下周联系')
  await page.goBack()
  await button(page, '留下').tap()
  await shown(page).getByRole('button', { name: '特殊上报' }).tap()
  await addPhoto(page)
  await shown(page).getByRole('button', { name: '外出上报' }).tap()
  await shown(page).getByRole('button', { name: '选择发生时间' }).tap()
  await shown(page).getByRole('button', { name: '确定' }).tap()
  const reports = await loseAnswers(page, '**/adapt/reporting')
  await doubleTap(shown(page).getByRole('button', { name: '确认' }))
  await expect(shown(page)).toHaveAttribute('data-route', /visitRegistration$/)

  const visits = await loseAnswers(page, '**/adapt/followUpAdd')
  await doubleTap(shown(page).getByRole('button', { name: '提交' }))
  await expect(shown(page)).toHaveAttribute('data-route', 'pages/index/index')
  expect([reports.length, visits.length]).toEqual([1, 1])
  expect((await customer(page, custId)).data).toMatchObject({
    reportType: '4',
    followUpMark: '用量还有，下周联系',
  })
})

test('what the back end did not take does not pass for filed', async ({ page }) => {
  const custId = '50027'
  const item = encodeURIComponent(JSON.stringify({ custId, reportType: 3, btnStatus: 1 }))
  await openRoute(page, `${CUSTOMERS}/special-report?item=${item}`)
  await shown(page).getByRole('button', { name: '选择发生时间' }).tap()
  await shown(page).getByRole('button', { name: '确定' }).tap()
  await addPhoto(page)

  // a colleague is quicker
  const reportTime = '2027-01-01 10:00:00'
  await call(page, '/assistive/adapt/reporting', { custId, reportType: 3, reportTime, urls: ['photo'] })
  await call(page, '/assistive/adapt/followUpAdd', { custId, followUpMark: '无人接听', intention: 1 })
  await shown(page).getByRole('button', { name: '确认' }).tap()
  await shown(page).getByRole('dialog').getByRole('button', { name: '确认' }).tap()
  await expect(page.getByText('该客户已上报，请勿重复提交')).toBeVisible()

  // the last visit has the same remark as the one that is lost on the way
  await page.route('**/adapt/followUpAdd', (route) => route.abort(), { times: 1 })
  await page.clock.setSystemTime(Date.now() + 60_000)
  await openRoute(page, `${CUSTOMERS}/visitRegistration?custId=${custId}&followUpId=null`)
  await shown(page).getByPlaceholder('请输入本次回访备注').fill('无人接听')
  await shown(page).getByRole('button', { name: '提交' }).tap()
  await expect(page.getByText('还不知道是否成功')).toBeVisible({ timeout: 15_000 })
  await shown(page).getByRole('button', { name: '提交' }).tap()
  await expect(shown(page).getByText('有一条相同的记录')).toBeVisible()
  await shown(page).getByRole('button', { name: '仍然提交' }).tap()
  await expect(page.getByText('提交成功')).toBeVisible()
})
