import type { Code, Id } from '../codes'

/** A figure: as the back end sends it, or as typed. */
type Figure = number | string

/** The figures of a store, or of one of its competitors, in a month. */
export interface SysDeptExt {
  deptId?: Id
  deptName?: string
  /** The month's first day. */
  time?: string
  type?: Code
  /** A competitor's; the store's own row has none. */
  companyId?: Id
  companyName?: string
  zoneId?: Id
  careCustomerNum?: Figure
  careAmount?: Figure
  bizCustomerNum?: Figure
  bizAmount?: Figure
  remark?: string
  careCustomerNumRank?: number
  careAmountRank?: number
  bizCustomerNumRank?: number
  bizAmountRank?: number
  addCareCustomerNum?: number
  addBizCustomerNum?: number
  addCareCustomerNumRank?: number
  addBizCustomerNumRank?: number
  /** In the tree of counties. */
  zoneName?: string
  children?: SysDeptExt[]
  /** Rose or fell since the month before. */
  isUp?: boolean
  isDown?: boolean
}

export const OWN_ROW = '10'
export const COMPETITOR = '20'

/** The second entry of a competitor that has one already: it would rank twice. */
export function repeatedIn(competitors: SysDeptExt[]): SysDeptExt | undefined {
  const ids = competitors.map(({ companyId }) => String(companyId))
  return competitors.find((_, index) => ids.indexOf(ids[index]!) < index)
}

/** A competitor of a store. */
export interface SysCompany {
  companyId: Id
  companyName: string
  deptId: Id
}

/** Assistive devices and long-term care. */
export type BusinessType = 1 | 2

/** What a ranking shows of a line. */
export interface RankFigure {
  rankType: '1' | '2' | '3'
  tab: string
  label: string
  unit: string
  figures: Record<BusinessType, keyof SysDeptExt>
  ranks: Record<BusinessType, keyof SysDeptExt>
}

export const RANK_FIGURES: RankFigure[] = [
  {
    rankType: '1',
    tab: '有效客户排名',
    label: '有效人数：',
    unit: '人',
    figures: { 2: 'careCustomerNum', 1: 'bizCustomerNum' },
    ranks: { 2: 'careCustomerNumRank', 1: 'bizCustomerNumRank' },
  },
  {
    rankType: '2',
    tab: '新增人数排名',
    label: '新增人数：',
    unit: '人',
    figures: { 2: 'addCareCustomerNum', 1: 'addBizCustomerNum' },
    ranks: { 2: 'addCareCustomerNumRank', 1: 'addBizCustomerNumRank' },
  },
  {
    rankType: '3',
    tab: '医保结算金额排名',
    label: '医保结算：',
    unit: '元',
    figures: { 2: 'careAmount', 1: 'bizAmount' },
    ranks: { 2: 'careAmountRank', 1: 'bizAmountRank' },
  },
]

/** "yyyy-MM" of the month before a day's, also on a 31st. */
export function monthBefore(day = new Date()): string {
  const month = new Date(day.getFullYear(), day.getMonth() - 1, 1)
  return `${month.getFullYear()}-${String(month.getMonth() + 1).padStart(2, '0')}`
}
