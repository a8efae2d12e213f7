/*
 * Answers a leader's request to publish a task. A sender whose highest role is not a leader's is
 * turned away first, then the form's fields are checked, then a one-time window that is already
 * over is refused. Only after that does the template reach the task book, with the sender's uid as
 * publisher.
 */
import type { WorkbenchTaskTemplate } from '../../src/records/tasks/workbenchTaskTemplate.ts'
import { fail, missing, ok, timeText, type Area } from '../core.ts'
import { person, taskBook } from './book.ts'

const isNumber = (text: unknown) => /^\d+$/.test(String(text))

/** A leader asks for something. */
export const publishing: Area = (world) => ({
  'POST /crm/workbenchTaskTemplate/add': ({ user, body }) => {
    const template = body as WorkbenchTaskTemplate
    if (!user.maxRoleKey.startsWith('ast_')) return fail('您没有发布任务的权限，请联系管理员')
    const { taskType, taskName, taskDescription, priority, executionFrequency, effectiveDate } = template
    const { executionValue = '', executionTimeRule, ontimeRewardPoints, unfinishedPenaltyPoints } = template
    const { allowedOvertime, overtimePoints, achievementType, achievementSubtype, achievementQuota } =
      template
    const isTarget = taskType === '20'
    // Type '20' needs the achievement fields, other types the grace period and late points. Counts
    // go through isNumber, so a 0 passes where a plain truth test would refuse it.
    const lack = missing(
      [taskName, '请输入任务名称'],
      [taskDescription, '请输入任务描述'],
      [!isTarget || achievementType, '请输达标类型'],
      [!isTarget || achievementSubtype, '请选择达标来源'],
      [!isTarget || isNumber(achievementQuota), '请输入达标数量'],
      [priority, '请选择优先级'],
      [executionFrequency, '请选择重复类型'],
      [effectiveDate, '请选择生效日期'],
      [executionValue && executionValue.split(',').every(person), '请选择执行人'],
      [isTarget || isNumber(allowedOvertime), '请输入宽限期'],
      [isNumber(ontimeRewardPoints), '请输入奖励积分'],
      [isTarget || isNumber(overtimePoints), '请输入未按时完成积分'],
      [isNumber(unfinishedPenaltyPoints), '请输入未完成惩罚积分'],
      [executionTimeRule, '请选择完整的开始时间和结束时间'],
    )
    if (lack) return fail(lack)
    const { endTime } = JSON.parse(executionTimeRule) as { endTime?: string }
    // Only frequency '10' carries a full endTime, compared as text; repeated rules hold clock
    // times.
    if (executionFrequency === '10' && String(endTime) < timeText()) return fail('结束时间已过，请重新选择')
    world.use(taskBook).publish(template, user.uid)
    return ok()
  },
})
