import { api } from '@/api'
import type { CareLine } from '@/flows/care/careLine'
import { customerOf } from '@/records/care/careOrder'
import { PROJECT } from '@/records/care/projectOrder'
import { sameCode } from '@/records/codes'
import { careOrderType } from '@/utils/role'
import { useVisitRoads } from './roads'
import { ownLine } from './role'
import { shownProject } from './shownProject'

const orders = api.homeVisitHlyWorkOrder
const orderType = () => careOrderType() || ownLine()

/** Care projects. What they differ in from other lines stands in this folder, a table for each screen that they share. */
export const homeVisit: CareLine = {
  name: 'projectcareorder',
  pages: {
    home: '/pages/homeVisit/homeVisitManege/homeVisit-hly/index',
    workOrders: '/pages/homeVisit/homeVisitManege/homeVisit-hly/workOrder/workOrder',
    customer: '/pages/homeVisit/homeVisitManege/homeVisit-hly/customerPage/customerDetail/customerDetail',
    booking: '/pages/homeVisit/homeVisitManege/homeVisit-hly/customerPage/appointmentRegistration/index',
    report: '/pages/homeVisit/homeVisitManege/homeVisit-hly/customerPage/special-report/index',
  },
  orderType,
  isNursing: () => sameCode(orderType(), 1),
  grades: ({ projectId = '' }) => api.homeVisitHlyCommonCustomer.getListDisabilityGrade({ projectId }),
  moveOrder: ({ careOrderId }, appointTime) =>
    orders.updateAppointTime({ careOrderId: careOrderId!, appointTime }),
  deleteOrder: (careOrderId) => orders.orderDelete({ careOrderId }),
  async ordersOf(order, state) {
    const projectId = shownProject.value
    if (!projectId) return { code: 404 } // the list would be empty, whatever has become of the order
    return orders.getFindCareOrderList({
      projectId,
      careOrderType: orderType(),
      careOrderStatus: state === 'offered' ? PROJECT.offered : '',
      auditStatus: '',
      custAppointmentStatus: '',
      awaitExecution: state === 'booked', // also what has begun: it is no longer booked, but not deleted either
      careCustName: customerOf(order).careCustName,
      pageNum: 1,
      pageSize: 100,
    })
  },
  useRoads: useVisitRoads,
}
