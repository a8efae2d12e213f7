import { optionsOf, type Option } from '@/records/options'
import {
  CRM,
  crmTypeList,
  CUSTOMERS,
  customerTypeList,
  FOLLOW_UPS,
  ORDERS,
  serviceTypeList,
  SETTLEMENT,
  settlementTypeList,
} from '@/records/tasks/achievement'

interface Source {
  label: string
  placeholder: string
  /** Follow-ups have those of the back office. */
  options?: Option<string>[]
  /** It matters which customers are meant. */
  ofCustomers?: true
  quotaLabel: string
  quota: string
  unit?: string
}

const amount = { quotaLabel: '达标数量', quota: '请输入达标数量' }

/** What each achievement type counts, and how its form asks for it. */
export const SOURCES: Record<string, Source> = {
  [CUSTOMERS]: {
    label: '客户类型',
    placeholder: '请选择客户类型',
    options: optionsOf(customerTypeList),
    quotaLabel: '达标人数：',
    quota: '请输入达标人数',
  },
  [CRM]: {
    label: 'CRM任务类型',
    placeholder: '请选择CRM任务类型',
    options: optionsOf(crmTypeList),
    ofCustomers: true,
    ...amount,
  },
  [FOLLOW_UPS]: { label: '跟单来源', placeholder: '请选择跟单来源', ...amount, unit: '单' },
  [ORDERS]: {
    label: '服务单量来源',
    placeholder: '请选择服务单量来源',
    options: optionsOf(serviceTypeList),
    ...amount,
    unit: '单',
  },
  [SETTLEMENT]: {
    label: '结算来源',
    placeholder: '请选择结算来源',
    options: optionsOf(settlementTypeList),
    ...amount,
    unit: '元',
  },
}
