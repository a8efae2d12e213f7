/** Where every device is: delivery points, disinfection centres and sale requests. */
import type { SaleOrder } from '@/records/leasing/saleOrder'
import { openScreens, type Ask } from './phone'

const keeper = { as: 11 }
const point = { deliveryPointId: '601' }

/** The newest request, or return, in a state. */
const order =
  (list: string, ...requestStatusList: string[]) =>
  async (ask: Ask) => {
    const { rows } = await ask<{ rows: SaleOrder[] }>(`/assistive/saleOrder/${list}`, { requestStatusList })
    const { saleOrderNum, custId, requestStatus } = rows[0]!
    return { saleOrderNum, custId, requestStatus, type: 1 }
  }
const requests = 'getAppRequestList'

/** A request with one customer, who has no devices yet. */
async function draft(ask: Ask) {
  const saleOrderNum = 'XS1'
  await ask('/assistive/saleOrder/appendCustomer', {
    ...point,
    saleOrderNum,
    sysSaleInfos: [{ custId: '50016' }],
  })
  return { saleOrderNum, custId: '50016', warehouseId: point.deliveryPointId }
}

openScreens({
  '/pages/assistiveManage/outbound': keeper,
  '/pages/assistiveManage/outboundList': keeper,
  '/pages/assistiveManage/operationDetails': keeper,
  '/pages/assistiveManage/warehouseList': keeper,
  '/pages/assistiveManage/warehousing': { ...keeper, startsEmpty: true },
  '/pages/assistiveManage/returnWarehouse': { ...keeper, shows: ['消毒完成轮椅'] },
  '/pages/assistiveManage/disinfect': { ...keeper, query: { warehouseId: '701' }, startsEmpty: true },
  '/pages/assistiveManage/disinfectRecord': {
    ...keeper,
    async query(ask) {
      const { data } = await ask<{ data: { assistiveLeaseId: string }[] }>('/assistive/allo/queryLease', {
        operateStatus: 8,
      })
      return { assistiveLeaseId: data[0]!.assistiveLeaseId }
    },
  },
  '/pages/assistiveManage/sampleRequest': keeper,
  '/pages/assistiveManage/saleRequest/saleRequestList': keeper,
  '/pages/assistiveManage/saleRequest/saleRequest': { ...keeper, query: { type: 1 } },
  '/pages/assistiveManage/saleRequest/addCustom': {
    ...keeper,
    query: { saleOrderNum: 'XS1', warehouseId: '601' },
  },
  '/pages/assistiveManage/saleRequest/addAssistive': { ...keeper, query: draft },
  '/pages/assistiveManage/saleRequest/saleDetail': { ...keeper, query: order(requests, '5') },
  '/pages/assistiveManage/saleRequest/chargeBack': { ...keeper, query: order(requests, '10') },
  '/pages/assistiveManage/saleRequest/spsConfirmDelivery': {
    as: 5,
    query: order('getFallbackOrderList', '15'),
  },
  '/pages/components/receive/receive': { as: 5, query: order(requests, '5') },
})
