/** An identifier of the back end: compared and passed back as received. */
export type Id = string | number

/** A code of the back end. The number 1 and the text "1" are the same code. */
export type Code = string | number

/** Codes with the labels that the screens show. */
export type Labels = Readonly<Record<string, string>>

export const sameCode = (a: unknown, b: unknown) => a != null && b != null && String(a) === String(b)

export function labelOf(table: Labels, code: unknown, otherwise = ''): string {
  const key = String(code)
  return Object.hasOwn(table, key) ? table[key]! : otherwise
}

export const SEXES: Labels = { 0: '男', 1: '女' }
