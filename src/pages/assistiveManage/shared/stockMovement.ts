import { api } from '@/api'
import { listTells } from '@/flows/listTells'
import type { Subject } from '@/flows/steps/subject'
import type { Code, Id } from '@/records/codes'
import type { LeaseDevice } from '@/records/leasing/leaseDevice'
import { chosenNames, type ListedCard } from '@/records/leasing/productCard'
import type { StockOperation } from '@/records/leasing/stockLine'

/** What a movement moves, as the warehouse's history tells it: its lines in whatever order. */
const movement = (operateType: Code, lines: (string | number)[][]) => ({
  operateType: String(operateType),
  lines: lines.map((line) => line.join(' ')).sort(),
})

export const sentMovement = (operateType: Code, bought: ListedCard[], leased: LeaseDevice[]) =>
  movement(operateType, [
    ...bought.map((card) => [...chosenNames(card), Number(card.number)]),
    ...leased.map(({ nuiqueCode }) => [nuiqueCode]),
  ])

const lineOf = ({ astName, brand, model, spec, operateNum, nuiqueCode }: StockOperation) =>
  nuiqueCode ? [nuiqueCode] : [astName, brand, model, spec, operateNum]

/** The lines of one movement stand in the history with the same time. */
function movementsIn(rows: StockOperation[]) {
  const groups: Record<string, StockOperation[]> = {}
  for (const row of rows) (groups[`${row.createTime} ${row.operateType}`] ??= []).push(row)
  return Object.values(groups).map((lines) => {
    const { createTime, operateType } = lines[0]!
    return { createTime, moved: movement(operateType, lines.map(lineOf)) }
  })
}

/** Devices that leave a warehouse or come back to it: its history tells whether they have. */
export const stockMovement = (warehouseId: Id): Subject & { about: string } => ({
  about: `stock/${warehouseId}`,
  holds: (isSent) =>
    listTells(api.operationDetail.getOperationDetail({ warehouseId, pageNum: 1, pageSize: 50 }), (rows) =>
      movementsIn(rows).some(({ createTime, moved }) => isSent(moved, createTime)),
    ),
})
