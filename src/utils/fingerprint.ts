/** What was sent, field by field: enough to know it again, too little to read it. */
export type Prints = Record<string, string>

/** A photo or a recording has no text of its own: its size and its time stand for it. */
const nameFile = (_: string, value: unknown) =>
  value instanceof Blob ? [value.size, (value as Partial<File>).lastModified] : (value ?? undefined)

function textOf(value: unknown): string {
  if (typeof value === 'string') {
    const text = value.replace(/\r\n/g, '\n').trim() // forms with files send their line breaks so
    if (/^\d{1,12}(\.\d+)?$/.test(text)) return String(Number(text)) // 12.50 comes back as 12.5
    return text.replace(/^(\d{4}-\d\d-\d\d \d\d:\d\d):\d\d$/, '$1') // a list need not tell the seconds of a time
  }
  return Array.isArray(value) && !value.length ? '' : (JSON.stringify(value, nameFile) ?? '')
}

/** Twenty bits: a phone number leaves some thousand others with the same print. */
export function printOf(value: unknown): string {
  const text = textOf(value ?? '')
  let hash = 0x811c9dc5
  for (let at = 0; at < text.length; at++) hash = Math.imul(hash ^ text.charCodeAt(at), 0x01000193)
  return (hash >>> 12).toString(36)
}

export const printsOf = (form: object): Prints =>
  Object.fromEntries(Object.entries(form).map(([name, value]) => [name, printOf(value)]))

const NOTHING = printOf('')

/**
 * Whether the values are what was sent under these names; 1 is "1". Undefined where something was sent of which the answer
 * tells nothing.
 */
export function compare(sent: Prints, values: object): boolean | undefined {
  let isTold = true
  for (const [name, value] of Object.entries(values)) {
    if ((sent[name] ?? NOTHING) === printOf(value)) continue
    if (value !== undefined && value !== null) return false
    isTold = false
  }
  return isTold || undefined
}
