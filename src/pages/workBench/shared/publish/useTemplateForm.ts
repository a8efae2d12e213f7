import { reactive } from 'vue'
import { api } from '@/api'
import { useStep } from '@/flows/steps/useStep'
import { notice } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import type { StaffPick } from '@/records/staffUser'
import { buildRule, newRule, ruleFault } from '@/records/tasks/executionRule'
import type { WorkbenchTaskTemplate } from '@/records/tasks/workbenchTaskTemplate'

/** What may be missing or wrong, in the order in which the user is told. */
export type Need = [isFine: unknown, notice: string]

/** What every task asks for. */
const newTemplate = () => ({
  taskName: '',
  taskDescription: '',
  priority: '',
  effectiveDate: '',
  rule: newRule(),
  executors: [] as StaffPick[],
  ontimeRewardPoints: '',
  unfinishedPenaltyPoints: '',
})
export type TemplateForm = ReturnType<typeof newTemplate>

export const whatChecks = ({ taskName, taskDescription }: TemplateForm): Need[] => [
  [taskName, '请输入任务名称'],
  [taskDescription, '请输入任务描述'],
]
export const whenChecks = ({ priority, rule, effectiveDate, executors }: TemplateForm): Need[] => [
  [priority, '请选择优先级'],
  [rule.executionFrequency, '请选择重复类型'],
  [effectiveDate, '请选择生效日期'],
  [executors.length, '请选择执行人'],
]

export const joinIds = (people: StaffPick[]) => people.map(({ userId }) => userId).join()

/** Newly chosen people join those who were there; nobody is in it twice. */
export const merged = (people: StaffPick[], more: StaffPick[]) =>
  [...people, ...more].filter(
    ({ userId }, index, all) => all.findIndex((other) => other.userId === userId) === index,
  )

/** The form of a task to be published, and its publication. */
export function useTemplateForm(taskType: string) {
  const page = usePage()
  const form = reactive(newTemplate())
  page.onLeave('任务', () => form.taskName || form.taskDescription)

  /** No list shows what is published: after a lost answer the user decides. */
  const step = useStep({ about: `task/publish/${taskType}`, shownIn: '团队管理' })

  function publish(checks: Need[], own: Partial<WorkbenchTaskTemplate>) {
    const { executors, rule, effectiveDate, ...common } = form
    const fault = checks.find(([isFine]) => !isFine)?.[1] ?? ruleFault(rule)
    if (fault) return void notice(fault)
    const template: WorkbenchTaskTemplate = {
      ...common,
      ...own,
      taskType,
      executionFrequency: rule.executionFrequency,
      effectiveDate: `${effectiveDate} 00:00:00`,
      executionType: '40',
      executionValue: joinIds(executors),
      executionTimeRule: JSON.stringify(buildRule(rule)),
    }
    return step.run({
      form: template,
      send: () => api.workbenchTask.addTemplate(template),
      text: '发布成功',
      refusal: '发布失败',
      pause: 0,
      done: () => page.back(),
    })
  }

  return { form, step, publish }
}
