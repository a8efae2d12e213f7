/*
 * Describes long-term care as a care line: its pages, its order type, and the requests that list,
 * move and delete orders. The booking, card, day and work-order tables of this folder all refer to
 * this one object. Order type and nursing check are passed on as functions, so they are worked out
 * at each call and not fixed when the module loads.
 */
import { api } from '@/api'
import type { CareLine } from '@/flows/care/careLine'
import { useOrderRoads } from '@/flows/care/useOrderRoads'
import { customerOf, TO_EXECUTE } from '@/records/care/careOrder'
import { $storage } from '@/platform/storage'
import { careOrderType, isNursing } from '@/utils/role'

/** Long-term care. What it differs in from other lines stands in this folder, a table for each screen that they share. */
export const longCare: CareLine = {
  name: 'careorder',
  pages: {
    home: '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/index',
    workOrders: '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/workOrder/workOrder',
    customer:
      '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/customerDetail/customerDetail',
    booking:
      '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/appointmentRegistration/appointmentRegistration',
    report:
      '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/special-report/special-report',
  },
  orderType: careOrderType,
  isNursing,
  // The home count is asked for only when no zone was passed, which costs one request more before
  // the grades. If that gives no zone either, an empty one is sent.
  async grades({ zoneId = '' }) {
    // a list can be opened before its home knows the zone
    const ask = () =>
      api.hlyHomePage.getHomePageCount({ type: careOrderType(), userId: $storage.get('uid')! })
    return api.hlyCommonCustomer.getListDisabilityGrade({
      zoneId: zoneId || ((await ask()).data?.zoneId ?? ''),
    })
  },
  // Some rows carry the customer's id as `custId` only, hence the fallback; the day list reads it
  // from there as well.
  moveOrder: (order, appointTime, operIdentification) =>
    api.careDropIn.updateTime({
      careOrderId: order.careOrderId!,
      appointTime,
      operIdentification,
      carePlanId: order.carePlanId,
      zoneId: order.zoneId,
      careCustId: order.careCustId || order.custId,
    }),
  deleteOrder: (careOrderId) => api.careDropIn.delOrder({ careOrderId }),
  // "booked" filters by order status and "offered" by appointment status; any other state leaves
  // both filters blank. The search goes by the customer's name, not the id, and fetches a single
  // page, so orders beyond the first 100 do not appear.
  ordersOf: (order, state) =>
    api.hlyWorkOrder.getFindCareOrderList({
      careOrderType: careOrderType() || 1,
      careOrderStatus: state === 'booked' ? TO_EXECUTE : '',
      auditStatus: '',
      custAppointmentStatus: state === 'offered' ? '0' : '',
      careCustName: customerOf(order).careCustName,
      pageNum: 1,
      pageSize: 100,
    }),
  useRoads: useOrderRoads,
}
