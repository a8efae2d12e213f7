/** What a visit to a customer's home needs in several tests. */
import { expect, type Locator, type Page } from '@playwright/test'
import type { CareOrder, CareOrderRow } from '../../src/records/care/careOrder'
import { call, openRoute, shown } from './app'
import { choose, doubleTap, holdCode, phonePhoto, touch } from './hands'

/** A customer's newest order, as the lists have it. */
async function newestOrder(page: Page, careCustName: string, auditStatus = '', careOrderType = '1') {
  const filter = { careOrderType, careCustName, auditStatus, pageNum: 1, pageSize: 1 }
  const { rows } = await call<{ rows: CareOrderRow[] }>(page, '/careorder/order/findCareOrderList', filter)
  return rows[0]!
}

/** What the back end has stored of it. */
export async function recordOf(page: Page, careCustName: string, careOrderType = '1') {
  const { careOrderId } = await newestOrder(page, careCustName, '', careOrderType)
  return (await call<{ data: CareOrder }>(page, '/careorder/order/findCareOrderById', { careOrderId })).data
}

/** Opens a screen of a visit with a customer's newest order, as the lists do. */
export async function openOrder(
  page: Page,
  screen: string,
  careCustName: string,
  more = '',
  auditStatus = '',
) {
  const order = await newestOrder(page, careCustName, auditStatus)
  const { careOrderId, careCustId, implStatus, carePlanId } = order
  const query = `careOrderId=${careOrderId}&careCustId=${careCustId}&implStatus=${implStatus}&carePlanId=${carePlanId}`
  await openRoute(page, `/pages/longCareDropIn/careDropIn/${screen}?${query}${more}`)
}

/** Types the vital signs of a visit. */
export async function enterVitals(page: Page, breathing = '18') {
  const vitals = { temperature: '36.58', pulse: '72', breathing, highPressure: '128', lowPressure: '80' }
  for (const [name, value] of Object.entries(vitals)) {
    await page.locator(`input[name=${name}]`).pressSequentially(value)
  }
}

/** What is written onto photos from now on. */
export async function stampOf(page: Page) {
  const texts = await page.evaluateHandle(() => {
    const written: string[] = []
    const { fillText } = CanvasRenderingContext2D.prototype
    CanvasRenderingContext2D.prototype.fillText = function (text, ...place) {
      written.push(text)
      return fillText.call(this, text, ...place)
    }
    return written
  })
  return () => texts.jsonValue()
}

/** A part of a visit's record, by its title. */
export const section = (page: Page, title: string) => page.locator('.card', { hasText: title })

/** Takes the first photo of a group. */
export async function takePhoto(page: Page, group: Locator) {
  await group.getByRole('button', { name: '添加照片' }).tap()
  const camera = page.getByRole('button', { name: '拍照', exact: true }).filter({ visible: true })
  await choose(page, () => camera.tap(), await phonePhoto(page))
  await expect(group.getByRole('img')).toHaveCount(1)
  await expect(group.getByText('上传中')).toHaveCount(0)
}

/** Adds photos to a group from the album, after its warning. */
export async function addPhotos(page: Page, group: Locator, ...photos: Buffer[]) {
  await group.getByRole('button', { name: '添加照片' }).tap()
  await page.getByRole('button', { name: '从相册选择' }).tap()
  await choose(page, () => page.getByRole('button', { name: '确认' }).tap(), ...photos)
  await expect(group.getByRole('button', { name: '查看' })).toHaveCount(photos.length)
  await expect(group.getByText('上传中')).toHaveCount(0)
}

/**
 * The customer signs, or whoever the button names, with a flick at the end. Where nothing else is needed `save` has to be
 * one tap: a second one can be late, and would submit the page.
 */
export async function drawSignature(
  page: Page,
  button: string | Locator = '用户签字',
  save: (place: Locator) => Promise<unknown> = doubleTap,
) {
  await (typeof button === 'string' ? shown(page).getByRole('button', { name: button }) : button).tap()
  const pad = page.locator('.layer', { hasText: '签名区域' }).filter({ visible: true }) // others stay with their strokes
  await expect(pad).toBeVisible()
  await touch(page, [
    [100, 300],
    [180, 360],
    [300, 560],
  ])
  await save(pad.getByText('保存', { exact: true })) // below it waits the button that submits the page
}

/** Scans the label of every leased unit on the page, and tells their codes. */
export async function scanUnits(page: Page) {
  await shown(page).locator('.device').first().waitFor()
  const units = await shown(page).locator('.device', { hasText: '未扫码' }).allInnerTexts()
  const codes = units.map((text) => /\d{19}/.exec(text)![0])
  for (const code of codes) {
    await holdCode(page, code)
    await shown(page).getByRole('button', { name: '扫码添加租赁类辅具' }).tap()
    await expect(shown(page).locator('.device', { hasText: code })).toContainText('已扫码')
  }
  return codes
}
