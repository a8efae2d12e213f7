import type { Code, Id, Labels } from './codes'

/** The need of somebody who is not a customer yet. */
export interface CustomerClue {
  clueId: Id
  custName: string
  sex: Code
  age: number | string
  phone: string
  birthdate?: string | null
  liveAddress: string
  registAddress?: string
  community?: string
  documentNum?: string
  /** Codes of `CLUE_CHOICES`. */
  children?: Code | null
  income?: Code | null
  incomeSource?: Code | null
  retireProfession?: Code | null
  payWay?: Code | null
  liveEnvironment?: Code | null
  workUnit?: string
  hobby?: string
  mark?: string
  avatar?: string
  /** "0" when who entered it follows it up, "1" when it was handed to a consultant. */
  isSelf?: Code
  storeId?: Id
  performerUserId?: Id
  performerUserName?: string
  /** How strong the intention is (`CLUE_INTENTIONS`); "0" when not judged. */
  intention?: Code
  /** "0" once the person has become a customer. */
  conversion?: Code
  createTime?: string
  followUpTime?: string | null
  followUpMark?: string | null
  nextFollowUpTime?: string | null
  nextFollowUpMark?: string | null
}

export const CLUE_INTENTIONS: Labels = { 1: 'A', 2: 'B', 3: 'C', 4: 'D', 5: 'E', 6: 'F' }

/** What can be chosen for a clue's coded fields, in order: the codes count from 1, those of `sex` from 0. */
export const CLUE_CHOICES = {
  sex: ['男', '女'],
  children: ['有子女', '无子女', '失独', '其他'],
  income: [
    '1000元以下',
    '1001-2000元',
    '2001-3000元',
    '3001-4000元',
    '4001-5000元',
    '5001-6000元',
    '6001-7000元',
    '7001元以上',
  ],
  incomeSource: [
    '退休金/养老金',
    '机关事业单位离休金',
    '机关事业单位退休金',
    '三无下放人员补贴',
    '三线老军工补贴',
    '城乡居民养老保险',
    '供养人员补贴',
    '子女供养',
    '亲友资助',
    '政府救助',
    '低保金',
    '拆迁补助',
    '其他',
  ],
  retireProfession: ['公务员', '教师', '军人', '事业单位', '企业职工', '农民', '商人', '无固定职业', '其他'],
  payWay: [
    '城镇职工基本医疗保险',
    '城镇居民基本医疗保险',
    '新型农村合作医疗',
    '贫困救助',
    '商业医疗保险',
    '全公费',
    '全自费',
    '组合支付',
    '其他',
  ],
  liveEnvironment: ['符合生活安全', '陈旧，安全仍能保障', '较差，存在安全隐患', '其他'],
} as const

export type ClueChoice = keyof typeof CLUE_CHOICES

/** The choices of a field with their codes, which travel as text. */
export const clueChoices = (field: ClueChoice) =>
  CLUE_CHOICES[field].map((text, index) => ({ text, value: String(field === 'sex' ? index : index + 1) }))

/** What must be right before a clue is saved, in the order in which the user is told. */
const CHECKS: [
  field: 'custName' | 'sex' | 'phone' | 'age',
  isRight: (text: string) => boolean,
  text: string,
][] = [
  ['custName', Boolean, '请填写必填项'],
  ['sex', Boolean, '请填写必填项'],
  ['phone', Boolean, '请填写必填项'],
  ['age', Boolean, '请填写必填项'],
  ['phone', (text) => /^1\d{10}$/.test(text), '请输入正确的手机号'],
  ['age', (text) => /^\d+$/.test(text), '请输入正确的年龄'],
]

/** Why a clue cannot be saved, and which fields keep it from that. */
export const clueFaults = (clue: Partial<CustomerClue>) =>
  CHECKS.filter(([field, isRight]) => !isRight(String(clue[field] ?? ''))).map(([field, , text]) => ({
    field,
    text,
  }))
