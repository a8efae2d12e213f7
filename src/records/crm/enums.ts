import type { Code } from '@/records/codes'
import type { Option } from '@/records/options'

/** The code lists of the CRM, each in the order in which its entries show. */
export interface EnumEntry {
  readonly value: string
  readonly label: string
}
type Enumeration = readonly EnumEntry[]

export const PHONE = '10'
export const VISIT = '20'
export const folowUpTypeEnum: Enumeration = [
  { value: PHONE, label: '电话跟进' },
  { value: VISIT, label: '上门拜访' },
]

/** Nobody has followed the customer up since the order was made. */
export const WAITING = '20'
export const CLOSED = '40'
export const followerStatusEnum: Enumeration = [
  { value: WAITING, label: '待跟进' },
  { value: '30', label: '已联系待回复' },
  { value: '31', label: '需后续跟进' },
  { value: '32', label: '已申请' },
  { value: CLOSED, label: '已关闭' },
]

/** Whose turn it is, as the look of a state. */
export const followerStates = {
  20: 'state-waiting',
  30: 'state-underway',
  31: 'state-waiting',
  32: 'state-done',
  40: 'state-over',
} as const

export const intentionBusinessEnum: Enumeration = [
  { value: '10', label: '长护业务' },
  { value: '20', label: '辅具业务' },
  { value: '30', label: '居家业务' },
  { value: '40', label: '养老机构业务' },
  { value: '50', label: '评估业务' },
  { value: '60', label: '产品销售业务' },
]

/** The label of a code, or those of a list of codes in the enumeration's order, joined. */
export function getEnumLabel(entries: Enumeration, code: unknown): string {
  if (!Array.isArray(code)) return entries.find(({ value }) => value === code)?.label ?? ''
  return entries
    .filter(({ value }) => code.includes(value))
    .map(({ label }) => label)
    .join(', ')
}

/** What the codes of a record say: they come as numbers or texts. */
export const wayName = (type?: Code) => getEnumLabel(folowUpTypeEnum, String(type))
export const stateName = (status?: Code) => getEnumLabel(followerStatusEnum, String(status))

/** The code of a label, or those of a list of labels in the enumeration's order. */
export function getEnumValue(entries: Enumeration, label: string): string
export function getEnumValue(entries: Enumeration, labels: string[]): string[]
export function getEnumValue(entries: Enumeration, label: string | string[]): string | string[] {
  if (!Array.isArray(label)) return entries.find((entry) => entry.label === label)?.value ?? ''
  return entries.filter((entry) => label.includes(entry.label)).map(({ value }) => value)
}

/** The choices of a field, but for one that nobody may choose there. */
export const enumOptions = (entries: Enumeration, without?: string): Option<string>[] =>
  entries.filter(({ value }) => value !== without).map(({ value, label }) => ({ text: label, value }))

/** The intentions that a record holds, as their codes. */
export const intentionsOf = (joined?: string): string[] => (joined ? joined.split(',') : [])

/** The intentions of a list row, in the order in which they were ticked. */
export const intentionText = (joined?: string) =>
  intentionsOf(joined)
    .map((code) => getEnumLabel(intentionBusinessEnum, code))
    .join(',')
