const PARTS = 4
const STEPS = [1, 2, 5, 10]

/** The marks of an axis from 0 to above the greatest value: round numbers, at most five of them. */
export function marksOf(values: number[]): number[] {
  const most = Math.max(1, ...values)
  const least = Math.max(1, most / PARTS)
  const unit = 10 ** Math.floor(Math.log10(least))
  const step = STEPS.find((factor) => factor * unit >= least)! * unit
  return Array.from({ length: Math.ceil(most / step) + 1 }, (_, index) => index * step)
}

/** A mark's text, short enough to stand beside the chart. */
export function markText(mark: number): string {
  if (mark < 10_000) return String(mark)
  return mark < 100_000_000 ? `${+(mark / 10_000).toFixed(2)}万` : `${+(mark / 100_000_000).toFixed(2)}亿`
}
