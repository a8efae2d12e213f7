import { warehouse } from './places.ts'
import { unitLine, type Line, type Refusal, type Tables, type Unit } from './tables.ts'

const POINT = '请选择配送点'
const CENTRE = '请选择消洗中心'

/** Why these lines cannot be moved at a delivery point, whatever it has. */
function faultOf(warehouseId: string, lines: Line[]): Refusal {
  if (!lines.length) return '请添加辅具'
  if (warehouse(warehouseId)?.kind !== 'point') return POINT
  if (!lines.every(({ num }) => num > 0)) return '辅具数量必须大于0'
}

/** What warehouse keepers move: devices of a delivery point, and units through a disinfection centre. */
export const stock = (book: Tables) => {
  const unitsOf = (lines: Line[]) => lines.flatMap(({ nuiqueCode }) => book.unit(nuiqueCode) ?? [])

  const isCarried = ({ nuiqueCode }: Unit) =>
    book.deliveries.some(
      ({ status, lines }) => status < 3 && lines.some((line) => line.nuiqueCode === nuiqueCode),
    )

  /** A centre takes in what comes from a customer, unless the driver brings it. */
  function intakeRefusal(centreId: string, unit: Unit): Refusal {
    if (unit.operateStatus === '14' && unit.warehouseId === centreId) return '该辅具已在消洗中心'
    if (unit.operateStatus !== '5') return '该辅具不是回收中状态，不能入库'
    if (isCarried(unit)) return '该辅具由送货员配送，送达后自动入库'
  }

  /** Whether a unit waits for disinfection at this centre. */
  function disinfectRefusal(centreId: string, unit: Unit | undefined): Refusal {
    if (!unit) return '没有找到该辅具'
    if (unit.operateStatus === '8') return '该辅具已消毒完成'
    if (unit.operateStatus !== '14' || unit.warehouseId !== centreId) return '该辅具不在该消洗中心待消毒'
  }

  return {
    disinfectRefusal,

    /** Staff takes devices from a delivery point. */
    takeOut(warehouseId: string, lines: Line[]): Refusal {
      const fault = faultOf(warehouseId, lines)
      if (fault) return fault
      const away = unitsOf(lines).find(
        (unit) => unit.warehouseId !== warehouseId || unit.operateStatus !== '1',
      )
      if (away) return `辅具${away.nuiqueCode}不在该配送点`
      const lacking = book.lacks(warehouseId, lines)
      if (lacking) return lacking
      book.move(-1, warehouseId, lines, '3')
      book.place(lines, '7')
      book.takenOut.unshift(...lines)
    },

    /** Staff brings back to a delivery point what it had taken. */
    putBack(warehouseId: string, lines: Line[]): Refusal {
      const fault = faultOf(warehouseId, lines)
      if (fault) return fault
      // what was taken in several movements can come back in one
      const rest = book.takenOut.map((line) => ({ ...line }))
      for (const { astProductId, nuiqueCode, num } of lines) {
        let open = num
        for (const one of rest) {
          if (one.astProductId !== astProductId || one.nuiqueCode !== nuiqueCode) continue
          const back = Math.min(open, one.num)
          one.num -= back
          open -= back
        }
        if (open > 0) return '回退数量超过已领用数量'
      }
      book.takenOut.splice(0, Infinity, ...rest.filter(({ num }) => num > 0))
      book.move(1, warehouseId, lines, '5')
      book.place(lines, '1', { warehouseId })
    },

    takeIn(centreId: string, units: Unit[]): Refusal {
      if (!units.length) return '请扫码添加辅具'
      if (warehouse(centreId)?.kind !== 'centre') return CENTRE
      const refusal = units.map((unit) => intakeRefusal(centreId, unit)).find(Boolean)
      if (refusal) return refusal
      const lines = units.map(unitLine)
      book.move(1, centreId, lines, '1')
      book.place(lines, '14', { warehouseId: centreId, custId: undefined })
    },

    disinfect(unit: Unit): Refusal {
      const refusal = disinfectRefusal(unit.warehouseId, unit)
      if (refusal) return refusal
      book.place([unitLine(unit)], '8')
    },
  }
}
