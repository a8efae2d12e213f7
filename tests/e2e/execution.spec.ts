/** A nursing order at the customer's home, as the nurse carries it out. */
import type { Page } from '@playwright/test'
import { expect, loseAnswer, shown, test } from './app'
import { choose, middle, phonePhoto, record } from './hands'
import { addPhotos, drawSignature, enterVitals, openOrder, recordOf, section, stampOf } from './visits'

/** The photos, the spoken evaluation and the signature that a submission asks for. */
async function takeEvidence(page: Page) {
  const photo = await phonePhoto(page)
  await addPhotos(page, section(page, '上传服务中照片'), photo, photo)
  await addPhotos(page, section(page, '上传服务后照片'), photo)
  await record(page)
  await drawSignature(page)
  await expect(page.getByText('还缺1项：医保确认单')).toBeVisible()
  await addPhotos(page, section(page, '上传医保确认单'), photo)
}

test('an order from the door to the door, and what it shows afterwards', async ({ page }) => {
  await openOrder(page, 'execute', '陈桂芳')
  const submit = page.getByRole('button', { name: '提交' })
  await submit.tap()
  await expect(page.getByText('签名不能为空！')).toBeVisible()

  await page.getByText('洗发').tap()
  await enterVitals(page)

  // what was ticked and typed outlives the page
  await page.goBack()
  await openOrder(page, 'execute', '陈桂芳')
  await expect(page.locator('input[name=lowPressure]')).toHaveValue('80')
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText('洗发')
  await page.getByPlaceholder('请输入备注').fill('睡眠良好')
  const stamp = await stampOf(page)
  await takeEvidence(page)
  expect(await stamp()).toContain('陈桂芳')

  // the back key closes the choice between camera and album, and leaves nothing behind
  await section(page, '上传服务后照片').getByRole('button', { name: '添加照片' }).tap()
  const camera = page.getByRole('button', { name: '拍照', exact: true }).filter({ visible: true })
  await expect(camera).toHaveCount(1)
  await page.goBack()
  await expect(camera).toHaveCount(0)
  await page.goBack()
  await expect(page.getByText('录音还没有提交，离开后需要重新录音')).toBeVisible()
  await page.getByRole('button', { name: '留下' }).tap()

  // the sign-out takes the button's place: a second tap must not reach it
  const place = await middle(submit)
  await page.touchscreen.tap(...place)
  await expect(page.getByText('提交成功')).toBeVisible()
  await page.touchscreen.tap(...place)
  expect(await recordOf(page, '陈桂芳')).toMatchObject({
    temperature: '36.5',
    pulse: '72',
    breathing: '18',
    highPressure: '128',
    lowPressure: '80',
    actualContentDesc: '洗发',
    performerMark: '睡眠良好',
    evaluateScore: 5,
  })
  await expect(page.getByRole('button', { name: '删除照片' })).toHaveCount(0)
  await expect(page.getByRole('button', { name: '添加照片' })).toHaveCount(1) // the insurance form may follow
  await page.getByRole('button', { name: '签退' }).tap()
  await expect(page.getByText('用户还未进行需求调研，请完善需求调研！')).toBeVisible()
  await page.getByRole('button', { name: '进入' }).tap()
  await expect(page.locator('[data-route="pages/questionnaireSurvey/index"]')).toBeVisible()
  await expect(page.getByText('加载中')).toBeHidden()
  await page.goBack()
  await expect(shown(page)).toHaveAttribute('data-route', /careDropIn\/execute$/)
  await page.goBack()
  await expect(shown(page)).toHaveAttribute('data-route', 'pages/index/index')

  await page.route('**/getOrderPhoto/**', (route) => route.abort(), { times: 4 })
  await openOrder(page, 'execute', '陈桂芳', '&disabled=1')
  await expect(page.getByText('工单详情')).toBeVisible()
  await page.getByRole('button', { name: '已存照片加载失败' }).first().tap()
  await expect(shown(page).getByText('洗发')).toBeVisible()
  await expect(page.locator('input[name=temperature]')).toHaveValue('36.5')
  await expect(page.getByPlaceholder('请输入备注')).toHaveValue('睡眠良好')
  await expect(page.getByRole('button', { name: '查看' })).toHaveCount(4)
  for (const picture of await page.locator('.tiles img, img[alt=签名]').all()) {
    await picture.scrollIntoViewIfNeeded()
    await expect(picture).toHaveJSProperty('complete', true)
    expect(await picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0)
  }
  await expect(page.getByRole('button', { name: '播放录音' })).toHaveText(/[1-9]\d*S "/)
})

test('a record counts as submitted when its answer is lost on the way', async ({ page }) => {
  await openOrder(page, 'execute', '陈桂芳')
  await enterVitals(page)
  await takeEvidence(page)
  await page.route('**/careorder/nursing/implement', loseAnswer, { times: 1 })
  await page.getByRole('button', { name: '提交' }).tap()
  await expect(page.getByText('没有勾选任何服务项目，确认提交吗？')).toBeVisible()
  await page.getByRole('button', { name: '确认提交' }).tap()
  await expect(page.getByText('请核对内容')).toBeVisible()
  await expect(page.getByRole('button', { name: '签退' })).toBeVisible()
})

test('what another phone has submitted does not pass for a record that never arrived', async ({ page }) => {
  await openOrder(page, 'execute', '陈桂芳')
  await enterVitals(page)
  await page.getByText('洗发').tap()
  await takeEvidence(page)
  await page.route('**/careorder/nursing/implement', async (route) => {
    const { actualContent: _, ...body } = route.request().postDataJSON()
    await route.fetch({ postData: JSON.stringify({ ...body, actualContentDesc: '足部清洁' }) })
    await route.abort()
  })
  await page.getByRole('button', { name: '提交' }).tap()
  await expect(page.getByText('请核对内容')).toBeVisible()
  await expect(shown(page).getByText('足部清洁')).toBeVisible()
})

test('a nurse whom the position check refuses signs in by a photo of the door plate', async ({ page }) => {
  await openOrder(page, 'execute', '王秀兰')
  await expect(page.getByText('定位超出500米，是否重新定位？')).toBeVisible()
  await page.getByRole('button', { name: '重新定位' }).tap()
  const byPhoto = page.getByRole('button', { name: '门牌拍照签到' })
  await choose(page, () => byPhoto.tap(), await phonePhoto(page))
  await expect(page.getByText('照片上传成功')).toBeVisible()
  await expect(page.getByRole('button', { name: '提交' })).toBeVisible()
  await expect(byPhoto).toBeHidden()
})

test('a refused order is appealed with a reason', async ({ page }) => {
  await openOrder(page, 'execute', '许文忠', '&disabled=1&auditStatus=2', '2')
  await expect(page.getByText('服务后照片不清晰，请补充')).toBeVisible()
  const send = page.getByRole('button', { name: '提交申述' })
  await send.tap()
  await expect(page.getByText('申述理由不能为空')).toBeVisible()
  await page.getByPlaceholder('请输入申述理由').fill('已补充清晰的照片')
  await send.tap()
  await expect(page.getByText('申述提交成功')).toBeVisible()
  await expect(page.locator('[data-route$="careDropIn/execute"]')).toHaveCount(0)
})
