import type { Code } from '@/records/codes'

/** What lists of leasing customers are narrowed to. null, 0 as an intention, and an empty list filter nothing. */
export interface CustomerFilters {
  customerStatus: string | null
  /** Whether devices were configured this month. */
  configured: boolean | null
  /** Whether the customer buys month by month. */
  continuous: boolean | null
  /** 1 to 6 are the levels A to F, 7 is not judged yet. */
  intention: number | null
  grades: Code[]
  /** Categories that the customer has bought, and those that can still be enjoyed. */
  bought: Code[]
  enjoyable: Code[]
  insuredTypes: Code[]
}

export const noFilters = (): CustomerFilters => ({
  customerStatus: null,
  configured: null,
  continuous: null,
  intention: null,
  grades: [],
  bought: [],
  enjoyable: [],
  insuredTypes: [],
})

export interface FilterOption {
  label: string
  value: unknown
  /** What the bar shows when it differs from the label. */
  shown?: string
}

/** A filter of the bar: one choice out of `options`, or several out of a list that the back end gives (`listed`). */
export interface CustomerFilter {
  name: keyof CustomerFilters
  label: string
  options?: FilterOption[]
  listed?: 'gradeType' | 'purchaseAssistiveType' | 'insuredType' | 'assistiveType'
}

const ALL = { label: '全部', value: null }
const LEVELS = ['A', 'B', 'C', 'D', 'E', 'F', 'N']

export const CUSTOMER_FILTERS: CustomerFilter[] = [
  { name: 'grades', label: '失能等级', listed: 'gradeType' },
  {
    name: 'customerStatus',
    label: '客户状态',
    options: [
      ALL,
      { label: '待适配', value: '2' },
      { label: '待配置', value: '3' },
      { label: '特殊上报', value: '4' },
    ],
  },
  {
    name: 'configured',
    label: '本月是否配置',
    options: [ALL, { label: '本月完成配置', value: true }, { label: '本月未完成配置', value: false }],
  },
  {
    name: 'continuous',
    label: '是否持续购买类客户',
    options: [
      ALL,
      { label: '是', value: true, shown: '持续购买类用户' },
      { label: '否', value: false, shown: '非持续购买类用户' },
    ],
  },
  { name: 'bought', label: '购买产品', listed: 'purchaseAssistiveType' },
  { name: 'insuredTypes', label: '参保类型', listed: 'insuredType' },
  { name: 'enjoyable', label: '可享受产品', listed: 'assistiveType' },
  {
    name: 'intention',
    label: '意向度',
    options: ['全部', ...LEVELS].map((label, value) => ({ label, value, shown: `意向度：${label}` })),
  },
]

/** What the bar shows for a filter. */
export function filterText(
  { name, label }: CustomerFilter,
  options: FilterOption[],
  filters: CustomerFilters,
) {
  const value = filters[name]
  if (!Array.isArray(value)) {
    const chosen = value === null ? undefined : options.find((option) => option.value === value)
    return chosen ? (chosen.shown ?? chosen.label) : label
  }
  const chosen = options.filter((option) => value.includes(option.value as Code))
  return chosen.map((option) => option.label + (chosen.length > 1 ? ',' : '')).join('') || label
}
