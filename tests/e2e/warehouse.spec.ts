/** Devices are asked for, collected and moved at a delivery point: once, whatever the line does. */
import type { Page } from '@playwright/test'
import type { SaleOrder } from '../../src/records/leasing/saleOrder'
import { carryOut, tick } from './acts'
import { call, expect, loseAnswer, openRoute, shown, test } from './app'
import { choose, doubleTap, holdCode, phonePhoto } from './hands'
import { drawSignature } from './visits'

test.use({ account: '13800000011' })

const button = (page: Page, name: string) => shown(page).getByRole('button', { name })

/** Chooses from the sheet that a field opens. */
async function select(page: Page, field: string, option: string) {
  await shown(page).getByRole('button', { name: field }).first().tap()
  await shown(page).getByRole('dialog').getByText(option, { exact: true }).tap()
}

test('bought items and a scanned unit leave the delivery point in one movement', async ({ page }) => {
  const unitsAt = async (warehouseId: string) => {
    const { data } = await call<{ data: { nuiqueCode: string; warehouseId: string }[] }>(
      page,
      '/assistive/allo/queryLease',
      { operateStatus: 1 },
    )
    return data.filter((unit) => unit.warehouseId === warehouseId).map(({ nuiqueCode }) => nuiqueCode)
  }
  const [own] = await unitsAt('601')
  const [foreign] = await unitsAt('603')
  await openRoute(page, '/pages/assistiveManage/outbound')
  const scan = button(page, '扫码添加租赁类辅具')
  await scan.tap()
  await expect(page.getByText('请选择配送点!')).toBeVisible()
  await select(page, '配送点：', '康宁路配送点')

  await holdCode(page, '12345678', { asText: true })
  await scan.tap()
  await expect(page.getByText('二维码不正确')).toBeVisible()
  await holdCode(page, foreign!)
  await scan.tap()
  await expect(page.getByText(/该辅具在福康里配送点/)).toBeVisible()
  await holdCode(page, own!)
  await scan.tap()
  await expect(shown(page).getByText(own!)).toBeVisible()
  await scan.tap()
  await expect(page.getByText('请勿重复添加')).toBeVisible()

  await button(page, '成人纸尿裤').tap()
  await button(page, 'M码').first().tap()
  await shown(page).getByLabel('数量').fill('2')
  await page.route('**/allo/outbound', loseAnswer, { times: 1 })
  await doubleTap(button(page, '确认'))
  await expect(page.getByText('操作成功')).toBeVisible()
  const { rows } = await call<{ rows: { operateNum: number; operateType: string }[] }>(
    page,
    '/assistive/allo/operationDetail',
    { warehouseId: '601', pageNum: 1, pageSize: 3 },
  )
  expect(
    rows.filter(({ operateType }) => operateType === '3').map(({ operateNum }) => operateNum),
  ).toHaveLength(3)
  expect(await unitsAt('601')).not.toContain(own)
})

test('a request is made for a customer, found in the list and cancelled', async ({ page }) => {
  async function openForm() {
    await openRoute(page, '/pages/assistiveManage/saleRequest/saleRequestList')
    await openRoute(page, '/pages/assistiveManage/saleRequest/saleRequest?type=1')
  }
  await openForm()
  await button(page, '添加客户').tap()
  await shown(page).getByPlaceholder('输入姓名查找').fill('董玉兰')
  await button(page, '搜索').tap()
  await shown(page).getByRole('checkbox', { name: '选择董玉兰' }).tap()
  await page.route('**/appendCustomer', loseAnswer, { times: 1 })
  await shown(page).getByRole('button', { name: '提交' }).tap()
  await expect(page.getByText('添加成功')).toBeVisible()

  await button(page, '提交').tap()
  await expect(page.getByText('辅具列表不能为空')).toBeVisible()
  await button(page, '编辑辅具').tap()
  await expect(shown(page).getByText('服务类别：')).toBeVisible()
  await button(page, '护理垫').tap()
  await button(page, '60×90cm').tap()
  await shown(page).getByLabel('数量').fill('3')
  await button(page, '提交').tap()
  await expect(shown(page).getByText('3包')).toBeVisible()

  await page.reload() // a phone ends what is in the background
  await shown(page).waitFor()
  await openForm()
  await expect(shown(page).getByText('3包')).toBeVisible()
  await page.route('**/submitSaleRequest', loseAnswer, { times: 1 })
  // whoever asks what has become of it may find it under another number
  await page.route('**/getAppRequestList', async (route) => {
    if (route.request().postDataJSON().pageSize < 50) return route.continue()
    const { rows, ...answer } = await (await route.fetch()).json()
    const json = { ...answer, rows: rows.map((order: SaleOrder) => ({ ...order, saleOrderNum: 'SO1' })) }
    await route.fulfill({ json })
  })
  await doubleTap(button(page, '提交'))
  await expect(page.getByText('提交成功').last()).toBeVisible()
  const own = shown(page).getByRole('article').filter({ hasText: '董玉兰' }).filter({ hasText: '3包' })
  await expect(own).toHaveCount(1)
  await own.getByRole('button', { name: '取消申请' }).tap()
  await page.route('**/cancelSysSaleOrder', loseAnswer, { times: 1 })
  await button(page, '确认').tap()
  await expect(page.getByText('取消申请成功')).toBeVisible()
  const closed = { custName: '董玉兰', requestStatusList: ['12'] }
  const { rows } = await call<{ rows: SaleOrder[] }>(page, '/assistive/saleOrder/getAppRequestList', closed)
  expect(rows).toHaveLength(1)
})

test('whoever comes back from the work at another centre finds what waits there', async ({ page }) => {
  await openRoute(page, '/pages/assistiveManage/warehouseList')
  await expect(shown(page).getByRole('article').first()).toContainText('静安消洗中心')
  await select(page, '消洗中心:', '长宁消洗中心（约2.6公里外）')
  await button(page, '扫码消毒').tap()
  await expect(shown(page).getByText('请上传消毒过程的图片')).toBeVisible()
  await button(page, '返回').tap()
  await expect(shown(page).getByRole('article').first()).toContainText('长宁消洗中心')
})

test.describe('the adapter', () => {
  test.use({ account: '13800000005' })

  test('a return whose answer is lost is known by the list of returns', async ({ page }) => {
    await openRoute(
      page,
      '/pages/assistiveManage/saleRequest/chargeBack?requestStatus=10&saleOrderNum=XS10191',
    )
    await carryOut(page, tick('成人纸尿裤'))
    await page.route('**/getSaleInfoByOrderNum', (route) => route.abort()) // nobody says that an order loses its lines
    await page.route('**/fallbackOrder', loseAnswer, { times: 1 })
    for (const act of ['确认退货', '确认']) await carryOut(page, act)
    await expect(page.getByText('退货成功')).toBeVisible()
  })

  test('returned devices are signed for once, and not by who comes second', async ({ page }) => {
    await openRoute(page, '/pages/assistiveManage/saleRequest/saleRequestList')
    await shown(page).getByRole('tab', { name: '退单' }).tap()
    await button(page, '确认送达').first().tap()
    const returned = (await shown(page).getByText('退单编号').innerText()).split('：')[1]
    await drawSignature(page, '站长/站长助理签字')
    await choose(page, () => button(page, '添加照片').tap(), await phonePhoto(page))
    await expect(shown(page).getByText('上传中')).toHaveCount(0)
    // a colleague's phone is quicker
    await page.route('**/spsConfirmArrival', async (route) => {
      await route.fetch()
      await route.continue()
    })
    await button(page, '确认送达').tap()
    await expect(page.getByText('该退货单已确认送达，请勿重复提交')).toBeVisible()

    // the photo proves the delivery, also when the page opens again
    await openRoute(page, `/pages/assistiveManage/saleRequest/spsConfirmDelivery?saleOrderNum=${returned}`)
    await expect(button(page, '查看')).toBeVisible()
  })
})
