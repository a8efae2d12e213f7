import type { Page } from '@playwright/test'
import type { CareOrderRow } from '../../src/records/care/careOrder'

/** Logs in as a nurse, or as another sample account, whose customers and orders are as in the beginning. */
export async function login(page: Page, phone = '13800000001') {
  await page.goto('/')
  await page.getByPlaceholder('请输入账号').fill(phone)
  await page.getByPlaceholder('请输入密码').fill('Orvanta2027')
  await page.getByText('已阅读并同意').tap()
  await page.getByRole('button', { name: '登 录' }).tap()
  await page.locator('[data-route="pages/index/index"]').waitFor()
  await call(page, '/careorder/restart')
}

/** Asks the back end in the user's name. */
export function call<T>(page: Page, path: string, body: object = {}): Promise<T> {
  return page.evaluate(
    async ([address, text]) => {
      const headers = { Authorization: JSON.parse(localStorage.token), 'Content-Type': 'application/json' }
      const answer = await fetch(`/api${address}`, { method: 'POST', headers, body: text })
      return answer.json()
    },
    [path, JSON.stringify(body)] as const,
  )
}

/** Opens a screen over the one that shows: "/pages/area/page?name=value". */
export const openRoute = (page: Page, url: string) =>
  page.evaluate(
    (address) => (window as unknown as { openPage: (url: string) => unknown }).openPage(address),
    url,
  )

/** The page on top. */
export const shown = (page: Page) => page.locator('.page-frame:not([inert])')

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
