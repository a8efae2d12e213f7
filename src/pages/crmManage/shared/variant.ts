import { api } from '@/api'
import type { crmCustomers, crmOrders } from '@/api/crmVariants'
import { sameCode, type Code, type Id } from '@/records/codes'
import { POTENTIAL, type CrmCustomer } from '@/records/crm/crmCustomer'
import { FINISHED, type CrmOrder } from '@/records/crm/crmOrder'
import type { Route } from '@/routes'
import type { ApiResult } from '@/utils/request'

/** What the two variants of the CRM differ in. They share their screens. */
export interface CrmVariant {
  customers: ReturnType<typeof crmCustomers>
  orders: ReturnType<typeof crmOrders>
  /** The follow-ups of a customer that show on the customer's page. */
  historyOf: (custId: Id) => Promise<ApiResult<CrmOrder[]>>
  /** How far the follow-up of a customer is. */
  statusOf: (customer: CrmCustomer) => Code | undefined
  /** Who can follow a customer up. */
  roleKeyList: string[]
  /** Such a customer has a store, a grade and intentions. */
  isPotential: (type: unknown) => boolean
  /** Customers have intentions and surveys, their entering and winning earns points. */
  isFirst: boolean
  routes: Record<'customers' | 'add' | 'edit' | 'detail' | 'followUp', Route>
}

const MANAGERS = ['ast_dz', 'ast_qyjl']

export const crm: CrmVariant = {
  customers: api.crmCustomer,
  orders: api.crmOrder,
  historyOf: (custId) => api.crmOrder.getOrderListByQuery({ custId, status: [FINISHED] }),
  statusOf: ({ followerStatus }) => followerStatus,
  roleKeyList: ['sale_ylgw', ...MANAGERS],
  isPotential: (type) => sameCode(type, POTENTIAL),
  isFirst: true,
  routes: {
    customers: '/pages/crmManage/crmMyClient/index',
    add: '/pages/crmManage/crmAddCustomer/index',
    edit: '/pages/crmManage/crmEditCustomer/index',
    detail: '/pages/crmManage/crmDetailCustomer/index',
    followUp: '/pages/crmManage/crmFollowUp/index',
  },
}

export const general: CrmVariant = {
  customers: api.crmCustomerGeneral,
  orders: api.crmOrderGeneral,
  historyOf: (custId) => api.crmOrderGeneral.getOrderListByQuery({ custId }),
  statusOf: ({ status }) => status,
  roleKeyList: ['crm_role_sale', ...MANAGERS],
  isPotential: () => false,
  isFirst: false,
  routes: {
    customers: '/pages/crmManageGeneral/crmMyClientGeneral/index',
    add: '/pages/crmManageGeneral/crmAddCustomerGeneral/index',
    edit: '/pages/crmManageGeneral/crmEditCustomerGeneral/index',
    detail: '/pages/crmManageGeneral/crmDetailCustomerGeneral/index',
    followUp: '/pages/crmManageGeneral/crmFollowUpGeneral/index',
  },
}
