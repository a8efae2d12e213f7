/** What a visit to a customer's home needs in several tests. */
import type { Page } from '@playwright/test'
import type { CareOrderRow } from '../../src/records/care/careOrder'
import { call, openRoute } from './app'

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
