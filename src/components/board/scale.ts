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

/** A mark's text; what is long is counted in ten thousands. */
export const markText = (mark: number) => (mark < 10_000 ? String(mark) : `${+(mark / 10_000).toFixed(2)}万`)
