import { post, type Paged } from '@/api/endpoint'
import type { CareOrderRow } from '@/records/care/careOrder'
import type { CareOrderCounts } from '@/records/care/nurseHome'
import type { VitalSigns } from '@/records/care/vitalSigns'
import type { Code, Id } from '@/records/codes'

/** An empty text filters nothing. */
interface OrderFilter {
  careOrderType: Code
  careOrderStatus: Code
  auditStatus: Code
  custAppointmentStatus: Code
  careCustName: string
}

interface Appeal {
  careOrderId: Id
  representationsReason: string
  /** "0": the order returns to the audit. */
  auditStatus: '0'
}

/** A nursing order is appealed with its record as it stands. */
export interface NursingAppeal extends Appeal, VitalSigns {
  voice: string
  evaluateFile?: string
}

/** A training order is appealed with photos. */
export interface TrainingAppeal extends Appeal {
  /** The order's file group for them. */
  representationsPicture?: Id
  fileDtoList: { bizId: ''; fileDtoList: { md5: string; url: string }[] }
}

/** The nurse's order list and appeals. */
export const hlyWorkOrder = {
  applyForAppeal: post<unknown, NursingAppeal | TrainingAppeal>('/careorder/order/applyForAppeal'),
  getFindCareOrderCount: post<CareOrderCounts, { careOrderType: Code }>(
    '/careorder/order/findCareOrderCount',
  ),
  getFindCareOrderList: post<CareOrderRow[], Paged<OrderFilter>>('/careorder/order/findCareOrderList'),
}
