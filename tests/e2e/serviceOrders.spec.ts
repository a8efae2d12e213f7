/** An adapter's visits: devices are advised, handed over and taken back at the customer's home. */
import type { Page, Route } from '@playwright/test'
import type { ServiceWorkOrder } from '../../src/records/leasing/serviceWorkOrder'
import type { LeasedDevice } from '../../src/records/leasing/leaseDevice'
import { at } from '../../backend/core'
import { carryOut, press } from './acts'
import { call, card, expect, loseAnswer, openRoute, read, shown, test } from './app'
import { choose, doubleTap, holdCode, phonePhoto, record } from './hands'
import { drawSignature, section } from './visits'

test.use({ account: '13800000005' })

const button = (page: Page, name: string) => shown(page).getByRole('button', { name })

/** What the back end lists. */
const list = <T>(page: Page, path: string) => read<T[]>(page, `/assistive/${path}`)

async function addPhoto(page: Page, title: string) {
  const group = section(shown(page) as unknown as Page, title)
  const photo = await phonePhoto(page)
  await choose(page, () => group.getByRole('button', { name: '添加照片' }).tap(), photo)
  await expect(group.getByText('上传中')).toHaveCount(0)
}

async function begin(page: Page, tasks: string, name: string) {
  await openRoute(page, `/pages/${tasks}/taskExecute`)
  await card(page, name).getByRole('button', { name: '执行' }).tap()
  await button(page, '已确认').tap()
}

test('devices are advised, and handed over with the sales order', async ({ page }) => {
  await begin(page, 'aptamerManage', '沈阿宝')
  await doubleTap(shown(page).getByRole('checkbox', { name: '轮椅' }))
  await button(page, '提交').tap()
  await expect(page.getByText('签名不能为空！')).toBeVisible()
  await drawSignature(page)
  await button(page, '提交').tap()
  await expect(page.getByText('需上传服务等相关照片后提交！')).toBeVisible()
  await addPhoto(page, '上传图片')
  await record(page)
  await page.route('**/addAdaptAdvice', loseAnswer, { times: 1 })
  await doubleTap(button(page, '提交'))
  await expect(page.getByText('请核对内容')).toBeVisible()
  await expect(shown(page).getByRole('checkbox', { checked: true })).toHaveCount(1)
  await doubleTap(button(page, '签退'))
  await expect(shown(page).getByText('适配管理/任务执行')).toBeVisible()

  await begin(page, 'configurationManage', '熊正华')
  await expect(shown(page).getByText('服务类别：初次配置')).toBeVisible()
  await button(page, '电子销售单').tap()
  await expect(shown(page).locator('canvas').first()).toBeVisible()
  await page.goBack()
  await drawSignature(page)
  await addPhoto(page, '上传图片')
  const [{ workOrderId }] = (await list<ServiceWorkOrder>(page, 'allo/getUnExecutedCusInfo')).filter(
    ({ custName }) => custName === '熊正华',
  ) as [ServiceWorkOrder]
  const devices = () => call<{ data: object[] }>(page, '/assistive/saleOrder/getAlloOrder', { workOrderId })
  const ordered = await devices()
  for (const act of [press(' 至 '), press('下个月'), '5', '25', '确定']) await carryOut(page, act)
  const sent = page.waitForRequest('**/allo/addAstProduct')
  await doubleTap(button(page, '提交'))
  await expect(page.getByText('提交成功')).toBeVisible()
  expect(await devices()).toEqual(ordered) // handed over as they were ordered
  const [startDate, endDate] = [/-05$/, /-25$/].map((day) => expect.stringMatching(day))
  expect(JSON.parse((await sent).postDataJSON().param).at(-1)).toMatchObject({ startDate, endDate })
  await page.route('**/allo/checkPosition', loseAnswer, { times: 1 })
  await button(page, '签退').tap()
  await expect(page.getByText('用户还未进行需求调研，请完善需求调研！')).toBeVisible()
  await page.getByRole('button', { name: '进入' }).tap()
  await expect(page.locator('[data-route="pages/questionnaireSurvey/index"]')).toBeVisible()
})

test('what another phone has advised takes the place of advice that never arrived', async ({ page }) => {
  await begin(page, 'aptamerManage', '沈阿宝')
  await shown(page).getByRole('checkbox', { name: '轮椅' }).tap()
  await drawSignature(page)
  await addPhoto(page, '上传图片')
  await page.route('**/addAdaptAdvice', async (route) => {
    const { param, ...record } = route.request().postDataJSON()
    const others = JSON.parse(param).map((row: { choose: number }) => ({ ...row, choose: 1 - row.choose }))
    await route.fetch({ postData: JSON.stringify({ ...record, param: JSON.stringify(others) }) })
    await route.abort()
  })
  await button(page, '提交').tap()
  await expect(page.getByText('请核对内容')).toBeVisible()
  await expect(shown(page).getByRole('checkbox', { name: '轮椅' })).not.toBeChecked()
  await expect(shown(page).getByRole('checkbox', { name: '护理床' })).toBeChecked()
})

test('what is refused shows as refused, though the screen is older than the back end', async ({ page }) => {
  await openRoute(page, '/pages/aptamerManage/taskReservation')
  await card(page, '董玉兰').getByRole('button', { name: '用户放弃' }).tap()
  await page.getByPlaceholder('请输入放弃理由').fill('暂不需要')
  // meanwhile another phone books the visit and begins it
  const visit = { custId: '50001', appointTime: at(0, '00:10:00'), isSyncAllo: false }
  await call(page, '/assistive/adapt/appointment', visit)
  const orders = await list<ServiceWorkOrder>(page, 'adapt/getUnExecutedCusInfo')
  const { workOrderId } = orders.find(({ custName }) => custName === '董玉兰')!
  const here = { implStatus: 1, signInLnglat: '121.478223,31.228458' }
  await call(page, '/assistive/adapt/checkPosition', { workOrderId, ...here })
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(page.getByText('工单已开始执行，不能删除')).toBeVisible()
  await expect(page.getByPlaceholder('请输入放弃理由')).toHaveValue('暂不需要')
  await page.goBack()

  const [unit] = await list<LeasedDevice>(page, 'customer/getLeaseInfoByCustId/50027')
  await openRoute(page, '/pages/myCustomer/myCustomer?custId=50027')
  await button(page, '修改状态').tap()
  const repair = { custId: '50027', astSubId: unit!.astSubId, params: { astLeaseOperateType: '4' } }
  await call(page, '/assistive/customer/editLeaseOperate', repair)
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(page.getByText('该辅具当前状态不能进行此操作')).toBeVisible()
  await expect(card(page, unit!.nuiqueCode)).toContainText('维修中')
})

test('units are taken back by their labels', async ({ page }) => {
  const orders = await list<ServiceWorkOrder>(page, 'recycle/getUnExecutedCusInfo')
  const { workOrderId, custId } = orders.find(({ custName }) => custName === '花德林')!
  const leases = await list<LeasedDevice>(page, `recycle/getLeaseInfoByCustId/${custId}`)
  // the label is scanned before the customer's leases have come
  const late = (route: Route) => new Promise<void>((go) => setTimeout(() => go(route.continue()), 3000))
  await page.route('**/recycle/getLeaseInfoByCustId/*', late, { times: 1 })
  await openRoute(page, `/pages/recovery/recExecution/index?workOrderId=${workOrderId}`)

  const scan = async (code: string, asText = false) => {
    await holdCode(page, code, { asText })
    await button(page, '扫码回收').tap()
  }
  const [unit] = leases
  await scan(unit!.nuiqueCode)
  await expect(shown(page).locator('.device', { hasText: unit!.nuiqueCode })).toContainText('已扫码')
  await scan('hello', true)
  await expect(page.getByText('二维码不正确')).toBeVisible()
  await scan('1700000000000000001')
  await expect(page.getByText('扫描二维码不是该客户租赁的辅具，请确认信息')).toBeVisible()
  await scan(unit!.nuiqueCode)
  await expect(page.getByText('重复扫码')).toBeVisible()
  await drawSignature(page, '用户签字', (save) => save.tap())
  const sent = page.waitForRequest('**/recycle/recycleAst')
  await doubleTap(button(page, '提交'))
  await expect(page.getByText('提交成功')).toBeVisible()
  const { astSubId, alloInfoId } = unit!
  expect(JSON.parse((await sent).postDataJSON().param)).toMatchObject([{ workOrderId, astSubId, alloInfoId }])
  await expect(button(page, '扫码回收')).toBeDisabled()
  await button(page, '签退').tap()
  await expect(page.getByText('签退成功')).toBeVisible()
  const left = await list<LeasedDevice>(page, `recycle/getLeaseInfoByCustId/${custId}`)
  expect(left.filter(({ operateStatus }) => operateStatus === '5')).toHaveLength(1)
})

test('photos join an executed order once: the first one’s answer is lost, the next never arrives', async ({
  page,
}) => {
  const { data } = await call<{ data: ServiceWorkOrder[] }>(page, '/assistive/allo/getAppointCusInfo')
  const { workOrderId } = data.find(({ implStatus }) => implStatus === '3')!
  const stored = async () => (await list(page, `allo/queryAssistivePhotoList/${workOrderId}`)).length
  const before = await stored()
  await openRoute(page, `/pages/configurationManage/workOder/workOrderDetail?workOrderId=${workOrderId}`)
  await expect(button(page, '查看第1张照片').first()).toBeVisible()
  await button(page, '添加照片').tap()
  await page.route('**/uploadReplacePhoto', loseAnswer, { times: 1 })
  await addPhoto(page, '上传图片')
  await expect(shown(page).getByText('还缺')).toHaveCount(0)
  await page.route('**/uploadReplacePhoto', (route) => route.abort(), { times: 1 })
  await addPhoto(page, '上传图片')
  await expect(shown(page).getByText('上传失败').first()).toBeVisible()
  await button(page, '重新上传').tap()
  await expect(shown(page).getByText('还缺')).toHaveCount(0)
  await button(page, '提交').tap()
  await expect(button(page, `查看第${before + 2}张照片`)).toBeVisible()
  expect(await stored()).toBe(before + 2)
})
