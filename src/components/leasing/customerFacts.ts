import type { Fact } from '@/components/FactList.vue'
import { labelOf } from '@/records/codes'
import { INSURED_TYPES, sexOf, type AssistiveCustomer } from '@/records/leasing/assistiveCustomer'
import { maskLongId, maskPhone } from '@/utils/texts'

/** A leasing customer, alone or with an order. */
export type CustomerFields = Partial<AssistiveCustomer> & {
  signInTime?: string | null
  signOutTime?: string | null
  remainingDays?: number | null
  medicalPushTime?: string
}

const call = (label: string, phone: string | undefined, text = phone): Fact => ({
  label,
  text,
  phone,
  wide: true,
})

/** Half a line has room for a usual name. */
const isLong = (name = '') => name.length > 4

/** Everything that pages and lists tell of a customer. */
const FACTS = {
  signedIn: ({ signInTime }) => ({ label: '签到时间：', text: signInTime, wide: true }),
  signedOut: ({ signOutTime }) => ({ label: '签退时间：', text: signOutTime, wide: true }),
  person: (one) => ({
    label: '姓名：',
    text: one.custName && `${one.custName}　${sexOf(one)}`,
    wide: true,
    strong: true,
  }),
  name: ({ custName }) => ({ label: '姓名：', text: custName, strong: true, wide: isLong(custName) }),
  nameAlone: ({ custName }) => ({ label: '姓名：', text: custName, strong: true, wide: true }),
  sex: (one) => ({ label: '性别：', text: sexOf(one) }),
  knownSex: (one) => ({ label: '性别：', text: sexOf(one, '') }),
  age: ({ age }) => ({ label: '年龄：', text: age }),
  daysLeft: ({ remainingDays }) => ({
    label: '剩余时间：',
    text: remainingDays == null ? '' : `${remainingDays}天`,
  }),
  timeLeft: ({ remainingDays }) => ({ label: '剩余时间：', text: remainingDays }),
  pushed: ({ medicalPushTime }) => ({ label: '推送时间：', text: medicalPushTime, wide: true }),
  grade: ({ disabilityGradeName }) => ({ label: '失能等级：', text: disabilityGradeName, wide: true }),
  allowance: ({ astEnjoyAmount }) => ({ label: '享受金额：', text: astEnjoyAmount }),
  left: ({ surplusAmount }) => ({ label: '剩余金额：', text: surplusAmount }),
  remaining: ({ surplusAmount }) => ({ label: '剩余金额：', text: surplusAmount, wide: true, strong: true }),
  remark: ({ remark }) => ({ label: '备注：', text: remark, wide: true }),
  insured: ({ insuredType }) => ({ label: '参保类型：', text: labelOf(INSURED_TYPES, insuredType) }),
  insuredAlone: ({ insuredType }) => ({
    label: '参保类型：',
    text: labelOf(INSURED_TYPES, insuredType),
    wide: true,
  }),
  phone: ({ phone }) => call('电话：', phone),
  maskedMobile: ({ phone }) => call('电话：', phone, maskPhone(phone, { short: 'show' })),
  agent: ({ familyMember }) => ({ label: '代理人：', text: familyMember, wide: isLong(familyMember) }),
  agentName: ({ familyMember }) => ({ label: '代理人姓名：', text: familyMember, wide: true }),
  mobile: ({ phone }) => ({ label: '电话：', text: maskPhone(phone), phone }),
  agentMobile: ({ familyMemberPhone }) =>
    call('代理人电话：', familyMemberPhone, maskPhone(familyMemberPhone)),
  agentPhone: ({ familyMemberPhone }) => call('代理人电话：', familyMemberPhone),
  maskedAgentMobile: ({ familyMemberPhone }) =>
    call('代理人电话：', familyMemberPhone, maskPhone(familyMemberPhone, { short: 'show' })),
  id: ({ documentNum }) => ({ label: '身份证号：', text: documentNum, wide: true }),
  maskedId: ({ documentNum }) => ({ label: '证件号码：', text: maskLongId(documentNum), wide: true }),
  address: ({ address }) => ({ label: '地址：', text: address, address, wide: true }),
  surplus: ({ surplusAmount }) => ({ label: '剩余金额：', text: surplusAmount, warn: true, wide: true }),
  document: ({ documentNum }) => ({ label: '证件号码：', text: documentNum, wide: true }),
  idNumber: ({ documentNum }) => ({ label: '身份证号码：', text: documentNum, wide: true }),
} satisfies Record<string, (customer: CustomerFields) => Fact>

/** Facts for a `<FactList>`, in the order in which they are named: 'person age address'. */
export const customerFacts = (customer: CustomerFields, names: string): Fact[] =>
  names.split(' ').map((name) => FACTS[name as keyof typeof FACTS](customer))
