import { categoryOf, product } from './products.ts'
import type { Line } from './tables.ts'

/** Leases are priced by the day and paid by the month. */
const DAYS = 30

/** What so many devices of a category cost. */
export function priceOf(astId: string, num: number): number {
  const { price, trade } = categoryOf(astId)!
  return price * num * (trade === 'lease' ? DAYS : 1)
}

const yuanOf = ({ astProductId, num }: Line) => priceOf(product(astProductId)!.astId, num)
export const totalOf = (lines: Line[]) => lines.reduce((sum, line) => sum + yuanOf(line), 0)

/** A point for each 20 yuan. */
export const pointsOf = (sales: { yuan: number }[]) =>
  sales.reduce((all, { yuan }) => all + Math.round(yuan / 20), 0)

export const pointsOfLines = (lines: Line[]) => pointsOf(lines.map((line) => ({ yuan: yuanOf(line) })))
