import type { Option } from '../options'
import type { ExecutionRule } from './workbenchTaskTemplate'

export const ONCE = '10'
export const EACH_WEEK = '40'
export const EACH_MONTH = '50'

/** When a task is to be done, as the form has it: days are dates, or the numbers of days of a week or month. */
export interface RuleForm {
  executionFrequency: string
  startDay: string
  startTime: string
  endDay: string
  endTime: string
}

export const newRule = (): RuleForm => ({
  executionFrequency: '',
  startDay: '',
  startTime: '00:00:00',
  endDay: '',
  endTime: '23:59:59',
})

const WEEK_DAYS = [...'一二三四五六日'].map((day, index) => ({ text: `周${day}`, value: String(index + 1) }))
const MONTH_DAYS = Array.from({ length: 31 }, (_, index) => ({
  text: `每月${index + 1}号`,
  value: String(index + 1),
}))
/** The days to choose from, where a task comes again each week or month. */
export const REPEATED_DAYS: Record<string, Option<string>[]> = {
  [EACH_WEEK]: WEEK_DAYS,
  [EACH_MONTH]: MONTH_DAYS,
}

const hasNoDays = ({ executionFrequency }: RuleForm) => ['20', '30'].includes(executionFrequency)

/** As texts that compare like the moments. */
const moment = (day: string, time: string) => `${day.padStart(2, '0')} ${time}`
const bounds = (rule: RuleForm): [string, string] =>
  hasNoDays(rule)
    ? [rule.startTime, rule.endTime]
    : [moment(rule.startDay, rule.startTime), moment(rule.endDay, rule.endTime)]

/** What is wrong with the times. */
export function ruleFault(rule: RuleForm): string | undefined {
  const { startDay, startTime, endDay, endTime } = rule
  const isComplete = startTime && endTime && (hasNoDays(rule) || (startDay && endDay))
  if (!isComplete) return '请选择完整的开始时间和结束时间'
  const [start, end] = bounds(rule)
  return start > end ? '结束时间必须大于开始时间' : undefined
}

export function buildRule(rule: RuleForm): ExecutionRule {
  const { executionFrequency, startDay, startTime, endDay, endTime } = rule
  if (executionFrequency === ONCE)
    return { startTime: `${startDay} ${startTime}`, endTime: `${endDay} ${endTime}` }
  const times = { dayStartTime: startTime, dayEndTime: endTime }
  if (executionFrequency === EACH_WEEK) return { ...times, weekStartDay: startDay, weekEndDay: endDay }
  if (executionFrequency === EACH_MONTH) return { ...times, monthStartDay: startDay, monthEndDay: endDay }
  return times
}
