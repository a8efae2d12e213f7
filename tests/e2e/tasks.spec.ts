/** A task on its way from the manager who publishes it to its points. */
import type { Locator, Page } from '@playwright/test'
import { at } from '../../backend/core'
import type { WorkbenchTask } from '../../src/records/tasks/workbenchTask.ts'
import { button, call, expect, loseAnswer, numberIn, shown, test } from './app'
import { choose, doubleTap, phonePhoto, sleepOver } from './hands'

test.use({ account: '13800000006' })

const openWorkbench = (page: Page) => shown(page).getByText('工作台', { exact: true }).last().tap()

async function pick(page: Page, label: string, option: string) {
  await shown(page).getByRole('button', { name: label }).first().tap()
  await shown(page).getByRole('dialog').getByText(option, { exact: true }).tap()
}

async function pickPeople(page: Page, opener: string, ...names: string[]) {
  await button(page, opener).last().tap()
  for (const name of names) {
    await shown(page).getByPlaceholder('输入员工姓名').fill(name)
    await shown(page).getByText(name, { exact: true }).tap()
  }
  await button(page, `完成:${names.length}`).tap()
}

const texts = async (cards: Locator) =>
  (await cards.allTextContents()).map((text) => /巡查\d+/.exec(text)?.[0])

const cardOf = (page: Page, name: string) => shown(page).locator('article').filter({ hasText: name })

/** An approver's own list leads to the task. */
async function review(page: Page, name: string) {
  await openWorkbench(page)
  await shown(page).getByRole('tab', { name: '待审批' }).tap()
  await cardOf(page, name).getByRole('button', { name: '审核' }).tap()
}

test('a task is published, handed in, rejected, handed in again and approved at two levels', async ({
  page: manager,
  colleague,
}) => {
  const name = '本周消防自查'
  await openWorkbench(manager)
  await manager.getByText('+发布任务').tap()
  await button(manager, '提交类任务').tap()
  const field = (label: string) => shown(manager).getByLabel(label, { exact: true })
  await shown(manager).getByPlaceholder('请输入任务名称').fill(name)
  await shown(manager).getByPlaceholder('请输入任务描述').fill('检查灭火器并拍照')
  await pick(manager, '请选择优先级', '高')
  await pick(manager, '请选择重复类型', '每周')
  await shown(manager).getByRole('button', { name: '请选择生效日期' }).tap()
  await shown(manager).getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await pick(manager, '请选择开始时间', '周一')
  await pick(manager, '请选择结束时间', '周日')
  await pickPeople(manager, '选择执行人', '林小雅')
  await field('宽限期').fill('1')
  await pick(manager, '天', '小时')
  await field('按时完成奖励积分').fill('12')
  await field('未按时完成获得积分').fill('15')
  await field('未完成惩罚积分').fill('6')
  await pickPeople(manager, '添加审批', '方华')
  await pickPeople(manager, '添加审批', '韩磊')
  await button(manager, '发布任务').tap()
  await expect(manager.getByText('必须小于或等于按时完成奖励积分')).toBeVisible()
  await field('未按时完成获得积分').fill('5')

  // the answer is lost: the task stands once all the same
  await manager.route('**/workbenchTaskTemplate/add', loseAnswer, { times: 1 })
  const sent = manager.waitForRequest('**/workbenchTaskTemplate/add')
  await doubleTap(button(manager, '发布任务'))
  expect((await sent).postDataJSON()).toMatchObject({ allowedOvertime: '1', allowedType: '10' })
  await expect(manager.getByText('还不知道是否成功')).toBeVisible()
  await button(manager, '发布任务').tap()
  await shown(manager).getByRole('button', { name: '稍后再试' }).tap()
  await manager.goBack()
  await shown(manager).getByRole('button', { name: '离开' }).tap()

  const nurse = await colleague('13800000001')
  const tasks = async () => {
    const all = { taskType: '', pageNum: 1, pageSize: 100 }
    const { rows } = await call<{ rows: WorkbenchTask[] }>(nurse, '/crm/workbenchTask/unCompletedTask', all)
    return rows.filter(({ taskName }) => taskName === name)
  }
  expect(await tasks()).toMatchObject([{ ontimeRewardPoints: 12, priority: '20', status: '10' }])
  const points = async () => {
    const period = { startTime: null, endTime: null }
    const { data } = await call<{ data: { totalPoints: number } }>(
      nurse,
      '/crm/workbenchTask/statisticsScore',
      period,
    )
    return data.totalPoints
  }
  const before = await points()

  await openWorkbench(nurse)
  await cardOf(nurse, name).getByRole('button', { name: '提交' }).tap()
  await button(nurse, '提交任务').tap()
  await expect(nurse.getByText('请上传附件后再提交')).toBeVisible()
  await choose(nurse, () => button(nurse, '拍照').tap(), await phonePhoto(nurse))
  const [chooser] = await Promise.all([nurse.waitForEvent('filechooser'), button(nurse, '选择文件').tap()])
  await chooser.setFiles({ name: '自查表.txt', mimeType: 'text/plain', buffer: Buffer.from('灭火器正常') })
  await expect(shown(nurse).getByText('自查表.txt')).toBeVisible()
  await shown(nurse).getByPlaceholder('请输入...').fill('两具灭火器正常')
  await nurse.route('**/workbenchTask/submitTask', loseAnswer, { times: 1 })
  await doubleTap(button(nurse, '提交任务'))
  await expect(nurse.getByText('任务提交成功')).toBeVisible()

  await review(manager, name)
  await expect(shown(manager).getByText('自查表.txt')).toBeVisible()
  await button(manager, '驳回').tap()
  await shown(manager).getByPlaceholder('请输入驳回理由').fill('三楼没有拍到')
  await shown(manager).getByRole('dialog').getByRole('button', { name: '提交' }).tap()
  await expect(manager.getByText('提交成功')).toBeVisible()

  await openWorkbench(nurse)
  await shown(nurse).getByRole('tab', { name: '已驳回' }).tap()
  await cardOf(nurse, name).getByText(name).tap()
  await expect(shown(nurse).getByText('驳回理由：三楼没有拍到')).toBeVisible()
  await button(nurse, '返回').last().tap()
  await shown(nurse).getByRole('tab', { name: '已驳回' }).tap()
  await cardOf(nurse, name).getByRole('button', { name: '重新提交' }).tap()
  await expect(shown(nurse).getByPlaceholder('请输入...')).toHaveValue('两具灭火器正常')
  await button(nurse, '重新提交').tap()
  await expect(nurse.getByText('提交成功')).toBeVisible()

  for (const approver of [manager, await colleague('13800000007')]) {
    expect(await points()).toBe(before)
    await review(approver, name)
    await button(approver, '通过').tap()
    await approver.route('**/workbenchTask/approval', loseAnswer, { times: 1 })
    await shown(approver).getByRole('dialog').getByRole('button', { name: '提交' }).tap()
    await expect(approver.getByText('提交成功')).toBeVisible()
    await expect(shown(approver)).toHaveAttribute('data-route', 'pages/index/index')
  }
  expect(await points()).toBe(before + 12)
})

test('many tasks on a bad line: none is skipped, none stands twice, and the leader counts the same', async ({
  page: manager,
  colleague,
}) => {
  const rule = { startTime: at(0), endTime: at(1, '23:59:59') }
  const template = {
    taskType: '10',
    taskDescription: '检查',
    priority: '40',
    executionFrequency: '10',
    effectiveDate: at(0),
    executionTimeRule: JSON.stringify(rule),
    executionType: '40',
    executionValue: '1001',
    allowedOvertime: '1',
    allowedType: '20',
    ontimeRewardPoints: '1',
    overtimePointsType: '10',
    overtimePoints: '0',
    unfinishedPenaltyPoints: '1',
  }
  const names = Array.from({ length: 40 }, (_, index) => `巡查${index + 10}`)
  for (const taskName of names)
    await call(manager, '/crm/workbenchTaskTemplate/add', { ...template, taskName })

  const nurse = await colleague('13800000001')
  let isCut = true
  await nurse.route('**/unCompletedTask', (route) =>
    isCut && route.request().postDataJSON().pageNum > 1 ? route.abort() : route.continue(),
  )
  await openWorkbench(nurse)
  const cards = shown(nurse).locator('article')
  await expect(cards).toHaveCount(30)
  await cards.last().scrollIntoViewIfNeeded()
  await expect(button(nurse, '加载失败，点击重试')).toBeVisible()
  isCut = false
  await button(nurse, '加载失败，点击重试').tap()
  await expect(shown(nurse).getByText('暂无更多数据')).toBeAttached()
  const found = (await texts(cards)).filter(Boolean)
  expect([...found].sort()).toEqual(names)

  await openWorkbench(manager)
  await shown(manager).getByText('工作台统计').tap()
  await shown(manager).getByRole('button', { name: '林小雅' }).tap()
  const toDo = shown(manager).getByRole('tab', { name: '待完成' })
  const total = await numberIn(toDo)
  expect(total).toBeGreaterThan(40)
  const own = shown(manager).locator('article')
  await expect
    .poll(async () => {
      await own.last().scrollIntoViewIfNeeded()
      return own.count()
    })
    .toBe(total)
})

/** Fills in a target task for the nurse, with a quota of this month's care orders. */
async function fillTarget(manager: Page, quota: string) {
  await openWorkbench(manager)
  await manager.getByText('+发布任务').tap()
  await button(manager, '达标类任务').tap()
  const field = (label: string) => shown(manager).getByLabel(label, { exact: true })
  await shown(manager).getByPlaceholder('请输入任务名称').fill('本周服务达标')
  await shown(manager).getByPlaceholder('请输入任务描述').fill('本周的长护服务')
  await pick(manager, '请选择达标类型', '服务单量')
  await pick(manager, '请选择服务单量来源', '长护-个人指标')
  await field('达标数量').fill(quota)
  await pick(manager, '请选择优先级', '紧急')
  await pick(manager, '请选择重复类型', '每月')
  await shown(manager).getByRole('button', { name: '请选择生效日期' }).tap()
  await shown(manager).getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await pick(manager, '请选择开始时间', '每月1号')
  await pick(manager, '请选择结束时间', '每月31号')
  await pickPeople(manager, '选择执行人', '林小雅')
  await field('按时完成奖励积分').fill('30')
  await field('未完成惩罚积分').fill('0')
}

test('a target task is published, and read with its progress', async ({ page: manager, colleague }) => {
  await fillTarget(manager, '500')
  await button(manager, '发布任务').tap()
  await expect(manager.getByText('发布成功')).toBeVisible()

  const nurse = await colleague('13800000001')
  await openWorkbench(nurse)
  await cardOf(nurse, '本周服务达标').getByText('本周服务达标').tap()
  const { data } = await call<{ data: { thisMonthFinishedCount: number } }>(
    nurse,
    '/careorder/order/findCareOrderCount',
    { careOrderType: '1' },
  )
  await expect(shown(nurse).getByText(`${data.thisMonthFinishedCount}/500单（进度次日更新）`)).toBeVisible()
})

test('a publication in doubt is told when the form opens anew', async ({ page: manager }) => {
  await fillTarget(manager, '1')
  await manager.route('**/workbenchTaskTemplate/add', loseAnswer)
  await button(manager, '发布任务').tap()
  await expect(manager.getByText('还不知道是否成功')).toBeVisible({ timeout: 15_000 })
  await manager.reload()
  await openWorkbench(manager)
  await manager.getByText('+发布任务').tap()
  await button(manager, '达标类任务').tap()
  await expect(manager.getByText('还不知道上一次是否提交成功')).toBeVisible()
})

test('a rejection counts more than the lost answer to what was rejected', async ({
  page: manager,
  colleague,
}) => {
  const name = '整理当日护理记录'
  const nurse = await colleague('13800000001')
  await openWorkbench(nurse)
  await cardOf(nurse, name).getByRole('button', { name: '提交' }).tap()
  await nurse.route('**/workbenchTask/submitTask', async (route) => {
    await nurse.route('**/detailById*', (asked) => asked.abort())
    await loseAnswer(route)
  })
  await button(nurse, '提交任务').tap()
  await expect(nurse.getByText('还不知道是否成功')).toBeVisible({ timeout: 15_000 })
  await nurse.unroute('**/detailById*')

  await openWorkbench(manager)
  await shown(manager).getByRole('tab', { name: '待审批' }).tap()
  await cardOf(manager, '林小雅').getByRole('button', { name: '审核' }).first().tap()
  await button(manager, '驳回').tap()
  await shown(manager).getByPlaceholder('请输入驳回理由').fill('缺两条记录')
  await shown(manager).getByRole('dialog').getByRole('button', { name: '提交' }).tap()
  await expect(manager.getByText('提交成功')).toBeVisible()

  await nurse.reload()
  await openWorkbench(nurse)
  await shown(nurse).getByRole('tab', { name: '已驳回' }).tap()
  await cardOf(nurse, name).getByRole('button', { name: '重新提交' }).tap()
  await expect(shown(nurse).getByText('审批流程')).toBeVisible()
  await button(nurse, '重新提交').tap()
  await expect(nurse.getByText('提交成功')).toBeVisible()
})

test("another phone's submission does not pass for one's own that never arrived", async ({ colleague }) => {
  const nurse = await colleague('13800000001')
  await openWorkbench(nurse)
  await cardOf(nurse, '提交培训心得').getByRole('button', { name: '提交' }).tap()
  await shown(nurse).getByPlaceholder('请输入...').fill('从这部手机提交')
  await nurse.route('**/workbenchTask/submitTask', async (route) => {
    const sent = route.request().postDataJSON()
    if (sent.remark === '从另一部提交') return route.continue()
    await call(nurse, '/crm/workbenchTask/submitTask', { ...sent, remark: '从另一部提交' })
    return route.abort()
  })
  await button(nurse, '提交任务').tap()
  await expect(nurse.getByText('没有成功，请再试一次')).toBeVisible()
})

test('nobody approves what was handed in anew while they were reading', async ({
  page: manager,
  colleague,
}) => {
  const nurse = await colleague('13800000001')
  await openWorkbench(manager)
  await shown(manager).getByRole('tab', { name: '待审批' }).tap()
  await cardOf(manager, '林小雅').getByRole('button', { name: '审核' }).first().tap()
  await expect(shown(manager).getByText('已核对')).toBeVisible()
  const own = { taskType: '', approvalType: '20', pageNum: 1, pageSize: 1 }
  const { rows } = await call<{ rows: WorkbenchTask[] }>(nurse, '/crm/workbenchTask/toApproval', own)
  const again = { taskId: rows[0]!.taskId, remark: '补了一页' }
  await call(nurse, '/crm/workbenchTask/reSubmitTask', again)

  const pass = async () => {
    await button(manager, '通过').tap()
    await shown(manager).getByRole('dialog').getByRole('button', { name: '提交' }).tap()
  }
  await pass()
  await expect(manager.getByText('请查看后再审批')).toBeVisible()
  await expect(shown(manager).getByText('补了一页')).toBeVisible()
  await pass()
  await expect(manager.getByText('提交成功')).toBeVisible()
})

test('the task calendar that was left open overnight begins with today', async ({ page }) => {
  await page.clock.install()
  await openWorkbench(page)
  await shown(page).getByText('任务日历').tap()
  const days = shown(page).locator('.strip button')
  const tomorrow = (await days.nth(1).getAttribute('aria-label'))!.slice(0, 10)
  await sleepOver(page)
  await expect(days.first()).toHaveAttribute('aria-label', `${tomorrow} 今天`)
  await expect(shown(page).getByRole('tab').first()).toHaveText('待办')
})
