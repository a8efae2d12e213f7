import { api } from '@/api'
import { rowsOf } from '@/flows/listTells'
import { $storage } from '@/platform/storage'
import { sameCode, type Code, type Id } from '@/records/codes'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'

type Wanted = Partial<Pick<ServiceWorkOrder, 'workOrderType' | 'custId' | 'custName'>> & {
  workOrderId?: Id | null
}

/**
 * An order in a tab of the sales person's work list, for `holds`: null when it is not there, undefined when that cannot be
 * learnt. `tab` is the list's number for it; a visit that is not booked yet is known by its customer and kind.
 */
export async function findOnWorkList(
  tab: Code,
  { workOrderId, workOrderType, custId, custName = '' }: Wanted,
): Promise<ServiceWorkOrder | null | undefined> {
  const answer = await api.workList.getData({
    pageNum: 1,
    pageSize: 50,
    aptamerUserId: $storage.get('uid') ?? '',
    workOrderType: tab,
    nameOrPhone: custName,
    appointmentType: '',
    saleOrderStatus: null,
  })
  const rows = rowsOf(answer)
  const isWanted = (row: ServiceWorkOrder) =>
    workOrderId
      ? sameCode(row.workOrderId, workOrderId)
      : sameCode(row.custId, custId) && sameCode(row.workOrderType, workOrderType)
  const isWhole = answer.code === 200 && rows.length >= (answer.total ?? 0)
  return rows.find(isWanted) ?? (isWhole ? null : undefined)
}

/** Whether an order has gone from there, for a step that takes it off. */
export async function isOffWorkList(tab: Code, wanted: Wanted): Promise<boolean | undefined> {
  const order = await findOnWorkList(tab, wanted)
  return order === undefined ? undefined : !order
}
