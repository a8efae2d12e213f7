import { api } from '@/api'
import type { Paged } from '@/api/endpoint'
import { care, type CareLine } from '@/flows/care/careLine'
import { NURSING_PAGES } from '@/flows/care/useOrderRoads'
import type { BizFile } from '@/records/bizFile'
import { AUDIT_REFUSED, auditLabel, CANCELLED, TO_EXECUTE, type CareOrderRow } from '@/records/care/careOrder'
import type { CareOrderCounts } from '@/records/care/nurseHome'
import { labelOf, sameCode, type Code, type Labels } from '@/records/codes'
import type { PhotoItem } from '@/records/photoItem'
import type { ApiResult } from '@/utils/request'
import { uploadForm } from '@/utils/upload'

/** An empty text filters nothing. */
interface Filter {
  careOrderStatus: Code
  auditStatus: Code
  custAppointmentStatus: Code
}

export interface OrderTab {
  label: string
  filter?: Partial<Filter>
  /** Lists what customers have booked and the staff may confirm. */
  toConfirm?: true
  /** Carries the number of refused audits. */
  refused?: true
}

export type OrderAction = 'view' | 'operate' | 'execute' | 'confirm'

export interface OrderState {
  label: string
  colour: string
}

/** What the list of all orders needs to know of a line of care. */
export interface OrderList {
  line: CareLine
  tabs: readonly OrderTab[]
  fetch(
    query: Paged<Partial<Filter> & { careOrderType: Code; careCustName: string }>,
  ): Promise<ApiResult<CareOrderRow[]>>
  count(query: { careOrderType: Code }): Promise<ApiResult<Pick<CareOrderCounts, 'auditRefuseCount'>>>
  stateOf(order: CareOrderRow, tab: OrderTab): OrderState
  actionsOf(order: CareOrderRow, tab: OrderTab): OrderAction[]
  /** The month within which an order can be moved; see `OrderOperations`. */
  monthOf(order: CareOrderRow): string | null
  /** A nursing visit is appealed on its own page, where its record can be mended. */
  appealPage: string
  /** Stores a photo of an appeal. */
  storePhoto(photo: File, order: CareOrderRow): Promise<ApiResult<BizFile>>
  appeal(order: CareOrderRow, reason: string, photos: PhotoItem[]): Promise<ApiResult>
}

const AUDIT_COLOURS: Labels = { 0: '#7a3fb0', 1: 'var(--good)', 2: '#a30014', 3: '#7a3fb0' }
const PROGRESS: Labels = { 1: '已签到', 2: '已服务' }

const isAudited = ({ auditStatus }: CareOrderRow) => `${auditStatus ?? ''}` !== ''
export const isRefused = ({ auditStatus }: CareOrderRow) => sameCode(auditStatus, AUDIT_REFUSED)

export function orderTime(order: CareOrderRow): string {
  if (isAudited(order)) return `签退时间：${order.signOutTime ?? ''}`
  if (sameCode(order.careOrderStatus, CANCELLED)) return `取消时间：${order.cancelTime ?? ''}`
  return `预约时间：${order.appointTime ?? ''}`
}

/** Long-term care. */
export const careOrders: OrderList = {
  line: care,
  tabs: [
    { label: '全部' },
    { label: '待确认', filter: { custAppointmentStatus: '0' }, toConfirm: true },
    { label: '待执行', filter: { careOrderStatus: TO_EXECUTE } },
    { label: '待审核', filter: { auditStatus: '0' } },
    { label: '审核通过', filter: { auditStatus: '1' } },
    { label: '审核拒绝', filter: { auditStatus: AUDIT_REFUSED }, refused: true },
    { label: '已取消', filter: { careOrderStatus: CANCELLED } },
  ],

  fetch: (query) =>
    api.hlyWorkOrder.getFindCareOrderList({
      careOrderStatus: '',
      auditStatus: '',
      custAppointmentStatus: '',
      ...query,
    }),

  stateOf(order, tab) {
    if (isAudited(order))
      return { label: auditLabel(order, ''), colour: labelOf(AUDIT_COLOURS, order.auditStatus) }
    if (sameCode(order.careOrderStatus, CANCELLED)) return { label: '已取消', colour: 'var(--ink-soft)' }
    const progress = tab.toConfirm ? '待确认' : labelOf(PROGRESS, order.implStatus, '已预约')
    return { label: order.careOrderStatusTableName || progress, colour: 'var(--accent)' }
  },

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
  appeal: ({ careOrderId, representationsPicture }, representationsReason, photos) =>
    api.hlyWorkOrder.applyForAppeal({
      careOrderId: careOrderId!,
      representationsReason,
      representationsPicture,
      fileDtoList: { bizId: '', fileDtoList: photos.map(({ md5 = '', url }) => ({ md5, url })) },
      auditStatus: '0',
    }),
}
