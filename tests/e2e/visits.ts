/** What a visit to a customer's home needs in several tests. */
import { expect, type Locator, type Page } from '@playwright/test'
import type { CareOrderRow } from '../../src/records/care/careOrder'
import { call, openRoute } from './app'
import { choose, doubleTap, touch } from './hands'

/** Opens a screen of a visit with a customer's newest order, as the lists do. */
export async function openOrder(
  page: Page,
  screen: string,
  careCustName: string,
  more = '',
  auditStatus = '',
) {
  const filter = { careOrderType: '1', careCustName, auditStatus, pageNum: 1, pageSize: 1 }
  const { rows } = await call<{ rows: CareOrderRow[] }>(page, '/careorder/order/findCareOrderList', filter)
  const { careOrderId, careCustId, implStatus, carePlanId } = rows[0]!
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

/** A part of a visit's record, by its title. */
export const section = (page: Page, title: string) => page.locator('.card', { hasText: title })

/** Adds photos to a group from the album, after its warning. */
export async function addPhotos(page: Page, group: Locator, ...photos: Buffer[]) {
  await group.getByRole('button', { name: '添加照片' }).tap()
  await page.getByRole('button', { name: '从相册选择' }).tap()
  await choose(page, () => page.getByRole('button', { name: '确认' }).tap(), ...photos)
  await expect(group.getByRole('button', { name: '查看' })).toHaveCount(photos.length)
  await expect(group.getByText('上传中')).toHaveCount(0)
}

/** The customer signs, or whoever the button names, with a flick at the end. */
export async function drawSignature(page: Page, button = '用户签字') {
  await page.getByRole('button', { name: button }).tap()
  await expect(page.getByText('签名区域')).toBeVisible()
  await touch(page, [
    [100, 300],
    [180, 360],
    [300, 560],
  ])
  await doubleTap(page.getByText('保存', { exact: true })) // below it waits the button that submits the page
}
