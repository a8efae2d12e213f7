/** One pair for each value; elements and inner fields carry their place in square brackets after the name. */
function pairs(name: string, value: unknown): string[] {
  if (value === undefined || value === null) return []
  if (typeof value === 'object')
    return Object.entries(value).flatMap(([key, inner]) => pairs(`${name}[${key}]`, inner))
  return [`${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`]
}

/** The query of an address, with its question mark; nothing for an object without values. */
export function packageParamUrl(query?: object): string {
  const text = Object.entries(query ?? {})
    .flatMap(([name, value]) => pairs(name, value))
    .join('&')
  return text && `?${text}`
}
