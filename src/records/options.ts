import { sameCode, type Code, type Labels } from './codes'

/** A choice of a field or picker. */
export interface Option<Value extends Code = Code> {
  text: string
  value: Value
  /** What lies within it, where choices lie within each other. */
  children?: Option<Value>[]
}

/** A choice with those around it, the widest first. */
export function pathTo<Value extends Code>(
  options: readonly Option<Value>[],
  value: unknown,
): Option<Value>[] {
  for (const option of options) {
    if (sameCode(option.value, value)) return [option]
    const below = pathTo(option.children ?? [], value)
    if (below.length) return [option, ...below]
  }
  return []
}

/** Stands before the others where a choice can be taken back. */
export const ALL = { text: '全部', value: '' }

type Row<Text extends string, Value extends string, Chosen extends Code> = {
  readonly [key in Text]?: string
} & { readonly [key in Value]: Chosen }

/**
 * The choices of a field: codes with their labels, or the rows of a list by the fields of which one shows and the other is
 * chosen.
 *
 *   optionsOf(FOLLOW_TYPES)
 *   optionsOf(answer.data, 'storeName', 'storeId')
 */
export function optionsOf(labels: Labels): Option<string>[]
export function optionsOf<Text extends string, Value extends string, Chosen extends Code>(
  rows: readonly Row<Text, Value, Chosen>[] | undefined,
  text: Text,
  value: Value,
): Option<Chosen>[]
export function optionsOf(source: Labels | readonly Row<string, string, Code>[] = [], text = '', value = '') {
  return Array.isArray(source)
    ? source.map((row) => ({ text: row[text] ?? '', value: row[value] }))
    : Object.entries(source).map(([code, label]) => ({ text: label, value: code }))
}
