import type { Fact } from '@/components/care/detail/FactList.vue'
import { INSURED_TYPES, type CareCustomer } from '@/records/care/careCustomer'
import { labelOf, sameCode, SEXES, type Labels } from '@/records/codes'
import { maskPhone } from '@/utils/texts'

const RESULTS: Labels = { 0: '未推荐', 1: '拒绝', 2: '同意', 3: '考虑中', 4: '提交辅具申请' }

export const enjoysDevices = (customer: CareCustomer) => sameCode(customer.isEnjoyAssistiveService, 1)

const call = (label: string, phone?: string): Fact => ({ label, text: maskPhone(phone), phone })
const when = (holds: unknown, fact: Fact) => (holds ? [fact] : [])

/** A long-term-care customer's facts in their order. */
export function customerFacts(customer: CareCustomer): Fact[] {
  const { documentNum, familyDocumentNum, address, recommendResult } = customer
  const recommended = !enjoysDevices(customer)
  return [
    { label: '姓名：', text: customer.careCustName },
    { label: '性别：', text: labelOf(SEXES, customer.sex) },
    { label: '年龄：', text: customer.age },
    call('电话：', customer.phone),
    { label: '档案编号：', text: customer.archiveNumber, wide: true },
    { label: '参保类型：', text: labelOf(INSURED_TYPES, customer.insuredType, '未知') },
    { label: '失能等级：', text: customer.disabilityGradeName },
    { label: '享受金额（每月）：', text: customer.enjoyAmount, wide: true },
    ...when(documentNum, { label: '身份证号码：', text: documentNum, wide: true }),
    { label: '代理人姓名：', text: customer.familyMember, wide: true },
    { ...call('代理人电话：', customer.familyMemberPhone), wide: true },
    ...when(familyDocumentNum, { label: '代理人身份证号码：', text: familyDocumentNum, wide: true }),
    { label: '地址：', text: address, wide: true },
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
    { label: '备注：', text: customer.remark, wide: true },
  ]
}
