import { LONGEST_ADDRESS, type PersonForm } from '@/records/evaluation/customer'

export interface PersonField {
  name: Exclude<keyof PersonForm, 'zoneId' | 'street' | 'community'>
  label: string
  required?: boolean
  max?: number
  digits?: boolean
  /** Takes sentences. */
  long?: boolean
}

/** What is asked of a person beside the region, in this order. */
export const PERSON_FIELDS: PersonField[] = [
  { name: 'name', label: '姓名', required: true },
  { name: 'phone', label: '电话', required: true, max: 11, digits: true },
  { name: 'sex', label: '性别', required: true },
  { name: 'nation', label: '民族' },
  { name: 'documentNum', label: '身份证号', required: true, max: 18 },
  { name: 'providerName', label: '信息提供者姓名' },
  { name: 'insuredType', label: '参保类型' },
  { name: 'relation', label: '信息提供者与老人关系' },
  { name: 'familyMember', label: '联系人' },
  { name: 'familyMemberPhone', label: '联系人电话', max: 11 },
  { name: 'address', label: '地址', required: true, max: LONGEST_ADDRESS, long: true },
  { name: 'remark', label: '备注', max: 50, long: true },
]
