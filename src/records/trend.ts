/** One point of a figure's history. */
export interface TrendPoint {
  /** What stands below it: a month, a day. */
  statisticalUnit?: string
  statisticalValue: number | null
}

/** A part of a ring that shows how much of something is done. */
export interface RingPart {
  name: string
  value: number
}

interface Series {
  name: string
  /** What is not known is a gap. */
  values: (number | undefined)[]
  /** A line on an axis of its own, from 0 to 100 percent, over columns. */
  percent?: boolean
}

/** A number to draw; there is none where the answer has none. */
export const drawn = (value: unknown) => (value == null || value === '' ? undefined : Number(value) || 0)

export interface ChartData {
  categories: string[]
  series: Series[]
}

/** The history of one figure, in the order of the answer. */
export const trendOf = (name: string, points: TrendPoint[] | null | undefined): ChartData => ({
  categories: (points ?? []).map((point) => point.statisticalUnit ?? ''),
  series: [{ name, values: (points ?? []).map((point) => drawn(point.statisticalValue)) }],
})
