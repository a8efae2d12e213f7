import type { Locator } from '@playwright/test'
import { button, expect, openRoute, shown, test } from './app'
import { doubleTap } from './hands'
import { drawSignature, openOrder } from './visits'

const AREA = '/pages/longCareDropIn/longCareManege/longCareDropIn-hly'

test('a double tap counts once, whatever comes up under the finger', async ({ page }) => {
  const top = shown(page)
  const sheet = top.locator('.van-action-sheet')
  async function twice(button: Locator) {
    await doubleTap(button)
    await page.waitForTimeout(600) // the second tap has done what it does
  }

  await twice(page.getByText('长护上门'))
  await expect(top).toHaveAttribute('data-route', `${AREA.slice(1)}/index`)

  await openRoute(page, `${AREA}/customerPage/myCustomer/myCustomer`)
  const number = top.getByText('代理人电话').first()
  await number.evaluate((element) => element.scrollIntoView({ block: 'end' })) // where the sheet comes up
  await twice(number)
  await expect(sheet).toBeVisible()
  await twice(sheet.getByText('取消'))
  await expect(sheet).toBeHidden()

  await twice(top.getByRole('button', { name: '返回' }))
  await expect(top).toHaveAttribute('data-route', `${AREA.slice(1)}/index`)
})

test('a quick tap reaches what has just come up, away from the last one', async ({ page }) => {
  await openRoute(page, `${AREA}/customerPage/myCustomer/myCustomer`)
  const sheet = shown(page).locator('.van-action-sheet')
  await shown(page).getByText('代理人电话').first().tap()
  await page.waitForTimeout(50)
  await page.touchscreen.tap(200, 30) // beside the sheet, which closes it
  await expect(sheet).toBeHidden()
})

test('a second tap on the signature does not submit what was signed', async ({ page }) => {
  await openOrder(page, 'execute', '陈桂芳')
  await drawSignature(page)
  await expect(page.getByRole('img', { name: '签名' })).toBeVisible()
  await page.waitForTimeout(600)
  expect(await page.getByRole('alert').count()).toBe(0) // a submission would say what is missing
})

test('a keyboard works what lies on top, and nothing behind it', async ({ page }) => {
  await openRoute(page, `${AREA}/index?careOrderType=1`)
  const leave = button(page, '申请休假')
  await leave.tap()
  const question = page.getByRole('dialog', { name: /^\d{4}-\d\d-\d\d$/ })
  await expect(question).toHaveText(/是否申请休假/)
  await expect(leave).toHaveCSS('outline-style', 'none') // a finger needs no sign

  await button(page, '执行').first().focus()
  await page.keyboard.press('Enter')
  for (const name of ['取消', '确定', '取消']) {
    await page.keyboard.press('Tab')
    await expect(question.getByRole('button', { name })).toBeFocused()
    await expect(question.getByRole('button', { name })).toHaveCSS('outline-style', 'solid')
  }
  await page.keyboard.press('Escape')
  await expect(question).toBeHidden()
  await page.keyboard.press('Tab')
  await expect(button(page, '执行').first()).toBeFocused()
})
