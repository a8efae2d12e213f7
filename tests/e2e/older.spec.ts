/** The older lists of visits: what can be deleted, what has to be finished first, and for whom a visit is booked. */
import { button, call, expect, openRoute, shown, test } from './app'

test('a booked visit is deleted; one that has begun comes first and stays', async ({ page }) => {
  await openRoute(page, '/pages/longCareDropIn/careDropIn/careDropIn')
  const list = page.locator('[data-route="pages/longCareDropIn/careDropIn/careDropIn"]')
  const visits = list.getByRole('article')
  // Goes from the card's menu to the last confirmation and leaves the outcome to the caller, as
  // one visit is deleted and the other refused.
  const remove = async (customer: string) => {
    await visits.filter({ hasText: customer }).getByRole('button', { name: '操作' }).tap()
    await list.getByText('删除', { exact: true }).tap()
    await list.getByRole('button', { name: '确定' }).tap()
    await list.getByRole('button', { name: '确认' }).tap()
  }

  await list.getByRole('tab', { name: '执行' }).tap()
  await remove('许文忠')
  await expect(page.getByText('删除成功')).toBeVisible()
  await expect(visits.filter({ hasText: '许文忠' })).toHaveCount(0)

  const { data } = await call<{ data: { data: { careCustName: string; careOrderId: string }[] } }>(
    page,
    '/careorder/nursing/unExecuted',
  )
  const { careOrderId } = data.data.find(({ careCustName }) => careCustName === '陈桂芳')!
  // Signs in straight at the back end, behind the page's back; leaving the tab and returning then
  // has to bring up the begun visit.
  await call(page, '/careorder/nursing/addSignInPng', { careOrderId, base64: 'data:image/png;base64,AAAA' })
  await list.getByRole('tab', { name: '预约' }).tap()
  await list.getByRole('tab', { name: '执行' }).tap()
  await expect(list.getByText('姓名：陈桂芳的工单未处理完成，请处理！')).toBeVisible()
  await list.getByRole('button', { name: '去处理' }).tap()
  // After 去处理 the list holds the begun visit alone, so the removal that follows is aimed at it.
  await expect(visits).toHaveCount(1)
  await remove('陈桂芳')
  await expect(page.getByText('该工单已签到，不能删除')).toBeVisible()
  // The refusal leaves the question open instead of closing it as if the visit were gone.
  await expect(list.getByText('是否确认删除该工单？！')).toBeVisible()
})

test.describe('a trainer', () => {
  test.use({ account: '13800000002' })

  test('books in the own name, though a bad line keeps back who that is', async ({ page }) => {
    // Has to stand before the page is opened. The name and id expected at the end must then come
    // from somewhere other than this call.
    await page.route('**/center/getInfo', (route) => route.abort())
    await openRoute(page, '/pages/homeVisit/trainDropIn/trainDropIn')
    await button(page, '预约登记').first().tap()
    await shown(page).getByText('预约登记时间').tap()
    await button(page, '确定').tap()
    const sent = page.waitForRequest('**/training/appointmentTrain')
    await button(page, '确认').tap()
    // Checks these two fields only, the id as a string; whatever else the request holds is
    // ignored.
    expect((await sent).postDataJSON()).toMatchObject({ performerUserId: '1002', performerUserName: '何静' })
  })
})
