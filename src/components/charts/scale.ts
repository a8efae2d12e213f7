const PARTS = 4
const STEPS = [1, 2, 5, 10]

/** The marks of an axis that holds 0 and all values: a few round numbers. */
export function marksOf(values: (number | undefined)[]): number[] {
  const known = values.filter((value) => value !== undefined)
  const most = Math.max(0, ...known)
  const least = Math.min(0, ...known)
  const part = Math.max(1, (most - least) / PARTS)
  const unit = 10 ** Math.floor(Math.log10(part))
  const step = STEPS.find((factor) => factor * unit >= part)! * unit
  const below = Math.ceil(-least / step)
  const above = Math.max(Math.ceil(most / step), below ? 0 : 1)
  return Array.from({ length: below + above + 1 }, (_, index) => (index - below) * step)
}

/** A mark's text, short enough to stand beside the chart. */
export function markText(mark: number): string {
  const size = Math.abs(mark)
  if (size < 10_000) return String(mark)
  return size < 100_000_000 ? `${+(mark / 10_000).toFixed(2)}万` : `${+(mark / 100_000_000).toFixed(2)}亿`
}
