import { agentFacts, idFact, personFacts, when } from '@/components/care/detail/customerFacts'
import type { Fact } from '@/components/FactList.vue'
import { INSURED_TYPES, type CareCustomer } from '@/records/care/careCustomer'
import { labelOf, sameCode, type Labels } from '@/records/codes'

const RESULTS: Labels = { 0: '未推荐', 1: '拒绝', 2: '同意', 3: '考虑中', 4: '提交辅具申请' }

export const enjoysDevices = (customer: CareCustomer) => sameCode(customer.isEnjoyAssistiveService, 1)

/** A long-term-care customer's facts in their order. */
export function customerFacts(customer: CareCustomer): Fact[] {
  const { recommendResult } = customer
  const recommended = !enjoysDevices(customer)
  return [
    ...personFacts(customer),
    { label: '档案编号：', text: customer.archiveNumber, wide: true },
    { label: '参保类型：', text: labelOf(INSURED_TYPES, customer.insuredType, '未知'), wide: true },
    { label: '失能等级：', text: customer.disabilityGradeName, wide: true },
    { label: '享受金额（每月）：', text: customer.enjoyAmount, wide: true },
    ...idFact(customer),
    ...agentFacts(customer),
    { label: '享受辅具服务：', text: recommended ? '否' : '是' },
    ...when(recommended, { label: '推荐结果：', text: labelOf(RESULTS, recommendResult) }),
    ...when(sameCode(recommendResult, 4), {
      label: '申请时间：',
      text: customer.assistiveRequestTime,
      wide: true,
    }),
    ...when(sameCode(recommendResult, 1), {
      label: '拒绝理由：',
      text: customer.refuseReason,
      wide: true,
    }),
  ]
}
