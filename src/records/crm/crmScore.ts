import type { Code } from '@/records/codes'

export const RECOMMENDATION = '10'
/** What a customer has been won for. */
export const CONVERSIONS = { 20: '评估转化', 21: '辅具转化', 22: '长护转化', 23: '居家业务转化' } as const

/** Points that the user has earned. */
export interface CrmScoreEntry {
  type: Code
  custName: string
  score?: number
  createTime?: string
  conversionTime?: string
}
