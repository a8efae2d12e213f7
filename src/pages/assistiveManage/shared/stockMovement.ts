import { api } from '@/api'
import { pageHas } from '@/flows/listTells'
import type { Subject } from '@/flows/steps/subject'
import { sameCode, type Code, type Id } from '@/records/codes'
import type { LeaseDevice } from '@/records/leasing/leaseDevice'
import { chosenNames, type ListedCard } from '@/records/leasing/productCard'
import type { StockOperation } from '@/records/leasing/stockLine'
import { parseDate } from '@/utils/date'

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

/** The lines of one movement can be written one after another; two movements can also lie so close. */
const SPANS = [0, 2000]
const timeOf = ({ createTime }: StockOperation) => parseDate(createTime)?.getTime() ?? NaN

function movementsIn(rows: StockOperation[], span: number) {
  const isOneMovement = (one: StockOperation, other: StockOperation) =>
    sameCode(one.operateType, other.operateType) && Math.abs(timeOf(one) - timeOf(other)) <= span
  const groups: StockOperation[][] = []
  for (const row of rows) {
    const group = groups.find(([first]) => isOneMovement(first!, row))
    if (group) group.push(row)
    else groups.push([row])
  }
  return groups.map((lines) => {
    const { createTime, operateType } = lines[0]!
    return { createTime, moved: movement(operateType, lines.map(lineOf)) }
  })
}

/** Devices that leave a warehouse or come back to it: its history tells whether they have. */
export const stockMovement = (warehouseId: Id): Subject & { about: string } => ({
  about: `stock/${warehouseId}`,
  holds: (isSent) =>
    pageHas(
      api.operationDetail.getOperationDetail({ warehouseId, pageNum: 1, pageSize: 50 }),
      (rows) =>
        SPANS.flatMap((span) => movementsIn(rows, span)).some(({ createTime, moved }) =>
          isSent(moved, createTime),
        ),
      ({ createTime }) => createTime,
    ),
})
