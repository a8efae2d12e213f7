import { api } from '@/api'
import { useNewRows } from '@/flows/useNewRows'
import { sameCode, type Id } from '@/records/codes'
import type { StockOperation } from '@/records/leasing/stockLine'
import type { UnplacedLine } from './stockLines'

/** Tells from a warehouse's history whether a movement has been recorded, unit by unit and quantity by quantity. */
export function useHistoryWatch() {
  const { begin, end, holds } = useNewRows<StockOperation>(
    (warehouseId, page) => api.operationDetail.getOperationDetail({ warehouseId, ...page }),
    ({ warehouseOrderId }) => warehouseOrderId,
  )
  return {
    begin,
    end,
    holds: (warehouseId: Id, lines: UnplacedLine[], operateType: number) =>
      holds(warehouseId, (added) =>
        lines.every(({ nuiqueCode, operateNum }) =>
          added.some(
            (row) =>
              sameCode(row.operateType, operateType) &&
              (nuiqueCode
                ? row.nuiqueCode === nuiqueCode
                : !row.nuiqueCode && Number(row.operateNum) === Number(operateNum)),
          ),
        ),
      ),
  }
}
