import type { Id } from '@/records/codes'
import type { CrmCustomer } from '@/records/crm/crmCustomer'
import { intentionsOf } from '@/records/crm/enums'
import type { CrmVariant } from '../variant'

/** What is typed of a customer. Region, store and staff are chosen together. */
export interface CustomerDraft {
  type: Id
  custName: string
  documentNum: string
  phone: string
  finalDisabilityGrade: string
  address: string
  remark: string
  /** Codes of `intentionBusinessEnum`. */
  intention: string[]
}

export const newDraft = (type: Id = ''): CustomerDraft => ({
  type,
  custName: '',
  documentNum: '',
  phone: '',
  finalDisabilityGrade: '',
  address: '',
  remark: '',
  intention: [],
})

/** What a record says, to be corrected. */
export const draftOf = (customer: CrmCustomer): CustomerDraft => ({
  type: customer.type,
  custName: customer.custName,
  documentNum: customer.documentNum ?? '',
  phone: customer.phone ?? '',
  finalDisabilityGrade: customer.finalDisabilityGrade ?? '',
  address: customer.address ?? '',
  remark: customer.remark ?? '',
  intention: intentionsOf(customer.intentionBusiness),
})

/** What the service takes of it; the general variant knows neither grades nor intentions. */
export function enteredFields(
  { isFirst }: CrmVariant,
  { intention, finalDisabilityGrade, ...common }: CustomerDraft,
) {
  if (!isFirst) return common
  return { ...common, finalDisabilityGrade, intention, intentionBusiness: intention.join(',') }
}

export type CustomerField = keyof CustomerDraft | 'zoneId' | 'storeId'
export interface Row {
  field: CustomerField
  label: string
  required?: boolean
  placeholder?: string
}

/** The fields in their order. The store of a new customer stands before the staff that it offers. */
const ORDERS = {
  add: 'type custName documentNum phone finalDisabilityGrade zoneId address intention remark storeId',
  edit: 'type custName documentNum phone zoneId storeId finalDisabilityGrade address intention remark',
}
export type FormKind = keyof typeof ORDERS

/** What the form of a variant asks about a customer of this type. */
export function rowsFor({ isPotential, isFirst }: CrmVariant, kind: FormKind, type: Id): Row[] {
  const isPerson = isPotential(type)
  const rows: Partial<Record<CustomerField, Omit<Row, 'field'>>> = {
    type: { label: '客户类型', required: kind === 'add' },
    custName: { label: '客户姓名', required: true, placeholder: '请输入客户姓名' },
    phone: { label: '联系电话', required: true, placeholder: '请输入联系电话' },
    zoneId: { label: '所在地区', required: true, placeholder: '请选择所属区域' },
    address: isPerson
      ? { label: '居住地址', placeholder: '请输入居住地址' }
      : { label: '地址', placeholder: '请输入地址' },
    remark: { label: '备注', placeholder: '请输入备注' },
    ...((isPerson || !isFirst) && { documentNum: { label: '身份证', placeholder: '请输入身份证' } }),
    ...(isPerson && {
      finalDisabilityGrade: { label: '失能等级' },
      intention: { label: '意向业务' },
      storeId: { label: '门店', required: true, placeholder: '请选择门店' },
    }),
  }
  const fields = ORDERS[kind].split(' ') as CustomerField[]
  return fields.flatMap((field) => (rows[field] ? [{ field, ...rows[field] }] : []))
}

const PHONE = /^(1[3-9]\d{9}|(\d{3,4}-)?\d{7,8})$/

/** What is wrong with a field, as the user reads it. */
export const faultOf = ({ field, required }: Row, value: unknown): string | undefined => {
  if (required && !value) return MISSING[field]
  return field === 'phone' && !PHONE.test(String(value)) ? '请输入正确的手机号或者座机' : undefined
}
const MISSING: Partial<Record<CustomerField, string>> = {
  type: '客户类型不能为空',
  custName: '姓名不能为空',
  phone: '联系电话不能为空',
  zoneId: '所在地区不能为空',
  storeId: '门店不能为空',
}
