import { api } from '@/api'
import { sameCode, type Id } from '@/records/codes'
import type { StockLine, StockOperation } from '@/records/leasing/stockLine'

const NEWEST = 50

const newest = async (warehouseId: Id): Promise<StockOperation[] | undefined> => {
  const answer = await api.operationDetail.getOperationDetail({ warehouseId, pageNum: 1, pageSize: NEWEST })
  return answer.code === 200 ? (answer.rows ?? []) : undefined
}

/**
 * Tells from a warehouse's history whether a movement has been recorded: what is new in it since `begin` has to hold the
 * lines, unit by unit and quantity by quantity. As long as nobody can tell, another try goes on from the same beginning;
 * `end` when it is settled.
 */
export function useHistoryWatch() {
  const beginnings = new Map<Id, Set<string>>()

  return {
    async begin(warehouseId: Id) {
      if (beginnings.has(warehouseId)) return
      const rows = await newest(warehouseId).catch(() => undefined)
      if (rows)
        beginnings.set(warehouseId, new Set(rows.map(({ warehouseOrderId }) => String(warehouseOrderId))))
    },
    end: () => beginnings.clear(),

    async holds(warehouseId: Id, lines: StockLine[]): Promise<boolean | undefined> {
      const before = beginnings.get(warehouseId)
      const rows = before && (await newest(warehouseId))
      if (!rows) return undefined
      const added = rows.filter(({ warehouseOrderId }) => !before!.has(String(warehouseOrderId)))
      return lines.every(({ nuiqueCode, operateNum }) =>
        added.some((row) =>
          nuiqueCode
            ? row.nuiqueCode === nuiqueCode
            : !row.nuiqueCode && sameCode(row.operateNum, Number(operateNum)),
        ),
      )
    },
  }
}
