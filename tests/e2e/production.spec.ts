/** The build that a provider makes, for a service at another address: the local back end stands for it. */
import { spawn, type ChildProcess } from 'node:child_process'
import { expect, test, type Page } from '@playwright/test'
import { choose, logIn, phonePhoto } from './hands'

const port = Number(process.env.PORT) || 5199
const service = `http://localhost:${port + 40}`
const address = `http://localhost:${port + 41}`
const servers: ChildProcess[] = []

const isUp = (url: string) => fetch(url).then(Boolean, () => false)

test.describe.configure({ mode: 'default' }) // one after another: they share two servers

test.beforeAll(async () => {
  test.setTimeout(180_000) // the provider's build is made first
  const start = (script: string, env: object) =>
    servers.push(spawn('node', [script], { env: { ...process.env, ...env }, stdio: 'ignore' }))
  start('scripts/backend.js', { PORT: port + 40 })
  start('scripts/serve-production.js', { PORT: port + 41, SERVICE: service })
  for (const url of [service, address]) await expect.poll(() => isUp(url), { timeout: 150_000 }).toBe(true)
})
test.afterAll(() => servers.forEach((server) => server.kill()))

const top = (page: Page) => page.locator('.page-frame:not([inert])')
const button = (page: Page, name: string | RegExp) =>
  top(page).getByRole('button', { name, exact: true }).first()

/** Nothing that a page asks for may be refused by its policy or by the service. */
async function enter(page: Page, account: string) {
  const refused: string[] = []
  page.on('console', (line) => /Content Security Policy|CORS/.test(line.text()) && refused.push(line.text()))
  await page.goto(address)
  await logIn(page, account)
  await expect(page.getByText('首页').first()).toBeVisible()
  return refused
}

test('a visit with a photo, and a call', async ({ page, browser }) => {
  const refused = await enter(page, '13800000016')
  await page.getByText('长护上门').tap()
  await button(page, '执行').tap()
  await expect(page.getByText('签到成功')).toBeVisible()
  const photo = await phonePhoto(page)
  await button(page, /添加照片/).tap()
  await page.getByRole('button', { name: '从相册选择' }).tap()
  await choose(page, () => page.getByRole('button', { name: '确认' }).tap(), photo)
  await expect(button(page, /查看/)).toBeVisible()
  await expect(top(page).getByText('上传中')).toHaveCount(0)

  const phone = await (await browser.newContext()).newPage()
  await phone.goto(`${service}/messaging/phone`)
  await phone.getByRole('button', { name: '语音' }).first().click()
  await page.getByRole('button', { name: '接听' }).tap()
  await expect(phone.getByText('通话中')).toBeVisible()
  await page.getByRole('button', { name: '挂断' }).tap()
  await expect(phone.getByText('已挂断')).toBeVisible()
  expect(refused).toEqual([])
})

test('a map', async ({ page }) => {
  const refused = await enter(page, '13800000013')
  await page.getByText('失能评估').tap()
  await button(page, /评估任务-项目制/).tap()
  await top(page)
    .getByRole('tab', { name: /进行中/ })
    .tap()
  await top(page)
    .getByRole('article')
    .filter({ hasText: '龚阿妹' })
    .getByRole('button', { name: '进入' })
    .tap()
  await button(page, '签到').tap()
  const tile = top(page).locator('.leaflet-tile-loaded').first()
  await expect(tile).toBeVisible()
  expect(refused).toEqual([])
})

test('a document', async ({ page }) => {
  const refused = await enter(page, '13800000012')
  await page.getByText('司机管理').tap()
  await top(page).getByText('已送货').tap()
  await top(page).getByText('送达时间').first().tap()
  await top(page).getByText('电子出库单').tap()
  await expect(top(page).locator('canvas').first()).toBeVisible()
  expect(refused).toEqual([])
})

test('a download', async ({ page }) => {
  const refused = await enter(page, '13800000001')
  await top(page).getByText('工作台', { exact: true }).last().tap()
  await button(page, '提交').tap()
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button(page, '选择文件').tap()])
  await chooser.setFiles({ name: '自查表.docx', mimeType: '', buffer: Buffer.from('灭火器正常') })
  const [saved] = await Promise.all([page.waitForEvent('download'), button(page, /打开自查表/).tap()])
  expect(saved.suggestedFilename()).toBe('自查表.docx')
  expect(refused).toEqual([])
})
