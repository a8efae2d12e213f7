/** Questionnaires: what was answered is stored once, as it was entered, and comes back. */
import type { Page } from '@playwright/test'
import type { AnsweredTemplate } from '@/records/questionnaire/valuationTemplate'
import { button, call, expect, loseAnswer, openPages, openRoute, shown, test } from './app'
import { doubleTap } from './hands'

const PROJECT = '/pages/evaluate/evaluateTaskProjectBased/evaluateExecuteProjectBased'
const OTHER = '/pages/evaluate/evaluateTaskNoProjectBased/evaluateExecuteNoProjectBased'
const LISTS = {
  [PROJECT]: '/valuation/valuationCustomer/app/listProjectCustomer',
  [OTHER]: '/valuation/valuationWorkOrder/nonProject/pendingValuationList',
}

const question = (page: Page, title: string) =>
  shown(page)
    .locator('.question')
    .filter({ has: page.getByRole('heading', { name: title }) })
const option = (page: Page, title: string, name: string) =>
  question(page, title).getByText(name, { exact: true })
const isChosen = (page: Page, title: string, name: string) =>
  expect(option(page, title, name)).toHaveAttribute('aria-checked', 'true')

interface Row {
  name: string
  workOrderId: string
  id?: string
  custId?: string
}

/** Somebody at whom the evaluator has signed in. */
async function evaluationOf(page: Page, area: keyof typeof LISTS, person: string) {
  const ask = { projectId: '6001', type: '1' }
  const { rows, data } = await call<{ rows?: Row[]; data?: Row[] }>(page, LISTS[area], ask)
  const { workOrderId, id, custId = id } = (rows ?? data!).find(({ name }) => name === person)!
  await call(page, '/valuation/valuationWorkOrder/signIn', {
    workOrderId,
    signAddr: '康宁路',
    signLnglat: '',
    valuationMethod: '20',
  })
  return { workOrderId, custId, groupId: '610' }
}

/** What the back end holds: the answers as they read, then those of each card. */
async function storedAnswers(page: Page, templateId: string, workOrderId: string) {
  const path = '/valuation/valuationResult/templateQuestionDetail'
  const { data } = await call<{ data: AnsweredTemplate }>(page, path, { templateId, workOrderId })
  const titles = (rows: AnsweredTemplate['singleVoList'] = []) =>
    rows.map(({ answerValueTitle, answerValue }) => answerValueTitle ?? answerValue)
  const cards = data.multipleVoList!.flatMap(({ cardGroupVoList }) => cardGroupVoList!)
  return [titles(data.singleVoList), ...cards.map(({ resultVoList }) => titles(resultVoList))]
}

test.describe('of an evaluation', () => {
  test.use({ account: '13800000013' })

  for (const [area, person, picks] of [
    [PROJECT, '章美华', true],
    [OTHER, '盛国民', false],
  ] as const)
    test(`answers come back, are changed, and replace the first ones: ${person}`, async ({ page }) => {
      const { workOrderId, ...rest } = await evaluationOf(page, area, person)
      const query = new URLSearchParams({ templateId: '6105', workOrderId, ...(rest as object) })
      const address = `${area}/disabilityEvaluation?${query}`
      await openRoute(page, address)
      await doubleTap(option(page, '视力', '看得清书报'))
      await option(page, '听力', '听得清').tap()
      await option(page, '沟通', '需要重复或简化').tap()
      await question(page, '沟通').getByPlaceholder('请输入内容').fill('耳背')
      if (picks)
        for (const title of ['看图说出时间', '助听器型号'])
          await question(page, title).getByRole('checkbox').tap()
      await option(page, '看图说出时间', '说错').tap()
      for (const name of ['轮椅', '拐杖']) {
        await button(page, '添加卡片').tap()
        await question(page, '辅具名称').last().getByRole('textbox').fill(name)
      }
      await page.route('**/submitCustomResult', loseAnswer, { times: 1 })
      await doubleTap(button(page, '下一步'))
      await expect(page.getByText('提交成功')).toBeVisible()
      await expect.poll(() => openPages(page)).toHaveLength(1)
      const optional = picks ? ['说错', '-1'] : ['说错', null]
      const answers = ['看得清书报', '听得清', '需要重复或简化', ...optional]
      expect(await storedAnswers(page, '6105', workOrderId)).toEqual([
        answers,
        ['轮椅', null],
        ['拐杖', null],
      ])

      await openRoute(page, address)
      await isChosen(page, '视力', '看得清书报')
      await expect(question(page, '沟通').getByPlaceholder('请输入内容')).toHaveValue('耳背')
      await option(page, '听力', '听不见').tap()
      await shown(page).getByRole('button', { name: '删除卡片' }).first().tap()
      await button(page, '删除').tap()
      await expect(question(page, '辅具名称')).toHaveCount(1)
      await button(page, '下一步').tap()
      await expect.poll(() => openPages(page)).toHaveLength(1)
      answers[1] = '听不见'
      expect(await storedAnswers(page, '6105', workOrderId)).toEqual([answers, ['拐杖', null]])
    })

  for (const [area, person] of [
    [PROJECT, '陶永根'],
    [OTHER, '倪月芳'],
  ] as const)
    test(`four steps are one questionnaire: ${person}`, async ({ page }) => {
      const { workOrderId, ...rest } = await evaluationOf(page, area, person)
      const query = new URLSearchParams({ templateId: '6102', workOrderId, ...(rest as object) })
      const address = `${area}/disabilityEvaluationClassA?${query}`
      await openRoute(page, address)
      await question(page, '身高').getByRole('textbox').fill('150')
      await question(page, '体重').getByRole('textbox').fill('41。61')
      await button(page, '疾病情况').tap()
      await isChosen(page, '营养不良', '有')
      await option(page, '昏迷', '有').tap()
      await button(page, '其他情况').tap()
      await button(page, '确认提交').tap()
      await expect(page.getByText('该老人确定已昏迷，是否结束后期评估，评定为完全失能？')).toBeVisible()
      await button(page, '确认').tap()
      await expect(page.getByText('出生日期还未填写')).toBeVisible()

      await button(page, '基本信息').tap()
      await question(page, '出生日期').getByRole('button', { name: '请选择' }).tap()
      await button(page, '确定').tap()
      await button(page, '其他情况').tap()
      await button(page, '确认提交').tap()
      await button(page, '确认').tap()
      await expect.poll(() => openPages(page)).toHaveLength(1)

      // a tap on the chosen option takes it back, but not as the first one
      await openRoute(page, address)
      await button(page, '疾病情况').tap()
      await option(page, '昏迷', '有').tap()
      await isChosen(page, '昏迷', '有')
      await page.waitForTimeout(500)
      await option(page, '昏迷', '有').tap()
      const clears = area === PROJECT
      await expect(option(page, '昏迷', '有')).toHaveAttribute('aria-checked', String(!clears))
    })
})

test('the needs survey leads through the one on chronic diseases, and is known to be answered', async ({
  page,
}) => {
  const custId = '30001'
  const isAnswered = async () =>
    (await call<{ data: boolean }>(page, '/valuation/valuationCustomer/getCustInvestigateState', { custId }))
      .data
  await openRoute(page, `/pages/questionnaireSurvey/index?custId=${custId}`)
  await option(page, '平时由谁照顾', '子女').tap()
  await button(page, '下一步').tap()
  await expect(page.getByText('所有问题必填！')).toBeVisible()
  await option(page, '最需要哪些帮助', '做饭').tap()
  await page.route('**/submitInvestigateResult', loseAnswer, { times: 1 })
  await button(page, '下一步').tap()

  await option(page, '希望多久上门一次', '每天').tap()
  await option(page, '感兴趣的服务', '慢性病管理（用药与监测）').tap()
  await option(page, '患有哪些慢性病', '糖尿病').tap()
  await option(page, '是否规律服药', '是').tap()
  await option(page, '希望得到的帮助', '用药提醒').tap()
  await doubleTap(button(page, '提交'))
  await isChosen(page, '感兴趣的服务', '慢性病管理（用药与监测）')
  await button(page, '下一步').tap()

  await button(page, '提交').tap()
  await expect(question(page, '联系人')).toContainText('还未填写')
  await question(page, '联系人').getByRole('textbox').fill('陈女士')
  await question(page, '联系电话').getByRole('textbox').fill('13800002222')
  await question(page, '方便联系的日期').getByRole('button').first().tap()
  await button(page, '确定').tap()
  expect(await isAnswered()).toBe(false)
  await button(page, '提交').tap()
  await expect(page.getByText('提交成功')).toBeVisible()
  await expect.poll(() => openPages(page)).toHaveLength(1)
  expect(await isAnswered()).toBe(true)
})
