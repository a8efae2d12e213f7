/** What remains of a typed number: digits, and for an amount its first point. */
export function figureText(typed: string, isAmount: boolean): string {
  const text = typed.replace(isAmount ? /[^\d.]/g : /\D/g, '')
  const point = text.indexOf('.')
  return point < 0 ? text : text.slice(0, point + 1) + text.slice(point + 1).replaceAll('.', '')
}
