/*
 * Turns the codes of a target task into the words and progress figures for display. The
 * achievement type picks the unit of the progress and decides whether the kind of customer is
 * named; the subtype finds its words in one table merged from the lists. No state is kept between
 * calls.
 */
import { labelOf, sameCode, type Labels } from '../codes'
import { ANY_TYPE, FOLLOW_TYPES } from '../followUp/taskFollow'
import type { WorkbenchTask } from './workbenchTask'

/** What target tasks are reached by. */
export const CUSTOMERS = '10'
export const CRM = '20'
export const FOLLOW_UPS = '30'
export const ORDERS = '40'
export const SETTLEMENT = '50'

const UNITS: Labels = {
  [CUSTOMERS]: '人',
  [CRM]: '个',
  [FOLLOW_UPS]: '单',
  [ORDERS]: '单',
  [SETTLEMENT]: '元',
}

export const customerTypeList: Labels = {
  1010: '辅具-部门指标',
  1020: '长护-部门指标',
  1040: '居家上门-部门指标',
}
export const crmTypeList: Labels = { 2010: '电话跟进', 2020: '上门拜访' }
export const crmUserTypeList: Labels = { 200000: '不限', 200010: '潜在客户', 200020: '政企客户' }
export const followTypeList: Labels = { [ANY_TYPE]: '不限', ...FOLLOW_TYPES }
export const serviceTypeList: Labels = {
  4010: '辅具-部门指标',
  4011: '辅具-个人指标',
  4020: '长护-部门指标',
  4021: '长护-个人指标',
  4030: '居家上门-部门指标',
  4031: '居家上门-个人指标',
  4041: '评估-个人指标',
}
export const settlementTypeList: Labels = {
  5010: '辅具结算金额-部门',
  5011: '辅具结算金额-个人',
  5020: '长护结算金额-部门',
  5021: '长护结算金额-个人',
  5030: '居家上门结算金额-部门',
  5031: '居家上门结算金额-个人',
  5040: '门店结算金额',
}

/**
 * Looked up by subtype alone, without the achievement type, so a code must not mean different
 * things in two lists: the later spread would win.
 */
const SUBTYPES: Labels = {
  ...customerTypeList,
  ...crmTypeList,
  ...followTypeList,
  ...serviceTypeList,
  ...settlementTypeList,
}

/** What a target task is reached by, in words; `typeOf` is the dictionary of the achievement types. */
export function getTypeName(task: WorkbenchTask, typeOf: (code: unknown) => string): string {
  const { achievementType, achievementCustType, achievementSubtype } = task
  // Only this type names the kind of customer, between type and subtype: 20 with 200010 and 2010
  // gives the dictionary's word, then "-潜在客户-电话跟进". For other types the empty list adds no part
  // and no stray hyphen.
  const customer = sameCode(achievementType, CRM) ? [labelOf(crmUserTypeList, achievementCustType)] : []
  return [typeOf(achievementType), ...customer, labelOf(SUBTYPES, achievementSubtype)].join('-')
}

/** "3/10单" */
export const progressText = (task: WorkbenchTask, none: number | '' = '') =>
  `${task.executeCount ?? none}/${task.achievementQuota ?? ''}${labelOf(UNITS, task.achievementType)}`

/** All but follow-ups are counted overnight. */
export const progressNote = ({ achievementType }: WorkbenchTask) =>
  sameCode(achievementType, FOLLOW_UPS) ? '' : '（进度次日更新）'
