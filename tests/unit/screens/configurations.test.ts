/** New configurations, and the sale requests that they raise. */
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'
import { openScreens, type Ask } from './phone'

const sales = { as: 5 }

openScreens({
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/workList/appConfig': {
    ...sales,
    // an online order, which the work list offers for confirmation
    query: {
      workOrderId: null,
      custId: '50026',
      receivingOrderId: '7002',
      zoneId: '310106',
      workOrderType: 2,
      type: 1,
    },
  },
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/workList/saleRequest': {
    ...sales,
    async query(ask: Ask) {
      const { data } = await ask<{ data: ServiceWorkOrder[] }>('/assistive/allo/getAppointCusInfo')
      const { workOrderId, custId } = data.find(({ custName }) => custName === '严福根')!
      return { workOrderId, custId }
    },
  },
})
