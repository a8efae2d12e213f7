import { api } from '@/api'
import { $storage } from '@/platform/storage'
import { sameCode, type Code, type Id } from '@/records/codes'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'

type Wanted = Partial<Pick<ServiceWorkOrder, 'workOrderType' | 'custId' | 'custName'>> & {
  workOrderId?: Id | null
}

/**
 * Whether an order has gone from the sales person's work list. For the `holds` of a step that takes it off. `tab` is the
 * list's number for it; a visit that is not booked yet is known by its customer and kind.
 */
export async function isOffWorkList(
  tab: Code,
  { workOrderId, workOrderType, custId, custName = '' }: Wanted,
): Promise<boolean | undefined> {
  const {
    code,
    rows = [],
    total = 0,
  } = await api.workList.getData({
    pageNum: 1,
    pageSize: 50,
    aptamerUserId: $storage.get('uid') ?? '',
    workOrderType: tab,
    nameOrPhone: custName,
    appointmentType: '',
    saleOrderStatus: null,
  })
  const isWanted = (row: ServiceWorkOrder) =>
    workOrderId
      ? sameCode(row.workOrderId, workOrderId)
      : sameCode(row.custId, custId) && sameCode(row.workOrderType, workOrderType)
  if (rows.some(isWanted)) return false
  return code === 200 && rows.length >= total ? true : undefined
}
