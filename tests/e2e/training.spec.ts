/** A trainer's day, from the older list and from the home: signing in, by position or by the door plate, and signing out. */
import type { Locator, Page } from '@playwright/test'
import { call, expect, numberIn, shown, test } from './app'
import { choose, phonePhoto, record } from './hands'
import { recordOf } from './visits'

test.use({ account: '13800000002' })

async function openOlderList(page: Page) {
  await page.getByText('培训上门（旧）').tap()
  await page.getByRole('tab', { name: '执行' }).tap()
}

const visitOf = (page: Page, customer: string) => page.locator('.card', { hasText: customer })
const execute = (visit: Locator) => visit.getByRole('button', { name: '执行' }).tap()
const door = '[data-route="pages/longCareDropIn/trainDropIn/executeInfo"]'

test('a visit is signed in by position, recorded and signed out', async ({ page }) => {
  await openOlderList(page)
  await execute(visitOf(page, '刘德顺'))
  await expect(page.getByText('签到成功')).toBeVisible()

  const signOut = page.getByRole('button', { name: '签退', exact: true })
  await signOut.tap()
  await expect(page.getByText('录音不能为空')).toBeVisible()
  await record(page)
  await signOut.tap()
  await expect(page.getByRole('button', { name: '已签退' })).toBeVisible()

  // he has answered the needs survey: back to the list, where the visit is gone
  await expect(page.locator(door)).toBeHidden()
  await expect(visitOf(page, '王秀兰')).toBeVisible()
  await expect(visitOf(page, '刘德顺')).toBeHidden()
  expect(await recordOf(page, '刘德顺', '2')).toMatchObject({
    implStatus: 3,
    evaluateScore: 5,
    actualContentDesc: expect.stringMatching(/./),
  })
})

test('a visit that another phone has signed out keeps its record, and the trainer reads so', async ({
  page,
}) => {
  await openOlderList(page)
  await execute(visitOf(page, '刘德顺'))
  await record(page)
  const { careOrderId } = await recordOf(page, '刘德顺', '2')
  const proof = { base64: 'data:image/png;base64,AAAA', param: JSON.stringify({ evaluateScore: 2 }) }
  const done = { voice: 'data:audio/mp3;base64,AAAA', actualContent: '1' }
  await call(page, '/careorder/training/addSignOutPng', { careOrderId, ...proof, ...done })
  await page.getByRole('button', { name: '签退', exact: true }).tap()
  await expect(page.getByText('无法重复签退')).toBeVisible()
})

test("a customer's position is corrected to the one that was checked, and holds for the next try", async ({
  page,
}) => {
  const check = page.waitForRequest('**/training/checkPosition')
  const correction = page.waitForRequest('**/updateLnglatAndAddressFlag')
  await openOlderList(page)
  await execute(visitOf(page, '赵国强'))
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(page.getByText('修改位置成功！')).toBeVisible()
  expect((await correction).postDataJSON().lnglat).toBe((await check).postDataJSON().signInLnglat)
  await execute(visitOf(page, '赵国强'))
  await expect(page.locator(door)).toBeVisible()
})

test('a door plate proves a visit, with the position that was found for this visit alone', async ({
  page,
  context,
}) => {
  const photographed = async () => {
    const request = page.waitForRequest('**/training/addSignInPng')
    const button = page.getByRole('button', { name: '拍照签到' })
    await choose(page, () => button.tap(), await phonePhoto(page))
    return JSON.parse((await request).postDataJSON().param)
  }

  await openOlderList(page)
  await execute(visitOf(page, '王秀兰')) // more than a kilometre away
  expect(await photographed()).toEqual({ lnglat: expect.stringMatching(/^121\.\d+,31\.\d+$/) })
  await expect(page.locator(door)).toBeVisible()
  await page.goBack()

  await context.clearPermissions()
  await page.evaluate(() => localStorage.removeItem('lonLat'))
  await execute(visitOf(page, '刘德顺'))
  expect(await photographed()).toEqual({ lnglat: '' })
  await expect(page.getByText('您还有未执行签退的工单！')).toBeVisible()
})

test('the home books a visit, signs it in and counts it once it is signed out', async ({ page }) => {
  const home = shown(page)
  await page.getByText('长护培训').tap()
  const figures = ['待执行工单', '待审核工单'].map((name) => home.getByRole('button', { name }).locator('b'))
  const [waiting, done] = await Promise.all(figures.map(numberIn))

  const toBook = home.getByRole('article').filter({ hasText: '去预约' }).first()
  const name = (await toBook.locator('.who b').textContent())!
  await toBook.getByRole('button', { name: '去预约' }).tap()
  await home.getByRole('radio', { disabled: false }).first().tap()
  await home.getByRole('button', { name: '选择该计划' }).tap()
  await home.getByRole('button', { name: '确认' }).tap()
  await home.getByRole('button', { name: '确定' }).tap()
  await expect(figures[0]!).toHaveText(String(waiting! + 1))

  await execute(home.getByRole('article').filter({ hasText: name }))
  await record(page)
  await home.getByRole('button', { name: '签退', exact: true }).tap()
  await expect(page.locator(door)).toBeHidden()
  await expect(figures[0]!).toHaveText(String(waiting))
  await expect(figures[1]!).toHaveText(String(done! + 1))
})
