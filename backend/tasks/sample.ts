/*
 * Fills the task book with sample tasks that are open, waiting, approved, refused, missed or
 * closed. Each one is published through the given function, as a real one would be, and some are
 * then moved on with submit, decide and close. Days are counted from today, so the samples stay
 * current. Steps on one task must keep their order, since a decision needs something handed in.
 */
import type { WorkbenchTaskTemplate } from '../../src/records/tasks/workbenchTaskTemplate.ts'
import { photo } from '../care/samplePictures.ts'
import { at, type World } from '../core.ts'
import { fileStore } from '../files.ts'
import { writePdf } from '../leasing/pdf.ts'
import { close, decide, submit } from './events.ts'
import type { Publish, Task } from './tables.ts'

/**
 * These are uids from backend/users.ts, 1000 plus the row's number: 1006 has the role ast_dz, 1007
 * ast_qyjl and 1010 ast_zjl. Renumbering rows there would hand these tasks to others.
 */
const NURSE = '1001'
const MANAGER = '1006'
const REGION = '1007'
const HEAD = '1010'
/** Those who have the daily task. */
const TEAM = [NURSE, '1002', '1005', '1018']

/**
 * Clock times without a day: windowsOf puts the day before them.
 */
const wholeDays = { dayStartTime: '00:00:00', dayEndTime: '23:59:59' }

/** One window from a day to another, counted from today. */
const once = (first: number, last: number) => ({
  executionFrequency: '10',
  effectiveDate: at(first),
  executionTimeRule: JSON.stringify({ startTime: at(first), endTime: at(last, '23:59:59') }),
})
const eachDay = (first: number) => ({
  executionFrequency: '20',
  effectiveDate: at(first),
  executionTimeRule: JSON.stringify(wholeDays),
})
/**
 * The end day 31 is cut to the month's length by windowsOf, so in a month of 30 days the window
 * ends on the 30th.
 */
const EACH_MONTH = {
  executionFrequency: '50',
  effectiveDate: at(0),
  executionTimeRule: JSON.stringify({ ...wholeDays, monthStartDay: '1', monthEndDay: '31' }),
}

/** Level after level, each with its approvers. */
const by = (...levels: string[]) => ({
  workbenchTaskTemplateApprovals: levels.map((approverValue, sortOrder) => ({
    approverType: '10' as const,
    approvalType: '10',
    sortOrder,
    approverValue,
  })),
})
const TO_SUBMIT = {
  taskType: '10',
  allowedOvertime: '3',
  allowedType: '20',
  overtimePointsType: '10',
  overtimePoints: '4',
}
/**
 * The type is the subtype's first digit with a 0 behind it: '3000' and '3020' give '30', '4021'
 * gives '40'.
 */
const toReach = (achievementSubtype: string, achievementQuota: string, achievementCustType = '') => ({
  taskType: '20',
  achievementType: `${achievementSubtype[0]}0`,
  achievementSubtype,
  achievementCustType,
  achievementQuota,
})

/** Tasks in every status, for the staff and for the managers themselves. */
export function fillTasks(world: World, publish: Publish, tasks: Task[]) {
  /** The tasks that stand from the first day on, the oldest first. */
  function give(
    executors: string[],
    taskName: string,
    taskDescription: string,
    terms: Partial<WorkbenchTaskTemplate>,
    publisher = MANAGER,
  ): Task[] {
    // publish returns nothing, so the new tasks are found by how much the shared list has grown.
    const before = tasks.length
    const template = {
      taskName,
      taskDescription,
      priority: '30',
      executionType: '40',
      executionValue: executors.join(),
      ontimeRewardPoints: '10',
      unfinishedPenaltyPoints: '5',
      ...terms,
    } as WorkbenchTaskTemplate
    publish(template, publisher, template.effectiveDate)
    // New tasks stand at the front, newest first. If the list grows from 10 to 14, the first four
    // are taken and turned round, so callers get the oldest first.
    return tasks.slice(0, tasks.length - before).reverse()
  }
  const day = (time: string, clock: string) => `${time.slice(0, 10)} ${clock}`

  const check = '到客户家中查看服务过程，现场打分并拍照'
  const urgent = { priority: '20', ontimeRewardPoints: '20' }
  give([REGION], '本周跟单检查', check, { ...once(-3, 4), ...toReach('3000', '3'), ...urgent }, HEAD)
  give([REGION], '长护服务质量检查', check, { ...once(-3, 4), ...toReach('3020', '2'), ...urgent }, HEAD)
  give(
    [MANAGER],
    '潜在客户电话回访',
    '本月回访名下潜在客户',
    { ...EACH_MONTH, ...toReach('2010', '20', '200010') },
    HEAD,
  )
  const report = { ...once(-2, 3), ...TO_SUBMIT, ...by(REGION) }
  give([MANAGER], '提交门店周报', '汇总本周的客户、服务与投诉', report, HEAD)

  // forty days of it, for lists that have several pages
  const records = {
    ...eachDay(-40),
    ...TO_SUBMIT,
    ...by(MANAGER),
    ontimeRewardPoints: '2',
    overtimePoints: '1',
  }
  const days = give(TEAM, '整理当日护理记录', '核对当日服务记录，缺漏的补齐', records)
  // The last four, one for each of the team, are today's and stay open.
  days.slice(0, -TEAM.length).forEach((task, index) => {
    // Indexes 5, 14, 23 and so on are never handed in. As 9 is no multiple of the team's four, the
    // misses move from one member to the next.
    const isMissed = index % 9 === 5
    const isLast = task.startTime >= at(-1)
    if (isMissed) return
    submit(task, '已核对', day(task.endTime, '18:20:00'))
    // Yesterday's tasks are handed in but left undecided, so the manager has something to approve.
    if (!isLast) decide(task, MANAGER, true, '', day(task.endTime, '21:05:00'))
  })

  give([NURSE], '本月长护服务达标', '按时完成本月的长护服务', {
    ...EACH_MONTH,
    ...toReach('4021', '70'),
    priority: '20',
  })
  give([NURSE], '上周服务单量', '上周至少完成一单服务', { ...once(-12, -1), ...toReach('4021', '1') })
  const summary = {
    ...once(-1, 5),
    ...TO_SUBMIT,
    ...by(MANAGER, REGION),
    attachmentRequired: 1,
    priority: '10',
  }
  give([NURSE], '上传健康宣教照片', '在客户家中宣教时拍照，附上宣教资料', summary)
  const late = { ...once(-6, -1), ...TO_SUBMIT, ...by(MANAGER), closable: 1, priority: '20' }
  give([NURSE], '提交培训心得', '写下本次培训的收获，不少于200字', late)

  // The later spread wins: summary brings two approval levels, and once(-4, 2) replaces its
  // window.
  const [plan] = give([NURSE], '更新客户护理计划', '按最新评估结果调整护理计划', {
    ...summary,
    ...once(-4, 2),
  })
  const store = world.use(fileStore)
  store.add(plan!.attachmentId, '护理计划封面.png', photo('护理计划', ['第一版'], 190), 'image/svg+xml')
  store.add(plan!.attachmentId, '护理计划.pdf', writePdf([[{ size: 20, texts: [[0, '护理计划']] }, 'rule']]))
  submit(plan!, '计划已更新，请审阅', at(-2, '16:40:00'))
  // The first level agrees and the second refuses, which shows a task sent back with a reason
  // after a partial approval.
  decide(plan!, MANAGER, true, '', at(-2, '18:10:00'))
  decide(plan!, REGION, false, '缺少家属签字，请补充后重新提交', at(-1, '09:30:00'))

  // late makes it closable, and the new window still runs, so the task is closed before its end.
  const [files] = give([NURSE], '整理客户档案', '把纸质档案扫描归档', { ...late, ...once(-9, 3) })
  close(files!, '档案已由门店统一扫描', at(-3, '10:00:00'))
}
