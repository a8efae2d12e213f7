import type { Fact } from '@/components/FactList.vue'
import { sexOf, type AssistiveCustomer } from '@/records/leasing/assistiveCustomer'
import { maskPhone } from '@/utils/texts'

/** The particulars of a customer; labels alone until they are known. */
export const factsOf = (customer: Partial<AssistiveCustomer> = {}): Fact[] => {
  const { phone, familyMemberPhone, address } = customer
  return [
    { label: '姓名:', text: customer.custName, strong: true },
    { label: '档案编号:', text: customer.archiveNumber },
    { label: '年龄:', text: customer.age },
    { label: '享受金额:', text: customer.astEnjoyAmount },
    { label: '电话:', text: maskPhone(phone), phone, wide: true },
    { label: '性别:', text: sexOf(customer) },
    { label: '失能等级:', text: customer.disabilityGradeName, wide: true },
    { label: '剩余金额:', text: customer.surplusAmount },
    { label: '代理人电话:', text: maskPhone(familyMemberPhone), phone: familyMemberPhone, wide: true },
    { label: '代理人姓名:', text: customer.familyMember, wide: true },
    { label: '备注:', text: customer.remark, wide: true },
    { label: '身份证号码:', text: customer.documentNum, wide: true },
    { label: '代理人身份证号码:', text: customer.familyDocumentNum, wide: true },
    { label: '地址:', text: address, address, wide: true },
  ]
}
