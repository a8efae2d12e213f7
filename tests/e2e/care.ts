import type { Page } from '@playwright/test'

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
