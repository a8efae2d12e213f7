import { api } from '@/api'
import { useNewRows } from '@/flows/useNewRows'
import { sameCode, type Id } from '@/records/codes'
import type { LeaseDevice } from '@/records/leasing/leaseDevice'
import type { ProductCard } from '@/records/leasing/productCard'
import type { StockOperation } from '@/records/leasing/stockLine'

/** Tells from a warehouse's history whether a movement has been recorded, unit by unit and quantity by quantity. */
export function useHistoryWatch() {
  const { begin, end, holds } = useNewRows<StockOperation>(
    (warehouseId, page) => api.operationDetail.getOperationDetail({ warehouseId, ...page }),
    ({ warehouseOrderId }) => warehouseOrderId,
  )
  return {
    begin,
    end,
    holds: (warehouseId: Id, operateType: number, bought: ProductCard[], leased: LeaseDevice[]) =>
      holds(warehouseId, (added) => {
        const moved = added.filter((row) => sameCode(row.operateType, operateType))
        const isRecorded = ({ astName, number }: ProductCard) =>
          moved.some(
            (row) => !row.nuiqueCode && row.astName === astName && Number(row.operateNum) === Number(number),
          )
        return (
          moved.length > 0 &&
          bought.every(isRecorded) &&
          leased.every(({ nuiqueCode }) => moved.some((row) => row.nuiqueCode === nuiqueCode))
        )
      }),
  }
}
