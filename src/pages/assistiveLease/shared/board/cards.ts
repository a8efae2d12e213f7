import type { CustomerFacts } from '@/components/board/CustomerFacts.vue'
import type { Figures } from '@/records/figures'
import { maskId, maskPhone } from '@/utils/texts'

interface Line {
  /** The name under which a page asks for it. */
  shownWith: string
  label: string
  /** The field, when it has another name. */
  field?: string
  yesNo?: boolean
  /** Comes and goes with the field that has the name above, whatever its own says. */
  follows?: boolean
  /** The label also stands alone. */
  always?: boolean
}

/** What a customer's card can tell beside name and grade, in this order. */
const LINES = [
  { shownWith: 'reportTypeName', label: '异常类型：' },
  { shownWith: 'stopReportTypeName', field: 'reportTypeName', label: '停用类型：' },
  { shownWith: 'reportTime', label: '发生时间：' },
  { shownWith: 'deactivateTime', label: '停用时间：' },
  { shownWith: 'remainingDays', label: '剩余天数：' },
  { shownWith: 'enjoymentTotalAmount', label: '待遇金额：' },
  { shownWith: 'surplusTotalAmount', label: '剩余金额：' },
  { shownWith: 'isContinuousCust', label: '是否持续购买类客户：', yesNo: true },
  { shownWith: 'curMonthAllocated', label: '本月是否配置：', yesNo: true },
  { shownWith: 'canEnjoyOneTimeProducts', label: '还可享受一次性产品：' },
  { shownWith: 'canRepurchaseableProducts', label: '可复购产品：' },
  {
    shownWith: 'canRepurchaseableProducts',
    field: 'purchasedProducts',
    label: '已购买产品：',
    follows: true,
  },
  { shownWith: 'canRepurchaseableProducts', field: 'adaptedProducts', label: '已适配产品：', follows: true },
  { shownWith: 'remark', label: '备注：', always: true },
] as const satisfies Line[]

export type CardLine = (typeof LINES)[number]['shownWith'] | 'custPhone' | 'custDocumentNum'

const text = (value: unknown) => (value == null ? '' : String(value))

/** A customer of the store pages' tables. */
export function customerCard(customer: Figures, shown: readonly CardLine[]): CustomerFacts {
  const has = (line: CardLine) => shown.includes(line)
  const { custName, custPhone, custDocumentNum, disabilityGradeName, reportTypeName } = customer
  return {
    title: `客户：${text(custName)}`,
    beside:
      (has('custDocumentNum') && maskId(text(custDocumentNum))) ||
      (has('custPhone') && maskPhone(text(custPhone))) ||
      undefined,
    mark: reportTypeName && !has('reportTypeName') ? { text: text(reportTypeName) } : undefined,
    facts: [
      ...(disabilityGradeName == null ? [] : [{ label: '失能等级：', value: disabilityGradeName }]),
      ...LINES.flatMap(({ shownWith, label, field = shownWith, yesNo, follows, always }: Line) => {
        const value = customer[field]
        const isThere = always || customer[follows ? shownWith : field] != null
        if (!has(shownWith as CardLine) || !isThere) return []
        return { label, value: yesNo ? (value ? '是' : '否') : value }
      }),
    ],
  }
}
