/** A care project's visits, from the day's orders to the sign-out. */
import type { Page } from '@playwright/test'
import type { ProjectCareOrder } from '../../src/records/care/projectOrder'
import { button, card, expect, loseAnswer, openPages, read, shown, test } from './app'
import { choose, doubleTap, logIn, phonePhoto, record } from './hands'
import { addPhotos, drawSignature, section } from './visits'

/**
 * Reads the bold text inside a button, so that a figure can be compared without its label. The
 * name is matched as a part of the button's whole name, so the label alone finds it whatever the
 * figure is.
 */
const figure = (page: Page, name: string) => shown(page).getByRole('button', { name }).locator('b')

/** Chooses so much of the first services, and goes on to the visit's record. */
async function chooseServices(page: Page, count: number) {
  const more = shown(page).locator('.van-stepper__plus')
  // Taps the plus button of each of the first services once: with a count of 2, the first and the
  // second service end at a quantity of one each, not one service at two.
  for (let index = 0; index < count; index++) await more.nth(index).tap()
  // The hurried second tap must not send the choice twice; the first test would see that in its
  // list of requests.
  await doubleTap(button(page, '下一步'))
}

test.describe('a nurse', () => {
  test.use({ account: '13800000003' })

  test('books a customer, and carries the visit out', async ({ page }) => {
    // Collects the status that each of these calls sends, in order of sending. The listener is
    // attached before anything is tapped, so no call is missed.
    const reached: unknown[] = []
    page.on('request', (request) => {
      if (!/order\/(checkPosition|choiceServiceItem|submitOrder)$/.test(request.url())) return
      reached.push(request.postDataJSON().careOrderStatus)
    })
    await page.getByText('居家上门').tap()
    await expect(figure(page, '待审核工单')).toHaveText('2')
    await shown(page).getByRole('tab', { name: '推荐' }).tap()
    await card(page, '严素琴').getByRole('button', { name: '去预约' }).tap()
    await button(page, '确认').tap()
    await button(page, '确定').tap()
    await shown(page).getByRole('tab', { name: '工单' }).tap()
    expect(await openPages(page)).toHaveLength(2) // the home is the one that was open before

    // Has to stand before the visit is begun. With one use only, the first position check is told
    // that the session is over, and the one after the login reaches the back end.
    await page.route('**/order/checkPosition', (route) => route.fulfill({ json: { code: 401 } }), {
      times: 1,
    })
    await card(page, '严素琴').getByRole('button', { name: '执行' }).tap()
    await logIn(page, '13800000003')
    // Nobody taps 执行 a second time after the login: the visit has to go on by itself to the choice
    // of services, where going on with nothing chosen is refused.
    await button(page, '下一步').tap()
    await expect(page.getByText('请至少选择一项服务！')).toBeVisible()
    await chooseServices(page, 2)

    await expect(section(page, '本次服务内容')).toContainText('金额：165.5')
    const photo = await phonePhoto(page)
    for (const title of ['上传服务前照片', '上传服务中照片', '上传服务后照片'])
      await addPhotos(page, section(page, title), photo)
    await record(page)
    await button(page, '提交').tap()
    await expect(page.getByText('签名不能为空！')).toBeVisible()
    await drawSignature(page)
    await shown(page).getByPlaceholder('请输入备注').fill('老人精神不错')
    // Waiting starts before the taps, as the request could otherwise be gone before anyone
    // listens; it is awaited further down, once the success message has come.
    const sent = page.waitForRequest('**/order/submitOrder')
    await doubleTap(button(page, '提交'))
    await expect(page.getByText('提交成功')).toBeVisible()
    const { careOrderId, voiceBase64 } = (await sent).postDataJSON()
    expect(voiceBase64).toMatch(/^data:audio/)
    // Reads the order back from the back end under the id that was submitted, so the checks below
    // concern what was stored and not what the page shows.
    const stored = await read<ProjectCareOrder>(
      page,
      `/projectcareorder/order/detailById?careOrderId=${careOrderId}`,
    )
    expect(stored.order).toMatchObject({ performerMark: '老人精神不错', evaluateScore: 5 })
    expect(stored.items?.map(({ serviceCount }) => serviceCount)).toEqual([1, 1])
    await doubleTap(button(page, '签退'))

    await expect(figure(page, '待审核工单')).toHaveText('3')
    await expect(card(page, '严素琴')).toContainText('已执行')
    // Compared whole and in order: a second request from a double tap, or one sent by the
    // submission without a signature, would be an entry too many. Values keep their JSON type,
    // hence one number among strings.
    expect(reached).toEqual(['20', '20', '32', 40, '50']) // the session had ended over the first sign-in
  })

  test('begins no visit before its time, accepts an offer whose answer is lost, and chooses services for a visit that has none yet', async ({
    page,
  }) => {
    await page.getByText('居家上门').tap()
    await card(page, '邱志成').getByRole('button', { name: '执行' }).tap()
    await expect(page.getByText('未到预约时间，无法签到')).toBeVisible()
    await shown(page).getByRole('button', { name: '待确认工单' }).tap()
    await card(page, '洪桂仙').getByRole('button', { name: '确认接单' }).tap()
    // Stays in place to the end of the test, so the success message has to appear although no
    // appointment call gets past this handler undisturbed.
    await page.route('**/nursing/appointment', loseAnswer)
    await button(page, '确认').tap()
    await expect(page.getByText('预约成功')).toBeVisible()
    await page.goBack()

    // Fetches the real answer and empties just two fields of it, so the visit stays a valid one
    // that merely has no services yet; the page must then still offer its five steppers.
    await page.route('**/order/detailById?*', async (route) => {
      const { data, ...answer } = await (await route.fetch()).json()
      await route.fulfill({ json: { ...answer, data: { ...data, items: null, projectCare: null } } })
    })
    await card(page, '贺秀文').getByRole('button', { name: '执行' }).tap()
    await expect(shown(page).locator('.van-stepper')).toHaveCount(5)
  })

  test('keeps the services that were chosen last, also where an earlier choice is open below', async ({
    page,
  }) => {
    await page.getByText('居家上门').tap()
    await card(page, '贺秀文').getByRole('button', { name: '执行' }).tap()
    await chooseServices(page, 1)
    await button(page, '选择项目').tap()
    // Adds the second service to the first, which was chosen in the earlier round, so the total
    // differs from the one that the earlier choice had.
    await shown(page).locator('.van-stepper__plus').nth(1).tap()
    const total = await shown(page).getByText('合计').textContent()
    await button(page, '下一步').tap()
    // Going back is only meaningful once the record is shown; sooner, it would leave the choice
    // itself instead of returning to it.
    await expect(button(page, '提交')).toBeVisible()
    await page.goBack()
    await expect(shown(page).getByText('合计')).toHaveText(total!)
  })
})

test.describe('a trainer', () => {
  test.use({ account: '13800000004' })

  test('proves a distant visit by the door plate, and keeps what was signed while services are chosen anew', async ({
    page,
  }) => {
    const plate = await phonePhoto(page)
    await page.getByText('居家培训').first().tap()
    await card(page, '江德海').getByRole('button', { name: '执行' }).tap()
    await expect(page.getByText('签到距离不能超过500米')).toBeVisible()
    await choose(page, () => button(page, '门牌拍照签到').tap(), plate)
    await chooseServices(page, 1)

    await record(page)
    // Sound and signature are given before the services are chosen anew and not again after it. As
    // a submission without a signature is refused, the success further down shows that it was
    // kept.
    await drawSignature(page)
    await button(page, '选择项目').tap()
    await expect(shown(page).locator('.van-stepper__plus.van-stepper__plus--disabled')).toHaveCount(1)
    await shown(page).locator('.van-stepper__plus').nth(1).tap()
    await button(page, '下一步').tap()
    await expect(section(page, '本次服务内容')).toContainText('翻身技巧培训')
    await button(page, '提交').tap()
    await expect(page.getByText('提交成功')).toBeVisible()

    await button(page, '签退').tap()
    await choose(page, () => button(page, '拍照签退').tap(), plate)
    await expect(card(page, '江德海')).toContainText('已执行')
  })
})
