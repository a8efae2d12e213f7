import { get, part, post, type Paged } from '@/api/endpoint'
import type { BizFile } from '@/records/bizFile'
import type { CareOrderCounts } from '@/records/care/nurseHome'
import type { ProjectCareOrderItem, ProjectOrderRow, ProjectServiceItem } from '@/records/care/projectOrder'
import type { VitalSigns } from '@/records/care/vitalSigns'
import type { Code, Id } from '@/records/codes'
import type { PhotoItem } from '@/records/photoItem'

/** An empty text filters nothing. */
interface OrderFilter {
  projectId: Id
  careOrderType: Code
  careOrderStatus: Code
  auditStatus: Code
  custAppointmentStatus: Code
  careCustName: string
  /** Orders that can be carried out, whichever state they are in. */
  awaitExecution: boolean
}

/** An executed visit; signature and recording are data URLs, or the addresses of the stored ones. */
interface ProjectRecord {
  careOrderId: Id
  careOrderStatus: 40
  signBase64: string
  voiceBase64: string
  /** 1 to 5 stars. */
  evaluateScore: number
  performerMark?: string
}

interface Appeal {
  careOrderId: Id
  representationsReason: string
  /** "0": the order returns to the audit. */
  auditStatus: '0'
}

/** A nurse appeals with the record as it stands, a trainer with photos. */
type ProjectAppeal = Appeal &
  ((Partial<VitalSigns> & { voice: string; evaluateFile?: string }) | { bizFiles: Partial<PhotoItem>[] })

/** Home-visit orders: list, booking, service items and appeals. */
export const homeVisitHlyWorkOrder = {
  addByApp: post<unknown, { careCustId: Id; careOrderType: Code; appointTime: string }>(
    '/projectcareorder/order/addByApp',
  ),
  applyForAppeal: post<unknown, ProjectAppeal>('/projectcareorder/order/applyForAppeal'),
  choiceServiceItem: post<
    unknown,
    { careOrderId: Id; careOrderStatus: '32' | '50'; projectCareOrderItems: ProjectCareOrderItem[] }
  >('/projectcareorder/order/choiceServiceItem'),
  delBizFile: post<unknown, { bizFileId: Id }>('/projectcareorder/projectFile/delBizFile'),
  findCanAppointCareOrderList: post<
    ProjectOrderRow[],
    Paged<{ careCustId: Id; careOrderType: Code; appointStartTime: string; appointEndTime: string }>
  >('/projectcareorder/order/findCanAppointCareOrderList'),
  getFile: get.path<BizFile[]>((bizId) => `/projectcareorder/projectFile/getFile/${part(bizId)}`),
  getFindCareOrderCount: post<
    Pick<CareOrderCounts, 'auditRefuseCount'>,
    { careOrderType: Code; projectId: Id }
  >('/projectcareorder/order/findCareOrderCount'),
  getFindCareOrderList: post<ProjectOrderRow[], Paged<OrderFilter>>(
    '/projectcareorder/order/findCareOrderList',
  ),
  listByIds: post<ProjectServiceItem[], { serviceItemIds: Id[] }>(
    '/projectcareorder/projectServiceItem/listByIds',
  ),
  orderDelete: post<unknown, { careOrderId: Id }>('/projectcareorder/order/delete'),
  rescheduleOrder: post<unknown, { careOrderId: Id; appointTime: string }>(
    '/projectcareorder/order/rescheduleOrder',
  ),
  submitOrder: post<unknown, ProjectRecord>('/projectcareorder/order/submitOrder'),
  updateAppointTime: post<unknown, { careOrderId: Id; appointTime: string }>(
    '/projectcareorder/order/updateAppointTime',
  ),
}
