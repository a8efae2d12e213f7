/** The managers' boards: the gate, and the way from a figure to the single customer and back. */
import type { Page } from '@playwright/test'
import { SAMPLE_ID_END } from '../../backend/users.ts'
import { expect, openRoute, shown, test } from './app'

// Replaces the default account for every test here; the page fixture logs it in before a test body
// starts.
test.use({ account: '13800000010' })

/**
 * Unlike the helper of this name in `app.ts`, a text matches any part of a button's name, so a
 * figure is found by its label whatever value follows.
 */
const button = (page: Page, name: string | RegExp) => shown(page).getByRole('button', { name })

/**
 * Adds to what is already entered: after a refused try, the caller has to delete first.
 */
async function answerGate(page: Page, characters: string) {
  for (const key of characters) {
    // Without `exact`, a key such as "1" would also match every button with a 1 somewhere in its
    // name, and a tap on several matches fails.
    await shown(page).getByRole('button', { name: key, exact: true }).tap()
  }
  await button(page, '确认').tap()
}

test('a general manager passes the gate, and follows a figure to its customers and back', async ({
  page,
}) => {
  await page.getByText('数据看板').tap()
  await page.getByText('长护看板').tap()
  const served = button(page, /有效客户数/)
  await expect(served).toContainText('***')
  await answerGate(page, '123456')
  await expect(page.getByText('输入身份证后6位不正确，请重新输入')).toBeVisible()
  await expect(served).toContainText('***')

  // A refused entry stays in place. One tap per character empties it, provided the wrong entry was
  // as long as the right one.
  for (let count = 0; count < SAMPLE_ID_END.length; count++) await button(page, '删除').tap()
  await page.waitForTimeout(1500) // what is submitted again at once counts as repeated
  await answerGate(page, SAMPLE_ID_END)
  await expect(served).toContainText(/有效客户数\s*\d+ 人/)

  await served.tap()
  await expect(shown(page).getByRole('heading', { name: '有效客户数' })).toBeVisible()
  const elsewhere = button(page, '姑苏平江站')
  await expect(elsewhere).toBeAttached()
  // Last year can't be mistaken for a preset month, so finding it on the next screen shows that
  // the choice was handed on.
  const lastYear = new Date().getFullYear() - 1
  await button(page, /^\d{4}-\d\d/).tap()
  await shown(page).getByText(`${lastYear}年`).tap()
  await button(page, '确定').tap()
  await button(page, '江苏省').tap()
  await button(page, '静安康宁站').tap()
  await expect(shown(page).getByRole('heading', { name: '服务客户' })).toBeVisible()
  await expect(shown(page).getByRole('heading', { name: '静安康宁站', exact: true })).toBeVisible() // without its regions
  await expect(button(page, new RegExp(`^${lastYear}-`))).toBeVisible() // the month came along
  await shown(page).locator('[aria-expanded=false]').first().tap()
  await expect(shown(page).getByRole('article').first()).toContainText(/客户：.*138\*{4}/)

  await page.goBack()
  await expect(button(page, '静安康宁站')).toBeVisible()
  await expect(elsewhere).not.toBeAttached() // the tree is as it was left
})

test('the leasing board asks for nothing before the gate, then for what a choice changes; a store keeps its name and count', async ({
  page,
}) => {
  // Listening starts before the board opens, so that a request sent too early is recorded too.
  const asked: string[] = []
  page.on('request', (request) => {
    const name = request.url().split('/').pop()!
    if (/leaderHome|getRegion/.test(name)) asked.push(name)
  })
  await page.getByText('数据看板').tap()
  await page.getByText('辅具看板').tap()
  await expect(shown(page).getByText('请输入您的身份证后6位')).toBeVisible()
  await button(page, '取消').tap()
  await button(page, '本月新增').tap()
  await expect(shown(page).getByText('请输入您的身份证后6位')).toBeVisible()
  expect(asked).toEqual([])
  await answerGate(page, SAMPLE_ID_END)
  await expect(button(page, '静安康宁站')).toBeAttached()
  await expect.poll(() => asked.length).toBe(8)

  // "本月" is also part of "本月新增", hence `last()`.
  await button(page, '本月').last().tap()
  await button(page, '本年').tap()
  // Skips the eight requests of the first load: a new period may ask for the points and nothing
  // else.
  await expect.poll(() => asked.slice(8)).toEqual(['leaderHomePagePoints'])
  await button(page, '直达入口').tap()
  for (const area of ['上海市', '市辖区', '静安区', '静安福寿站']) {
    // A level that is chosen no longer reads "请选择", so the first match is the next level down.
    await button(page, '请选择').first().tap()
    await button(page, area).tap()
  }
  // From here on the regions can't be loaded, so the store's name has to come from what the board
  // already holds.
  await page.route('**/getRegion', (route) => route.abort())
  await button(page, '跳转').tap()
  await expect(shown(page).locator('strong')).toHaveText('静安福寿站')
  await expect(shown(page).locator('.stale')).toHaveCount(0)
  const served = button(page, /有效客户/)
  // Takes the first run of digits: "有效客户 12 人" would give "12", which the customer page must
  // repeat.
  const count = (await served.innerText()).match(/\d+/)![0]
  await served.tap()
  await expect(shown(page).getByRole('heading', { name: '静安福寿站' })).toBeVisible()
  await expect(shown(page).locator('dl')).toContainText(`有效客户数：${count} 人`)
})

test('a page that waits for its products offers them again', async ({ page }) => {
  // Only the first request fails; the retry gets through to the back end.
  await page.route('**/getAssistiveWithAuth', (route) => route.abort(), { times: 1 })
  const leasing = '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-zjl'
  await openRoute(page, `${leasing}/disposable-configuration/index?zoneId=310000&astName=坐便椅`)
  await button(page, '加载失败，点击重试').tap()
  await expect(shown(page).getByText('静安康宁站')).toBeAttached()
})
