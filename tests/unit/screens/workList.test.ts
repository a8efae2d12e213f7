/** The sales person's work list and what has come of it. */
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'
import { openScreens, type Ask } from './phone'

const sales = { as: 5 }

/** A recycling whose devices the adapter still has. */
async function toHandIn(ask: Ask) {
  const { rows } = await ask<{ rows: ServiceWorkOrder[] }>('/assistive/adapt/getUndoInfoByType', {
    workOrderType: 3,
  })
  return { workOrderId: rows.find(({ implStatus }) => implStatus === '3')!.workOrderId }
}

openScreens({
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/workList/execute': {
    ...sales,
    query: { tagType: 2 },
  },
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/workList/index': {
    ...sales,
    query: { tagType: 0 },
  },
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/workList/recycleOrderConfirmDelivery': {
    ...sales,
    query: toHandIn,
  },
})
