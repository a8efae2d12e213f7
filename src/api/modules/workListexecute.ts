import { post, type Paged } from '@/api/endpoint'
import type { Code } from '@/records/codes'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'

/** Executed work orders. */
export const workListexecute = {
  getList: post<ServiceWorkOrder[], Paged<{ workOrderType: Code; nameOrPhone: string }>>(
    '/assistive/adapt/listDoneWorkList',
  ),
}
