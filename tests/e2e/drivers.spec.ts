/** A driver's day: devices are taken over and handed over at their places alone, each unit by its label. */
import type { DeliveryOrder } from '../../src/records/leasing/deliveryOrder'
import type { MaterialWorkOrder } from '../../src/records/leasing/materialWorkOrder'
import type { Page } from '@playwright/test'
import { call, expect, loseAnswer, openRoute, shown, test } from './app'
import { choose, doubleTap, phonePhoto } from './hands'
import { drawSignature, scanUnits } from './visits'

test.use({ account: '13800000012' })

const PAGES = '/pages/driverManage'
const HERE = '121.478223,31.228458'

/** Orders of a list that are so far. */
async function orders(page: Page, list: string, ...statusList: number[]) {
  const path = `/assistive/deliveryWorkOrder/${list}`
  return (await call<{ data: DeliveryOrder[] }>(page, path, { statusList })).data
}

test('devices go from the warehouse to the delivery point, once, also when an answer is lost', async ({
  page,
}) => {
  await page.getByText('司机管理').tap()
  const card = shown(page).getByRole('article').filter({ hasText: '康宁路配送点' }).first()
  const number = (await card.textContent())!.match(/CK\d+/)![0] // drawn or not yet
  await card.getByRole('button', { name: '取货' }).tap()

  const pickUp = page.locator('[data-route$=deliverPickup]').getByRole('button', { name: '取货' })
  await pickUp.tap()
  await expect(page.getByText('还有未扫描的辅具！')).toBeVisible()
  await scanUnits(page)
  await page.evaluate(() => history.back())
  await expect(shown(page).getByText('扫码的辅具还没有提交')).toBeVisible()
  await page.getByRole('button', { name: '留下' }).tap()
  await page.route('**/deliveryPickup', loseAnswer, { times: 1 })
  await doubleTap(pickUp)
  await expect(page.getByText('取货成功')).toBeVisible()

  await shown(page).getByRole('tab', { name: '配送中' }).tap()
  await shown(page).getByRole('article').filter({ hasText: number }).getByRole('button').last().tap()
  await scanUnits(page)
  await drawSignature(page, '站长/站长助理签字')
  const photo = await phonePhoto(page)
  await choose(page, () => shown(page).getByRole('button', { name: '添加照片' }).tap(), photo)
  await expect(shown(page).getByText('上传中')).toBeHidden()
  const sent = page.waitForRequest('**/deliveryConfirm')
  await doubleTap(shown(page).getByRole('button', { name: '确认送达' }))
  await expect(page.getByText('确认送达成功')).toBeVisible()
  await expect(page.locator('[data-route$=deliverConfirmDelivery]')).toHaveCount(0)

  // a list that has not heard of it opens the step once more
  const finished = (await orders(page, 'getDeliveryList', 3)).find((one) => one.outboundOrderNum === number)!
  expect((await sent).postDataJSON()).toMatchObject({ signBizId: finished.deliverySignUrl, toLngLat: HERE })
  const again = `${PAGES}/deliverGoods/deliverConfirmDelivery?deliveryOrderNum=${finished.deliveryOrderNum}`
  await openRoute(page, again)
  await expect(page.getByText('该订单已送达，不用再提交')).toBeVisible()
  await expect(shown(page).getByRole('button', { name: '删除照片' })).toBeVisible()
  await shown(page).getByRole('button', { name: '返回' }).tap()

  await shown(page).getByRole('tab', { name: '已送货' }).tap()
  await shown(page).getByRole('article').filter({ hasText: number }).tap()
  await expect(shown(page).getByAltText('签名')).toBeVisible()
  await shown(page).getByRole('button', { name: '删除照片' }).tap()
  await expect(page.getByText('至少需要保留一张照片')).toBeVisible()
})

test('who finds a better line elsewhere after a lost answer need not prove the place again', async ({
  page,
  context,
}) => {
  const [{ deliveryOrderNum }] = (await orders(page, 'getDeliveryList', 0)) as [DeliveryOrder]
  const url = `${PAGES}/deliverGoods/deliverPickup?deliveryOrderNum=${deliveryOrderNum}`
  await openRoute(page, url)
  await scanUnits(page)
  await page.route('**/deliveryPickup', async (route) => {
    await route.fetch()
    await page.route('**/getDeliveryDetail', (detail) => detail.abort())
    await route.abort()
  })
  const pickUp = shown(page).getByRole('button', { name: '取货' })
  await pickUp.tap()
  await expect(page.getByText('还不知道是否成功')).toBeVisible({ timeout: 15_000 })

  await page.unroute('**/getDeliveryDetail')
  await context.setGeolocation({ longitude: 121.6, latitude: 31.3 })
  await pickUp.tap()
  await expect(page.getByText('取货成功')).toBeVisible()
})

test('a driver whom the position check refuses proves the place by its door plate', async ({ page }) => {
  const far = (await orders(page, 'getDeliveryList', 0)).find((one) =>
    one.toWarehouseName.includes('公里外'),
  )!
  const { deliveryOrderNum } = far
  await call(page, '/assistive/deliveryWorkOrder/deliveryPickup', { deliveryOrderNum })
  await openRoute(page, `${PAGES}/deliverGoods/deliverConfirmDelivery?deliveryOrderNum=${deliveryOrderNum}`)
  await scanUnits(page)
  await drawSignature(page, '站长/站长助理签字')
  const photo = await phonePhoto(page)
  await choose(page, () => shown(page).getByRole('button', { name: '添加照片' }).tap(), photo)
  await expect(shown(page).getByText('上传中')).toBeHidden()
  await shown(page).getByRole('button', { name: '确认送达' }).tap()
  await expect(shown(page).getByText('定位超出500米，是否重新定位？')).toBeVisible()
  const arrived = async () =>
    (await orders(page, 'getDeliveryList', 3)).some((one) => one.deliveryOrderNum === deliveryOrderNum)
  expect(await arrived()).toBe(false)
  await page.route('**/batchUploadFileByBase64', loseAnswer, { times: 1 })
  await choose(page, () => shown(page).getByRole('button', { name: '门牌拍照' }).tap(), photo)
  await expect(page.getByText('确认送达成功')).toBeVisible()
  expect(await arrived()).toBe(true)
  const doorPlates = await call<{ data: { bizFileList: unknown[] }[] }>(
    page,
    '/file/findBizFileByBizIdList',
    [far.deliveryLnglatPicture],
  )
  expect(doorPlates.data.flatMap(({ bizFileList }) => bizFileList)).toHaveLength(1)
})

test('who is reminded of units that have not been scanned cannot leave before the return is confirmed', async ({
  page,
}) => {
  const [order] = (await orders(page, 'getReturnGoodsList', 0, 1)) as [DeliveryOrder]
  const { deliveryOrderNum, deliverySignUrl: signBizId } = order
  const signature = { signBizId: '1', signBase64: 'data:image/jpeg;base64,AA==' }
  await call(page, '/assistive/deliveryWorkOrder/returnGoodsPickup', { deliveryOrderNum, ...signature })
  await openRoute(page, `${PAGES}/returnGoods/returnConfirmDelivery?deliveryOrderNum=${deliveryOrderNum}`)
  await drawSignature(page, '库管员签字', (save) => save.tap())
  const sent = page.waitForRequest('**/returnGoodsConfirm')
  await shown(page).getByRole('button', { name: '确认送达' }).tap()
  await expect(page.getByText('还有未扫描的辅具！')).toBeVisible()
  await page.evaluate(() => history.back())
  await expect(page.getByText('确认送达成功')).toBeVisible()
  await expect(page.getByRole('button', { name: '离开' })).toBeHidden()
  expect((await sent).postDataJSON()).toMatchObject({ signBizId, resultLngLat: HERE })
})

test('returns that another driver has taken meanwhile do not pass for picked up', async ({ page }) => {
  const pending = { type: '20', status: '20' }
  const { data } = await call<{ data: MaterialWorkOrder[] }>(
    page,
    '/material/materialWorkOrder/diverOrder',
    pending,
  )
  const batch = data.slice(0, 2).map(({ workOrderId }) => workOrderId)
  const query = encodeURIComponent(JSON.stringify(batch))
  await openRoute(page, `${PAGES}/materialsreturnGoods/returnPickup?workOrderIdList=${query}`)
  await drawSignature(page, '送货员签字')
  const photo = await phonePhoto(page)
  await choose(page, () => shown(page).getByRole('button', { name: '添加照片' }).tap(), photo)
  await expect(shown(page).getByText('上传中')).toBeHidden()
  await call(page, '/material/materialWorkOrder/pickReturnOrder', {
    workOrderIdList: batch,
    sign: 'data:image/jpeg;base64,AA==',
  })
  await shown(page).getByRole('button', { name: '取货' }).tap()
  await expect(page.getByText('该订单已取货，请勿重复提交')).toBeVisible()
})

test('a return of materials is confirmed while a photo is still on its way, which arrives all the same', async ({
  page,
}) => {
  const path = '/material/materialWorkOrder/diverReturnOrder'
  const returns = async (status: string) =>
    (await call<{ data: MaterialWorkOrder[] }>(page, path, { type: '20', status })).data
  const [order] = (await returns('30')) as [MaterialWorkOrder]
  const query = encodeURIComponent(JSON.stringify(order.workOrderIdList))
  await openRoute(page, `${PAGES}/materialsreturnGoods/returnConfirmDelivery?workOrderIdList=${query}`)
  await drawSignature(page, '库管员签字', (save) => save.tap())
  let letThrough = () => {}
  const held = new Promise<void>((resolve) => (letThrough = resolve))
  await page.route('**/uploadFileWithBiz', async (route) => {
    await held
    await route.continue()
  })
  const photo = await phonePhoto(page)
  await choose(page, () => shown(page).getByRole('button', { name: '添加照片' }).tap(), photo)
  await shown(page).getByRole('button', { name: '确认送达' }).tap()
  await expect(page.getByText('确认送达成功')).toBeVisible()
  expect((await returns('40')).map(({ workOrderId }) => workOrderId)).toContain(order.workOrderId)
  await expect(page.locator('[data-route$=returnConfirmDelivery]')).toHaveCount(0)
  letThrough()
  const stored = async () =>
    (
      await call<{ data: { bizFileList: unknown[] }[] }>(page, '/file/findBizFileByBizIdList', [
        order.attachmentId,
      ])
    ).data[0]!.bizFileList
  await expect.poll(stored).toHaveLength(2)
})
