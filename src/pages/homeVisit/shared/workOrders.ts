import { api } from '@/api'
import { AUDIT_COLOURS, type OrderList } from '@/components/care/orders/orderLists'
import { AUDIT_REFUSED, auditLabel, isAudited, isRefused } from '@/records/care/careOrder'
import { isOpen, PROJECT, projectStatusLabel } from '@/records/care/projectOrder'
import { labelOf, sameCode, type Labels } from '@/records/codes'
import { uploadForm } from '@/utils/upload'
import { homeVisit } from './line'
import { VISIT_PAGES } from './visitPages'

const orders = api.homeVisitHlyWorkOrder

const COLOURS: Labels = {
  [PROJECT.booked]: 'var(--warm)',
  [PROJECT.signedIn]: 'var(--warm)',
  [PROJECT.cancelled]: 'var(--ink-soft)',
}

export const homeVisitOrders: OrderList = {
  line: homeVisit,
  closed: true,
  tabs: [
    { label: '全部' },
    { label: '待确认', filter: { careOrderStatus: PROJECT.offered }, toConfirm: true },
    { label: '待执行', filter: { awaitExecution: true } },
    { label: '待审核', filter: { auditStatus: '0' } },
    { label: '审核通过', filter: { auditStatus: '1' } },
    { label: '审核拒绝', filter: { auditStatus: AUDIT_REFUSED }, refused: true },
    { label: '已取消', filter: { careOrderStatus: '00' } },
  ],

  fetch: (query, { projectId = '' }) =>
    orders.getFindCareOrderList({
      projectId,
      careOrderStatus: '',
      auditStatus: '',
      custAppointmentStatus: '',
      awaitExecution: false,
      ...query,
    }),
  count: (query, { projectId = '' }) => orders.getFindCareOrderCount({ ...query, projectId }),

  stateOf(order, tab) {
    if (isAudited(order))
      return { label: auditLabel(order, ''), colour: labelOf(AUDIT_COLOURS, order.auditStatus) }
    return {
      label: tab.toConfirm ? '待确认' : projectStatusLabel(order),
      colour: labelOf(COLOURS, order.careOrderStatus, 'var(--accent)'),
    }
  },
  actionsOf(order) {
    if (isRefused(order)) return order.childrenOrderId ? ['view'] : ['view', 'operate']
    if (isAudited(order)) return auditLabel(order, '') ? ['view'] : []
    if (isOpen(order)) return ['operate', 'execute']
    return sameCode(order.careOrderStatus, PROJECT.offered) ? ['confirm'] : []
  },
  monthOf: () => null,

  appealPage: VISIT_PAGES.nursing,
  // the appeal names its photos: they can do without a file group, which the order may not have yet
  storePhoto: (file, { representationsPicture: bizId }) =>
    uploadForm({ path: '/projectcareorder/projectFile/upload', file, fields: bizId ? { bizId } : {} }),
  appeal: ({ careOrderId }, representationsReason, photos) =>
    orders.applyForAppeal({
      careOrderId: careOrderId!,
      representationsReason,
      auditStatus: '0',
      bizFiles: photos.map(({ status, message, url, bizFileId, name: filename, md5 }) => ({
        status,
        message,
        url,
        bizFileId,
        filename,
        md5,
      })),
    }),
}
