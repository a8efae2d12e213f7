/** What a user does on a screen, in a line each: for tests that are tables. */
import type { Page } from '@playwright/test'
import { button, card, expect, openRoute, shown } from './app'
import { choose, holdCode, phonePhoto } from './hands'
import { drawSignature } from './visits'

/** A screen to open, a text to tap, fields to fill in by their names, or what takes more than that. */
export type Act = string | Record<string, string> | ((page: Page) => Promise<unknown>)

export async function carryOut(page: Page, act: Act) {
  if (typeof act === 'function') return act(page)
  if (typeof act === 'object') {
    for (const [name, text] of Object.entries(act))
      await shown(page).getByPlaceholder(name).or(shown(page).getByLabel(name)).fill(text)
  } else if (act.startsWith('/')) await openRoute(page, `/pages${act}`)
  else {
    const place = shown(page).getByText(act, { exact: true }).filter({ visible: true })
    await expect(place).toHaveCount(1) // a sheet that closes can have the same
    await place.tap()
  }
}

/** Taps the first with such a name. */
export const tapBy = (role: 'button' | 'checkbox' | 'tab') => (name: string) => (page: Page) =>
  shown(page).getByRole(role, { name }).first().tap()
export const [press, tick, tab] = [tapBy('button'), tapBy('checkbox'), tapBy('tab')]
export const inDialog = (name: string) => (page: Page) =>
  shown(page).getByRole('dialog').getByRole('button', { name }).tap()
/** Taps a button on the card of a list that bears a text. */
export const on = (text: string, name: string) => (page: Page) =>
  card(page, text).getByRole('button', { name, exact: true }).tap()
/** Comes before something else that is needed: its second tap can be late, and would submit the page. */
export const sign = (name: string) => (page: Page) => drawSignature(page, name)

export async function addPhoto(page: Page) {
  await choose(page, () => button(page, /添加照片/).tap(), await phonePhoto(page))
  await expect(button(page, /^查看/)).toBeVisible()
  await expect(shown(page).getByText('上传中')).toHaveCount(0)
}

/** Scans the label of a leased unit. */
export const scan = (code: string) => async (page: Page) => {
  await holdCode(page, code)
  await press('扫码添加租赁类辅具')(page)
  await expect(shown(page).getByText(code)).toBeVisible()
}
