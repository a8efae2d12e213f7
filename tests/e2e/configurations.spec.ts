/** A configuration is booked with its devices, and these are asked for. */
import type { Page } from '@playwright/test'
import type { ServiceWorkOrder } from '../../src/records/leasing/serviceWorkOrder'
import type { SaleOrder } from '../../src/records/leasing/saleOrder'
import { call, card, expect, loseAnswer, openRoute, shown, test } from './app'
import { doubleTap } from './hands'

test.use({ account: '13800000005' })

const WORK_LIST = '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/workList'

const button = (page: Page, name: string) => shown(page).getByRole('button', { name: new RegExp(`^${name}`) })

/** The customer's configurations. */
async function ordersOf(page: Page, custName: string) {
  const answer = await call<{ data: ServiceWorkOrder[] }>(page, '/assistive/allo/getAppointCusInfo', {
    custName,
  })
  return answer.data
}

test('a configuration with devices to buy and to lease is booked once, though no answer comes', async ({
  page,
}) => {
  const query = 'custId=50003&zoneId=310106&workOrderType=2&type=1&receivingOrderId=null&alloWorkOrderId=null'
  await openRoute(page, `${WORK_LIST}/appConfig?${query}`)
  const submit = button(page, '提交')
  const refused = async (text: string) => {
    await submit.tap()
    await expect(page.getByText(text)).toBeVisible()
  }
  await refused('添加的辅具不能为空')

  for (const name of ['成人纸尿裤', '护理垫']) await button(page, name).tap()
  await doubleTap(button(page, '移除护理垫'))
  const pads = card(page, '成人纸尿裤').last()
  await pads.getByRole('button', { name: '朴宁' }).tap()
  await refused('辅具数量不能为空')
  await pads.getByRole('textbox').fill('4')

  await button(page, '轮椅').tap()
  const wheelchair = card(page, '元/日')
  await wheelchair.getByRole('button', { name: '座宽50cm' }).tap()
  await button(page, '轮椅').tap()
  await expect(page.getByText('请勿重复添加')).toBeVisible()
  await refused('请选择租赁类日期范围')
  await wheelchair.getByRole('button', { name: '选择时间' }).tap()
  const sheet = shown(page).getByRole('dialog')
  await sheet.getByRole('button', { name: '下个月' }).tap()
  await sheet.getByText('5', { exact: true }).tap()
  await sheet.getByText('25', { exact: true }).tap()
  await sheet.getByRole('button', { name: '确定' }).tap()

  await refused('请选择预约登记时间')
  await button(page, '选择时间').tap()
  await sheet.getByRole('button', { name: '确定' }).tap()
  await expect(sheet).toBeHidden()

  await page.goBack()
  await expect(page.getByText('配置单还没有提交')).toBeVisible()
  await button(page, '留下').tap()

  await page.route('**/orderCreate/addOrder', loseAnswer, { times: 1 })
  await doubleTap(submit)
  await expect(page.getByText('提交成功')).toBeVisible()
  await expect(page.locator('[data-route$="appConfig"]')).toHaveCount(0)

  const orders = await ordersOf(page, '江月琴')
  expect(orders).toHaveLength(1)
  const { workOrderId } = orders[0]!
  const lines = await call<{ data: object[] }>(page, '/assistive/saleOrder/getAlloOrder', { workOrderId })
  expect(lines.data).toMatchObject([
    { astType: '1', brand: '朴宁', num: 4 },
    { astType: '2', spec: '座宽50cm', num: 1 },
  ])
})

test('the devices of a configuration are asked for once, though no answer comes', async ({ page }) => {
  const [order] = await ordersOf(page, '严福根')
  const query = `workOrderId=${order!.workOrderId}&custId=${order!.custId}`
  await openRoute(page, `${WORK_LIST}/saleRequest?${query}`)
  await button(page, '提交').tap()
  await expect(page.getByText('请选择配送点').last()).toBeVisible()
  await button(page, '请选择配送点').tap()
  await shown(page).getByText('福康里配送点').tap()

  await page.route('**/createSaleOrderAndAddAssistive', loseAnswer, { times: 1 })
  await doubleTap(button(page, '提交'))
  await expect(page.getByText('提交成功')).toBeVisible()
  await expect(page.locator('[data-route$="saleRequest"]')).toHaveCount(0)

  const filter = { custName: '严福根', requestStatusList: ['1'], pageNum: 1, pageSize: 9 }
  const requests = await call<{ rows: SaleOrder[] }>(page, '/assistive/saleOrder/getAppRequestList', filter)
  expect(requests.rows.map(({ deliveryPointName }) => deliveryPointName)).toEqual(['福康里配送点'])
  const wanted = await call<{ data: { num: number }[] }>(page, '/assistive/saleOrder/getAlloOrder', {
    workOrderId: order!.workOrderId,
  })
  expect(requests.rows[0]!.sysSaleInfoTotal!.map(({ number }) => number)).toEqual(
    wanted.data.map(({ num }) => num),
  )
})
