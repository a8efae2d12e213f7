/** Disability evaluations: from a photo of an ID card to the grade, each step once, also when its answer is lost. */
import type { Locator, Page, Route } from '@playwright/test'
import type { ValuationCustomer } from '@/records/evaluation/customer'
import type { PendingTask } from '@/records/evaluation/tasks'
import { button, call, card, expect, loseAnswer, openPages, shown, test } from './app'
import { choose, doubleTap, phonePhoto } from './hands'
import { drawSignature } from './visits'

test.use({ account: '13800000013' })

async function openList(page: Page, name: string) {
  await page.getByText('失能评估').tap()
  await button(page, new RegExp(name)).tap()
}

const ABOUT_THE_PERSON = '评估信息及评估对象基本信息'
/** The options that are tapped in each questionnaire, wherever they stand. */
const ANSWERS = {
  [ABOUT_THE_PERSON]: ['独居', '退休金/养老金', '无'],
  日常生活活动能力: ['需部分帮助'],
  认知能力: ['正常'],
  感知觉与沟通能力: ['看得清书报', '听得清', '能表达和理解'],
}

/** Questions below the first screenful are drawn bit by bit. */
async function allOf(drawn: Locator) {
  await drawn.first().waitFor()
  for (let count = 0; count !== (await drawn.count());) {
    count = await drawn.count()
    await drawn.page().waitForTimeout(200)
  }
  return drawn.all()
}

async function answer(page: Page, tile: string, options: string[]) {
  await button(page, tile).tap()
  await expect(button(page, '下一步')).toBeVisible()
  for (const option of options) {
    for (const one of await allOf(shown(page).getByText(option, { exact: true }))) await one.tap()
  }
  if (tile === ABOUT_THE_PERSON) {
    await shown(page).getByRole('button', { name: '请选择' }).tap() // the birthday
    await button(page, '确定').tap()
  }
  await button(page, '下一步').tap()
  await expect(button(page, `${tile} 已完成`)).toBeVisible()
}

async function signAll(page: Page) {
  for (const signer of ['主评签字', '副评签字']) await drawSignature(page, signer)
  await button(page, '确认提交').tap()
  await expect(page.getByText('签名还没完善，请全部签名之后提交')).toBeVisible()
  await drawSignature(page, '信息提供者签字')
}

test('a person is found by ID card, claimed, evaluated at home and graded', async ({ page }) => {
  test.slow() // four questionnaires, and six signatures
  await openList(page, '评估任务-项目制')
  const photo = await phonePhoto(page)
  await choose(page, () => button(page, /识别身份证/).tap(), photo)
  await expect(shown(page).getByText('请确认身份证信息是否正确')).toBeVisible()
  await button(page, '确认').tap()
  await expect(shown(page).getByRole('tab', { name: '待开始(1)' })).toBeVisible()

  await page.route('**/addProjectWorkOrderFromApp', loseAnswer, { times: 1 })
  await card(page, '钱桂珍').getByRole('button', { name: '领取' }).tap()
  await doubleTap(button(page, '领取').last())
  await expect(page.getByText('领取成功')).toBeVisible()
  await shown(page).getByRole('tab', { name: '进行中(1)' }).tap()
  await card(page, '钱桂珍').getByRole('button', { name: '进入' }).tap()

  await button(page, '认知能力').tap()
  await expect(page.getByText('请先签到')).toBeVisible()
  await button(page, '签到').tap()
  await expect(shown(page).getByPlaceholder('选择打卡地址')).toHaveValue(/康宁路/)
  await button(page, '签到').tap()
  await page.route('**/valuationWorkOrder/signIn', loseAnswer, { times: 1 })
  await doubleTap(button(page, '入户评估'))
  await expect(button(page, '签到 已完成')).toBeVisible()

  await button(page, '信息提供者签字').tap()
  await expect(page.getByText('完成所有评估之后，才能签字')).toBeVisible()
  for (const [tile, options] of Object.entries(ANSWERS)) await answer(page, tile, options)

  await button(page, '信息提供者签字').tap()
  await signAll(page)
  // signed out, but the signatures do not arrive, and the phone ends the page: its list leads back to them
  await page.route('**/completeValuation', loseAnswer, { times: 1 })
  await page.route('**/batchUploadFileByBase64', (route) => route.abort(), { times: 1 })
  await doubleTap(button(page, '确认提交'))
  const isLost = page.getByText(/没有成功，请再试一次|还不知道是否成功/)
  await expect(isLost).toBeVisible()
  await page.reload()
  await openList(page, '评估任务-项目制')
  await button(page, '补签').tap()
  await signAll(page)
  // two arrive, and only the third goes out again
  const storeTwo = async (route: Route) => {
    await route.fetch({ postData: route.request().postDataJSON().slice(0, 2) })
    await route.abort()
  }
  await page.route('**/batchUploadFileByBase64', storeTwo, { times: 1 })
  await button(page, '确认提交').tap()
  await expect(isLost).toBeVisible()
  await button(page, '确认提交').tap()
  await expect(page.getByText('提交成功')).toBeVisible()
  await expect(button(page, '补签')).toBeHidden()

  await shown(page)
    .getByRole('tab', { name: /^已完成/ })
    .tap()
  await expect(card(page, '钱桂珍')).toContainText('最终等级：中度失能')
  const filter = { projectId: '6001', nameOrDocumentNum: '钱桂珍', type: '2' }
  const path = '/valuation/valuationCustomer/app/listProjectCustomer'
  const { rows } = await call<{ rows: ValuationCustomer[] }>(page, path, filter)
  const { workOrderId } = rows[0]!
  const { data } = await call<{ data: object }>(page, '/valuation/picture/signPictureInfo', { workOrderId })
  const { pictureInService: _, ...signatures } = data as Record<string, string>
  const groups = await call<{ data: { bizFileList: [] }[] }>(
    page,
    '/file/findBizFileByBizIdList',
    Object.values(signatures),
  )
  expect(groups.data.map(({ bizFileList }) => bizFileList.length)).toEqual([1, 1, 1])
})

test('a task that has gone to a colleague leaves its list once its steps are closed', async ({ page }) => {
  await openList(page, '评估任务-项目制')
  await shown(page)
    .getByRole('tab', { name: /^进行中/ })
    .tap()
  await card(page, '龚阿妹').getByRole('button', { name: '进入' }).tap()
  await expect(button(page, '签到')).toBeVisible()
  const filter = { projectId: '6001', nameOrDocumentNum: '龚阿妹', type: '1' }
  const path = '/valuation/valuationCustomer/app/'
  const { rows } = await call<{ rows: ValuationCustomer[] }>(page, `${path}listProjectCustomer`, filter)
  await call(page, `${path}transfer`, { workOrderId: rows[0]!.workOrderId })
  await button(page, '返回').tap()
  await expect(card(page, '陶永根')).toBeVisible()
  await expect(card(page, '龚阿妹')).toBeHidden()
})

test('a task outside projects is signed in to, photographed, and handed over to a colleague', async ({
  page,
}) => {
  await openList(page, '评估任务-非项目制')
  await card(page, '卫长生').getByRole('button', { name: '进入' }).tap()
  await page.route('**/valuationWorkOrder/signIn', loseAnswer, { times: 1 })
  await button(page, '确认').tap()
  await expect(page.getByText('签到成功')).toBeVisible()
  await button(page, '上传照片').tap()
  const photo = await phonePhoto(page)
  await choose(page, () => shown(page).getByRole('button', { name: '添加照片' }).first().tap(), photo)
  await expect(shown(page).getByText('上传中')).toBeHidden()
  await page.route('**/customValuationHomePage', (route) => route.abort(), { times: 1 })
  await button(page, '返回').tap()
  await expect(page.getByText('网络异常')).toBeVisible()
  await button(page, '信息提供者签字').tap() // which asks first how far the steps are by now
  await expect(page.getByText('请先完成所有的评估信息填写！')).toBeVisible()
  await expect(button(page, '上传照片 已完成')).toBeVisible()
  await button(page, '返回').tap()

  await card(page, '卫长生').getByRole('button', { name: '任务移交' }).tap()
  await button(page, /魏琳/).tap()
  await page.route('**/transferTask', loseAnswer, { times: 1 })
  await doubleTap(button(page, '提交'))
  await expect.poll(() => openPages(page)).toHaveLength(3)
  await expect(card(page, '卫长生')).toBeHidden()
  const path = '/valuation/valuationWorkOrder/nonProject/pendingValuationList'
  const { data } = await call<{ data: PendingTask[] }>(page, path)
  expect(data.map(({ name }) => name)).toEqual(['倪月芳', '盛国民'])
})

test('somebody who is in no project yet is added from the ID card, in a region that fits', async ({
  page,
}) => {
  await openList(page, '评估任务-项目制')
  const photo = await phonePhoto(page)
  for (const name of ['钱桂珍', '严秀兰', '蓝玉芬']) {
    await choose(page, () => button(page, /识别身份证/).tap(), photo)
    await expect(shown(page).getByText(`姓名：${name}`)).toBeVisible()
    await button(page, '确认').tap()
    if (name !== '严秀兰') continue
    await expect(shown(page).getByText('该用户已被其他用户领用！')).toBeVisible()
    await button(page, '确认').last().tap()
  }
  const pick = async (field: string, ...path: string[]) => {
    await button(page, new RegExp(`请选择${field}`)).tap()
    for (const one of path) await shown(page).getByText(one, { exact: true }).last().tap()
  }
  await pick('所属区域', '上海市', '市辖区', '长宁区')
  await pick('街道/镇', '安泰路街道')
  await button(page, '提交').tap()
  await expect(page.getByText('电话有误，请检查数据后提交')).toBeVisible()
  await shown(page).getByLabel('*电话', { exact: true }).fill('13800360099')
  await button(page, '提交').tap()
  await expect(shown(page).getByText('所选区域不在项目范围内，是否继续新增？')).toBeVisible()
  await page.route('**/addValuationCustomer', loseAnswer, { times: 1 })
  await button(page, '确认').tap()
  await expect(page.getByText('提交成功')).toBeVisible()

  const filter = { projectId: '6001', nameOrDocumentNum: '蓝玉芬', type: '0' }
  const path = '/valuation/valuationCustomer/app/listProjectCustomer'
  const { rows } = await call<{ rows: ValuationCustomer[] }>(page, path, filter)
  expect(rows).toMatchObject([
    { phone: '13800360099', sex: '1', documentNum: expect.stringMatching(/^310106/) },
  ])
})
