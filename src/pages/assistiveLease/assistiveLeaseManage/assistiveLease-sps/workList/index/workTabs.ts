import type { Code } from '@/records/codes'
import { ALL } from '@/records/options'

/** The tabs of the work list, by the number under which they are asked for. */
export const TO_CONFIRM = 4
export const TO_BOOK = 0
const ADAPTATIONS = 1
export const CONFIGURATIONS = 2
export const RECYCLINGS = 3

/** Visits without an order of their own yet. */
export const isBookingTab = (tab: number) => tab === TO_CONFIRM || tab === TO_BOOK

interface WorkTab {
  type: number
  title: string
  /** A second choice below the search; its value travels in the field that is named. */
  filter?: { field: 'appointmentType' | 'saleOrderStatus'; options: { text: string; value: string | null }[] }
  /** The source under which the customer's page is opened. */
  source: Code
}

export const workTabs: WorkTab[] = [
  { type: TO_CONFIRM, title: '待确认', source: 1 },
  {
    type: TO_BOOK,
    title: '待预约',
    source: 1,
    filter: {
      field: 'appointmentType',
      options: [ALL, { text: '预约适配单', value: '1' }, { text: '预约配置单', value: '2' }],
    },
  },
  { type: ADAPTATIONS, title: '适配单', source: 2 },
  {
    type: CONFIGURATIONS,
    title: '配置单',
    source: 3,
    filter: {
      field: 'saleOrderStatus',
      options: [
        { text: '全部', value: null },
        { text: '待申请', value: '0' },
        { text: '申请中', value: '1,3,4,13' },
        { text: '待领用', value: '5' },
        { text: '待执行', value: '8' },
      ],
    },
  },
  { type: RECYCLINGS, title: '回收单', source: 4 },
]
