/** A consultant's follow-ups: by phone with the call's recording, at the customer's home, and what comes of them. */
import type { Page, Route } from '@playwright/test'
import { recording } from '../../backend/care/samplePictures'
import { button, call, card, expect, loseAnswer, openRoute, shown, test } from './app'
import { choose, doubleTap, logIn, phonePhoto, sleepOver } from './hands'

/** A field of a form, by what it says while nothing is chosen. */
const field = (page: Page, text: string) => shown(page).locator('button', { hasText: text })
const pick = async (page: Page, name: string, choice: string) => {
  await field(page, name).tap()
  await button(page, choice).tap()
}
const follow = (page: Page, name: string) =>
  card(page, name).getByRole('button', { name: '跟进', exact: true }).tap()

const operate = async (page: Page, name: string, choice: string) => {
  await card(page, name).getByRole('button', { name: '操作' }).tap()
  await shown(page).getByText(choice, { exact: true }).tap()
  await button(page, '确定').tap()
}

/** Waits until a visit's recording is this long. On a busy machine it takes its time, and its clock skips seconds. */
const recorded = (page: Page, seconds: number) =>
  expect
    .poll(async () => Number(/:(\d\d) /.exec(await page.getByText('/ 30:00').innerText())![1]), {
      timeout: 40_000,
    })
    .toBeGreaterThanOrEqual(seconds)

/** The back end writes codes as it likes; what the page's address tells, the order need not. */
async function numberCodes(route: Route) {
  const response = await route.fetch()
  const text = await response.text()
  const isOrder = route.request().url().includes('detailById')
  const body = text.replace(/"(type|status)":"(\d+)"/g, (_, name, code) =>
    isOrder && name === 'type' ? '"type":null' : `"${name}":${code}`,
  )
  await route.fulfill({ response, body })
}

interface Order {
  orderId: string
  appointTime: string
  custName: string
  type: string
  status: string
  followerStatus: string
  voiceTime: number
  remark: string
  intentionBusiness: string
}
/** What the service holds of the customer's follow-ups, the newest first. */
async function ordersOf(page: Page, custName: string, base = 'crm') {
  const { rows } = await call<{ rows: { custId: string }[] }>(page, `/crm/${base}Customer/myCustomers`, {
    custName,
  })
  const path = base === 'crm' ? '/crm/crmOrder/listByQuery' : '/crm/keltOrder/pcListByQuery'
  return (await call<{ data: Order[] }>(page, path, { custId: rows[0]!.custId })).data
}

test.describe('a consultant', () => {
  test.use({ account: '13800000014' })
  test.beforeEach(({ page }) => page.getByText('CRM管理').tap())

  test('follows up by phone; the lost answer of a submission brings no second one', async ({ page }) => {
    await page.route(/crmOrder\/(detailById|todo)/, numberCodes)
    await page.reload()
    await page.getByText('CRM管理').tap()
    await follow(page, '葛兰芳')
    const call = { name: '通话录音.m4a', mimeType: 'audio/mp4', buffer: Buffer.from(recording()) }
    const handIn = async (name: string) => {
      const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button(page, name).tap()])
      await chooser.setFiles(call)
    }
    await handIn('上传录音')
    await expect(button(page, '播放录音')).toHaveText('3S "')
    await pick(page, '请选择跟进状态', '已联系待回复')
    await pick(page, '请选择下次跟进方式', '上门拜访')
    await button(page, '提交').tap()
    await expect(shown(page).locator('.fault')).toHaveText('请选择下次跟进时间')
    await field(page, '请选择下次跟进时间').tap()
    await shown(page).getByRole('button', { name: '确定' }).tap()
    await shown(page).getByPlaceholder('请输入备注信息').fill('下午联系女儿')

    const submissions = '**/crmOrder/submitOrder'
    await page.route(submissions, (route) => route.fulfill({ json: { code: 401 } }), { times: 1 })
    await button(page, '提交').tap()
    await logIn(page, '13800000014')
    await expect(shown(page).getByPlaceholder('请输入备注信息')).toHaveValue('下午联系女儿')

    await page.route(submissions, loseAnswer)
    await doubleTap(button(page, '提交'))
    await expect(page.getByText('请核对内容')).toBeVisible()
    await expect(shown(page).getByPlaceholder('请输入备注信息')).toHaveValue('下午联系女儿')
    await page.goBack()
    await shown(page).getByRole('tab', { name: '已办' }).tap()
    await card(page, '葛兰芳').tap()
    await shown(page).getByRole('tab', { name: '跟进记录' }).tap()
    await button(page, '播放录音').first().tap()
    await expect(button(page, '停止播放')).toBeVisible()
    await handIn('重新上传') // of an earlier visit that came without
    await expect(page.getByText('上传成功')).toBeVisible()
    await expect(button(page, '重新上传')).toHaveCount(0)

    const orders = await ordersOf(page, '葛兰芳')
    expect(orders).toHaveLength(4)
    expect(orders).toContainEqual(expect.objectContaining({ type: '20', status: '10' }))
    expect(orders.find(({ remark }) => remark)).toMatchObject({
      followerStatus: '30',
      voiceTime: 3,
      remark: '下午联系女儿',
      intentionBusiness: '30,10',
    })
  })

  test('visits a customer; what was recorded is there again after the phone has ended the page', async ({
    page,
  }) => {
    let readings = 0
    await page.route('**/crmOrder/detailById*', (route) =>
      ++readings === 2 ? route.abort() : route.fallback(),
    )
    await follow(page, '项振华')
    await expect(button(page, '加载失败，点击重试')).toBeVisible() // what the sign-in has changed did not arrive
    await button(page, '提交').tap()
    await expect(shown(page).getByText('上海市静安区康宁路62号')).toBeVisible()
    await button(page, '开启录音').tap()
    await recorded(page, 3)
    await page.goBack()
    await button(page, '继续录音').tap()
    await button(page, '完成').tap()
    await expect(page.getByText('保存成功')).toBeVisible()

    await page.reload()
    await page.getByText('CRM管理').tap()
    await follow(page, '项振华')
    await expect(button(page, '播放录音')).toHaveText(/[3-9]S "/)
    await choose(page, () => button(page, /添加照片/).tap(), await phonePhoto(page))
    await pick(page, '请选择跟进状态', '需后续跟进')
    await expect(page.getByText('上传中')).toBeHidden()
    await button(page, '提交').tap()
    await expect(page.getByText('跟进记录提交成功')).toBeVisible()
    const done = (await ordersOf(page, '项振华')).find(({ status }) => status === '40')!
    expect(done).toMatchObject({ followerStatus: '31', intentionBusiness: '10' })
    expect(Number(done.voiceTime)).toBeGreaterThan(2)
  })

  test('signs in by the door plate where the customer lives elsewhere; what was typed before stays', async ({
    page,
  }) => {
    await follow(page, '娄秀贞')
    await expect(page.getByText('定位超出500米，是否重新定位？')).toBeVisible()
    await page.goBack()
    await shown(page).getByPlaceholder('请输入备注信息').fill('家里有人')
    await choose(page, () => button(page, /添加照片/).tap(), await phonePhoto(page))
    await button(page, '提交').tap() // it signs in first
    const plate = await phonePhoto(page)
    await choose(page, () => button(page, '门牌拍照签到').tap(), plate)
    await expect(page.getByText('签到成功')).toBeVisible()
    await expect(shown(page).getByPlaceholder('请输入备注信息')).toHaveValue('家里有人')
    await expect(page.getByText('上传中')).toBeHidden()

    await pick(page, '请选择跟进状态', '已关闭')
    await button(page, '提交').tap()
    await choose(page, () => button(page, '门牌拍照签退').tap(), plate)
    await expect(page.getByText('跟进记录提交成功')).toBeVisible()
    const [done] = await ordersOf(page, '娄秀贞')
    expect(done).toMatchObject({ status: '40', followerStatus: '40', remark: '家里有人' })
  })

  test('submits a visit whose sign-in was refused: the back end judges that too', async ({ page }) => {
    const refusal = { code: 500, msg: '签到服务维护中' }
    await page.route('**/crmOrder/checkPosition', (route) => route.fulfill({ json: refusal }), { times: 1 })
    await follow(page, '项振华')
    await page.getByText(refusal.msg).waitFor()
    await page.getByText(refusal.msg).waitFor({ state: 'hidden' })
    await choose(page, () => button(page, /添加照片/).tap(), await phonePhoto(page))
    await pick(page, '请选择跟进状态', '已申请')
    await button(page, '提交').tap()
    await expect(page.getByText('请先签到')).toBeVisible()
    await button(page, '未签到，点击签到').tap()
    await expect(page.getByText('签到成功')).toBeVisible()
    await expect(page.getByText('上传中')).toBeHidden()
    await button(page, '提交').tap()
    await expect(page.getByText('跟进记录提交成功')).toBeVisible()
  })

  test('moves, deletes and begins follow-ups, and signs out of one whose content stands', async ({
    page,
  }) => {
    await operate(page, '葛兰芳', '删除')
    await button(page, '确认').tap()
    await expect(card(page, '葛兰芳')).toHaveCount(0)
    await operate(page, '娄秀贞', '修改时间')
    await shown(page).getByRole('dialog').locator('button', { hasText: '14:00:00' }).tap()
    const day = shown(page).locator('.van-picker-column').nth(2)
    await day.locator('.van-picker-column__item--selected + li, [aria-selected=true] + li').first().tap()
    await button(page, '确定').tap()
    await button(page, '确认').tap()
    await expect(page.getByText('修改成功')).toBeVisible()
    await expect(card(page, '娄秀贞')).toHaveCount(0)

    await follow(page, '卫国良')
    await button(page, '签退').tap()
    await expect(page.getByText('跟进记录提交成功')).toBeVisible()
    const done = (await ordersOf(page, '卫国良')).find(({ type }) => type === '20')!
    expect(done).toMatchObject({
      status: '40',
      followerStatus: '31',
      voiceTime: 3,
      remark: '家属希望先了解收费',
    })

    await shown(page).getByRole('button', { name: '跟进客户' }).tap()
    await button(page, '政企客户').tap()
    await page.route('**/crmOrder/add', loseAnswer)
    await card(page, '福寿社区居委会').getByRole('button', { name: '跟进', exact: true }).tap()
    await button(page, '确定').tap()
    await expect(shown(page)).toHaveAttribute('data-route', /crmFollowUp/)
    expect(await ordersOf(page, '福寿社区居委会')).toHaveLength(1)
  })

  test('does not take what another phone has done for a step of its own that never arrived', async ({
    page,
    colleague,
  }) => {
    const other = await colleague('13800000014')
    const meanwhile = (address: string, act: () => Promise<unknown>) =>
      page.route(address, (route) => act().then(() => route.abort()), { times: 1 })

    const [planned] = await ordersOf(page, '葛兰芳')
    await meanwhile('**/crmOrder/submitOrder', () =>
      other.evaluate((orderId) => {
        const body = new FormData()
        const record = { orderId, followerStatus: '31', remark: '没有人接' }
        for (const [name, value] of Object.entries(record)) body.append(name, value)
        const headers = { Authorization: JSON.parse(localStorage.token) }
        return fetch('/api/crm/crmOrder/submitOrder', { method: 'POST', headers, body }).then(() => {})
      }, planned!.orderId),
    )
    await follow(page, '葛兰芳')
    await pick(page, '请选择跟进状态', '已申请')
    await button(page, '提交').tap()
    await expect(page.getByText('请核对内容')).toBeVisible()
    await expect(shown(page).getByPlaceholder('请输入备注信息')).toHaveValue('没有人接')
    await expect(button(page, '提交')).toHaveCount(0)
    await page.goBack()

    const [visit] = await ordersOf(page, '娄秀贞')
    const { orderId, appointTime } = visit!
    const moved = { orderId, appointTime: appointTime.replace(/^\d+/, (year) => String(Number(year) + 1)) }
    await meanwhile('**/crmOrder/deleteById*', () => call(other, '/crm/crmOrder/updateAppointTime', moved))
    await operate(page, '娄秀贞', '删除')
    await button(page, '确认').tap()
    await expect(page.getByText('没有成功，请再试一次')).toBeVisible()
  })

  test('hands in the recording of a visit that a call and the phone cut short, also after the visit', async ({
    page,
  }) => {
    await page.evaluate(() => {
      const Sound = AudioContext
      window.AudioContext = class extends Sound {
        constructor(options?: AudioContextOptions) {
          super(options)
          setTimeout(() => void this.suspend(), 2000) // as a call does
        }
      }
    })
    await follow(page, '项振华')
    await expect(page.getByText('签到成功')).toBeVisible()
    await button(page, '开启录音').tap()
    await recorded(page, 12)
    await page.reload()
    await page.getByText('CRM管理').tap()
    await follow(page, '项振华')
    await expect(button(page, '播放录音')).toHaveText(/\b([89]|1\d)S "/)
    await button(page, '播放录音').tap()
    await expect(button(page, '停止播放')).toBeVisible()

    for (let taps = 0; taps < 2; taps++) await button(page, '重新录音').last().tap()
    await choose(page, () => button(page, /添加照片/).tap(), await phonePhoto(page))
    await pick(page, '请选择跟进状态', '已申请')
    await expect(page.getByText('上传中')).toBeHidden()
    await button(page, '提交').tap()
    await shown(page).getByRole('tab', { name: '已办' }).tap()
    await card(page, '项振华').tap()
    await shown(page).getByRole('tab', { name: '跟进记录' }).tap()
    await button(page, '重新上传').tap()
    await button(page, '确定').tap()
    await expect(page.getByText('上传成功')).toBeVisible()
  })

  test('enters a customer once, surveys and gives up customers', async ({ page }) => {
    await shown(page)
      .getByRole('button', { name: /^潜在客户/ })
      .tap()
    await button(page, '新增客户').tap()
    await shown(page).getByPlaceholder('请输入客户姓名').fill('钮玉珍')
    await shown(page).getByPlaceholder('请输入联系电话').fill('021-55661234')
    await field(page, '请选择所属区域').tap()
    for (const area of ['上海市', '市辖区', '静安区']) await button(page, area).tap()
    await shown(page).getByText('辅具业务').tap()
    await page.route('**/queryUserListByStoreIds', (route) => route.abort(), { times: 1 })
    await pick(page, '请选择门店', '静安康宁站')
    await button(page, '推荐').tap()
    await expect(page.getByText('没有可选的跟进人员')).toBeVisible()
    await button(page, '重新加载').tap()
    await page.route('**/crmCustomer/add', loseAnswer)
    await button(page, '提交').tap()
    await expect(page.getByText('添加成功')).toBeVisible()
    await expect(card(page, '钮玉珍')).toHaveCount(1)
    await expect(card(page, '钮玉珍')).toContainText('意向业务：辅具业务')

    await card(page, '钮玉珍').getByRole('button', { name: '编辑' }).tap()
    await pick(page, '上海市 市辖区 静安区', '长宁区')
    await button(page, '提交').tap()
    await expect(shown(page).locator('.fault')).toHaveText('门店不能为空')
    await pick(page, '请选择门店', '长宁安泰站')
    await button(page, '提交').tap()
    await expect(page.getByText('操作成功')).toBeVisible()
    const custName = '钮玉珍'
    const { rows } = await call<{ rows: object[] }>(page, '/crm/crmCustomer/myCustomers', { custName })
    expect(rows).toMatchObject([{ zoneName: '长宁区', storeName: '长宁安泰站', intentionBusiness: '20' }])

    await card(page, '钮玉珍').getByRole('button', { name: '填问卷' }).tap()
    await button(page, '确定').tap()
    await button(page, '提交').tap()
    await expect(shown(page).getByText('必填项')).toHaveCount(3)
    await shown(page).getByRole('radio', { name: '独居' }).tap()
    await shown(page).getByRole('checkbox', { name: '助餐' }).tap()
    await shown(page).getByLabel('家属联系电话').fill('13912345678')
    await button(page, '提交').tap()
    await card(page, '钮玉珍').getByText('创建时间').tap()
    await shown(page).getByRole('tab', { name: '问卷' }).tap()
    await expect(shown(page).getByRole('radio', { name: '独居' })).toBeChecked()
    await page.goBack()

    await card(page, '卫国良').getByRole('button', { name: '放弃' }).tap()
    await button(page, '确认').tap()
    await expect(page.getByText('该客户有进行中的跟进，不能放弃')).toBeVisible()
    await card(page, '钮玉珍').getByRole('button', { name: '放弃' }).tap()
    await button(page, '确认').tap()
    await expect(card(page, '钮玉珍')).toHaveCount(0)

    // corrected and handed over by a colleague while the user adds a remark
    const given = await call<{ rows: object[] }>(page, '/crm/crmCustomer/myCustomers', { custName: '凌翠娥' })
    await card(page, '凌翠娥').getByRole('button', { name: '编辑' }).tap()
    await shown(page).getByPlaceholder('请输入备注').fill('周末在家')
    const corrected = { ...given.rows[0], followerId: '2101', phone: '13911112222' }
    await call(page, '/crm/crmCustomer/edit', corrected)
    const saved = page.waitForRequest('**/crmCustomer/edit')
    await button(page, '提交').tap()
    expect((await saved).postDataJSON()).toMatchObject({ ...corrected, remark: '周末在家' })
    await expect(page.getByText('操作成功')).toBeVisible()
    await expect(card(page, '凌翠娥')).toHaveCount(0)
  })

  test('reads the figures of today also where the phone has kept the page overnight', async ({ page }) => {
    const askedFor = (time: number) =>
      page.waitForRequest((request) => {
        if (!request.url().endsWith('/crmCustomer/statisticsByQuery')) return false
        const { startTime, endTime } = request.postDataJSON() as Record<string, string>
        return (
          Date.parse(startTime!) <= time &&
          time <= Date.parse(endTime!) &&
          endTime!.startsWith(startTime!.slice(0, 10))
        )
      })
    await field(page, '本月').tap()
    await Promise.all([askedFor(Date.now()), button(page, '今日').tap()])
    await page.clock.install({ time: Date.now() })
    await Promise.all([askedFor(Date.now() + 24 * 3600_000), sleepOver(page)])
  })
})

test.describe('a team leader', () => {
  test.use({ account: '13800000006' })

  test('sees what each member has followed up', async ({ page }) => {
    await openRoute(page, '/pages/crmManageGeneral/crmTeamManagementGeneral/index')
    const member = button(page, /^卓文斌/)
    await member.waitFor()
    const figures = await member.locator('span').allTextContents()
    await member.tap()
    await expect(shown(page).locator('dd')).toHaveText(figures.slice(1))
    await pick(page, '请选择跟进类型', '上门拜访')
    await expect(shown(page).getByRole('article')).toHaveCount(Number(figures[2]))
    await pick(page, '全部客户', '社区居委会')
    await expect(shown(page).locator('dd').last()).not.toHaveText(figures[2]!)
  })
})
