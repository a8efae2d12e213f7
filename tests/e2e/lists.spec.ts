/** A trainer's lists: from a counter to a customer's visit, and the appeal of a refused order. */
import { card, expect, loseAnswer, shown, test } from './app'
import { choose, phonePhoto } from './hands'

test.use({ account: '13800000002' })

// Both tests start from this screen, so a step put here runs before each of them.
test.beforeEach(({ page }) => page.getByText('长护培训').tap())

test('a list keeps its place, finds a customer, moves the booked visit, and keeps the customer without it', async ({
  page,
}) => {
  await shown(page).getByText('服务客户数').tap()
  // Repeats both steps until the card is there. Each round scrolls to the end as it is by then,
  // since a list that has grown has a new end; the short wait of 500 ms keeps a round from using
  // up the time.
  await expect(async () => {
    await shown(page).evaluate((frame) => frame.scrollTo(0, frame.scrollHeight)) // further pages arrive
    await expect(card(page, '秦阿大')).toBeVisible({ timeout: 500 })
  }).toPass()
  await card(page, '秦阿大').getByText('姓名：').tap()
  await expect(shown(page)).toHaveAttribute('data-route', /customerDetail$/)
  // Listens before going back and waits for the answer, so that the place is checked against the
  // reloaded list and not against the one that was left.
  const reloaded = page.waitForResponse('**/allCustList')
  await page.goBack()
  await reloaded
  await expect(card(page, '秦阿大')).toBeInViewport()

  await shown(page).getByPlaceholder('输入姓名查找').fill('陈桂芳')
  await shown(page).getByRole('button', { name: '搜索' }).tap()
  await expect(shown(page).getByRole('article')).toHaveCount(1)
  await page.route('**/updateTime', loseAnswer)
  await card(page, '陈桂芳').getByRole('button', { name: '操作' }).tap()
  const chosen = shown(page).getByRole('button', { name: '确定' })
  await chosen.tap()
  await shown(page).getByRole('dialog').getByRole('button', { name: '20' }).tap() // its time, which is over by now
  // The locator is looked up anew at each use. While two sheets are in the document it matches two
  // buttons, and a tap on it would fail as ambiguous.
  await expect(chosen).toHaveCount(1) // the day's sheet is still on its way out
  await chosen.tap()
  await shown(page).getByRole('button', { name: '确认' }).tap()
  await expect(page.getByText('修改成功!')).toBeVisible()

  // From here on the list cannot be loaded again, so the card has to change to 待预约 without a fresh
  // list.
  await page.route('**/allCustList', (route) => route.abort())
  await card(page, '陈桂芳').getByRole('button', { name: '操作' }).tap()
  await shown(page).getByText('删除', { exact: true }).tap()
  await chosen.tap()
  await shown(page).getByRole('button', { name: '确认' }).tap()
  await expect(card(page, '陈桂芳')).toContainText('待预约')
})

test('a refused order is appealed with a photo that has arrived', async ({ page }) => {
  await shown(page).getByRole('button', { name: '审核拒绝工单' }).tap()
  const order = card(page, '许文忠')
  await order.getByRole('button', { name: '操作' }).tap()
  await shown(page).getByRole('button', { name: '确定' }).tap()
  const appeal = shown(page).getByRole('dialog').filter({ hasText: '申述理由' })
  const submit = appeal.getByRole('button', { name: '确认' })

  await submit.tap()
  await expect(appeal.getByText('请输入')).toBeVisible()
  await appeal.getByLabel('申述理由').fill('已补充服务后照片')
  const notYet = page.getByText('照片还在上传，还不能提交！')
  // Holds the upload until the page has refused a submission, so the tap on submit below surely
  // falls into the time of uploading. Without that tap the handler would wait in vain.
  await page.route('**/uploadCustomerPhoto', async (route) => {
    await notYet.waitFor()
    await route.continue()
  })
  await choose(page, () => appeal.getByRole('button', { name: '添加照片' }).tap(), await phonePhoto(page))
  await submit.tap()
  await expect(notYet).toBeVisible()
  // The upload has to be over before the next submission, or that one would be refused as well.
  await expect(appeal.getByText('上传中')).toBeHidden()
  // Going back happens while the request is held here, and then its answer is lost too; the order
  // must leave the list of refused ones all the same.
  await page.route('**/order/applyForAppeal', async (route) => {
    await page.goBack() // too late: the appeal is on its way
    await loseAnswer(route)
  })
  const sent = page.waitForRequest('**/order/applyForAppeal')
  await submit.tap()
  expect((await sent).postDataJSON().fileDtoList.fileDtoList).toHaveLength(1)
  await expect(order).toHaveCount(0)
})
