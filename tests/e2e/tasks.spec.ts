/** A task on its way from the manager who publishes it to its points. */
import type { Page } from '@playwright/test'
import type { WorkbenchTask } from '../../src/records/tasks/workbenchTask.ts'
import { call, expect, loseAnswer, shown, test } from './app'
import { choose, doubleTap, phonePhoto } from './hands'

test.use({ account: '13800000006' })

const button = (page: Page, name: string) => shown(page).getByRole('button', { name, exact: true })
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
  await field('任务名称').fill(name)
  await field('任务描述').fill('检查灭火器并拍照')
  await pick(manager, '请选择优先级', '高')
  await pick(manager, '请选择重复类型', '每周')
  await shown(manager).getByRole('button', { name: '请选择生效日期' }).tap()
  await shown(manager).getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await pick(manager, '请选择开始时间', '周一')
  await pick(manager, '请选择结束时间', '周日')
  await pickPeople(manager, '选择执行人', '林小雅')
  await field('宽限期').fill('1')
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
  await doubleTap(button(manager, '发布任务'))
  await expect(manager.getByText('发布成功')).toBeVisible()
  await expect(shown(manager)).toHaveAttribute('data-route', 'pages/index/index')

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
