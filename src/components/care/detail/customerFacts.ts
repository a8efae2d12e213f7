/*
 * Turns a customer into labelled facts, as arrays that a line of care can spread between its own.
 */
import type { CareCustomer } from '@/records/care/careCustomer'
import { labelOf, SEXES } from '@/records/codes'
import { maskPhone } from '@/utils/texts'
import type { Fact } from '@/components/FactList.vue'

/** What every line tells of a customer, in parts: the lines put their own facts between them. */
const call = (label: string, phone?: string): Fact => ({ label, text: maskPhone(phone), phone })

/**
 * Gives a list of one or none, ready to spread: a `documentNum` of '' or undefined yields `[]`, so
 * no empty row appears. The fact is built before the test.
 */
export const when = (holds: unknown, fact: Fact) => (holds ? [fact] : [])

export const personFacts = (customer: CareCustomer): Fact[] => [
  { label: '姓名：', text: customer.careCustName },
  { label: '性别：', text: labelOf(SEXES, customer.sex) },
  { label: '年龄：', text: customer.age },
  call('电话：', customer.phone),
]

export const idFact = ({ documentNum }: CareCustomer) =>
  when(documentNum, { label: '身份证号码：', text: documentNum, wide: true })

/**
 * `call` supplies the masked text along with the full number in `phone`; the spread adds `wide`
 * without losing either.
 */
export const agentFacts = (customer: CareCustomer): Fact[] => [
  { label: '代理人姓名：', text: customer.familyMember, wide: true },
  { ...call('代理人电话：', customer.familyMemberPhone), wide: true },
  ...when(customer.familyDocumentNum, {
    label: '代理人身份证号码：',
    text: customer.familyDocumentNum,
    wide: true,
  }),
  { label: '地址：', text: customer.address, wide: true },
]
