/** An identifier of the back end: compared and passed back as received. */
export type Id = string | number

/** A code of the back end: the number 1 and the text "1" are the same code. */
export type Code = string | number

export const sameCode = (a: unknown, b: unknown) => a != null && b != null && String(a) === String(b)

/** The label of a code, or the empty text for a code that the table does not know. */
export function labelOf(table: Readonly<Record<string, string>>, code: unknown): string {
  const key = String(code)
  return Object.hasOwn(table, key) ? table[key]! : ''
}
