/*
 * Sets up the work-order list of long-term care: its tabs, the label and actions of each order,
 * and the appeal against a refusal. A tab's filter narrows the request, and the tab is passed on
 * to `stateOf` and `actionsOf`, since an order waiting for confirmation is known by its tab. In
 * both functions the audit result is looked at before the order's progress.
 */
import { api } from '@/api'
import { AUDIT_COLOURS, type OrderList } from '@/components/care/orders/orderLists'
import { NURSING_PAGES } from '@/flows/care/useOrderRoads'
import {
  AUDIT_REFUSED,
  auditLabel,
  CANCELLED,
  isAudited,
  isRefused,
  TO_EXECUTE,
} from '@/records/care/careOrder'
import { labelOf, sameCode, type Labels } from '@/records/codes'
import { uploadForm } from '@/utils/upload'
import { longCare } from './line'

const PROGRESS: Labels = { 1: '已签到', 2: '已服务' }

export const longCareOrders: OrderList = {
  line: longCare,
  tabs: [
    { label: '全部' },
    { label: '待确认', filter: { custAppointmentStatus: '0' }, toConfirm: true },
    { label: '待执行', filter: { careOrderStatus: TO_EXECUTE } },
    { label: '待审核', filter: { auditStatus: '0' } },
    { label: '审核通过', filter: { auditStatus: '1' } },
    { label: '审核拒绝', filter: { auditStatus: AUDIT_REFUSED }, refused: true },
    { label: '已取消', filter: { careOrderStatus: CANCELLED } },
  ],

  // The blanks come first so that the query can override them; spread the other way round, they
  // would wipe out the tab's filter.
  fetch: (query) =>
    api.hlyWorkOrder.getFindCareOrderList({
      careOrderStatus: '',
      auditStatus: '',
      custAppointmentStatus: '',
      ...query,
    }),

  // The first match wins: audit result, then cancellation, then progress. For the rest, the back
  // end's own status name goes before the derived one. Without it, `implStatus` 1 reads "已签到" and
  // an unlisted status "已预约", except on the confirm tab.
  stateOf(order, tab) {
    if (isAudited(order))
      return { label: auditLabel(order, ''), colour: labelOf(AUDIT_COLOURS, order.auditStatus) }
    if (sameCode(order.careOrderStatus, CANCELLED)) return { label: '已取消', colour: 'var(--ink-soft)' }
    const progress = tab.toConfirm ? '待确认' : labelOf(PROGRESS, order.implStatus, '已预约')
    return { label: order.careOrderStatusTableName || progress, colour: 'var(--accent)' }
  },

  // Refusal is tested before the general audit check, which would offer viewing at most. A refused
  // order can be operated on until it has a child order; after that it can only be viewed.
  actionsOf(order, tab) {
    if (isRefused(order)) return order.childrenOrderId ? ['view'] : ['view', 'operate']
    if (isAudited(order)) return auditLabel(order, '') ? ['view'] : []
    return [
      ...(sameCode(order.careOrderStatus, TO_EXECUTE) ? (['operate', 'execute'] as const) : []),
      ...(tab.toConfirm ? (['confirm'] as const) : []),
    ]
  },

  monthOf: ({ plannedMonth }) => plannedMonth ?? '',
  count: api.hlyWorkOrder.getFindCareOrderCount,

  appealPage: NURSING_PAGES.execution,
  storePhoto: (file) => uploadForm({ path: '/careorder/customer/uploadCustomerPhoto', file }),
  // Sends the photos as pairs of `md5` and `url`, with an empty `md5` where a photo has none. The
  // audit status "0" is the one that the "待审核" tab filters by.
  appeal: ({ careOrderId, representationsPicture }, representationsReason, photos) =>
    api.hlyWorkOrder.applyForAppeal({
      careOrderId: careOrderId!,
      representationsReason,
      representationsPicture,
      fileDtoList: { bizId: '', fileDtoList: photos.map(({ md5 = '', url }) => ({ md5, url })) },
      auditStatus: '0',
    }),
}
