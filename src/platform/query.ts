export type Query = Record<string, string>

/** Values of a route's query. Objects travel as JSON text, undefined is left out, null is written "null". */
export type QueryValues = Record<string, unknown>

function decode(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text // a lone "%" typed into a name or a server's menu: take it as it stands
  }
}

export function writeQuery(values: QueryValues = {}): string {
  return Object.entries(values)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => {
      const text = typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value)
      return `${encodeURIComponent(name)}=${encodeURIComponent(text)}`
    })
    .join('&')
}

/** Reads an address "/pages/area/page?name=value&…", decoding each value once. */
export function readUrl(url: string): { path: string; query: Query } {
  const mark = url.indexOf('?')
  const path = mark < 0 ? url : url.slice(0, mark)
  const query: Query = {}
  if (mark >= 0) {
    for (const pair of url.slice(mark + 1).split('&')) {
      if (!pair) continue
      const equals = pair.indexOf('=')
      if (equals < 0) query[decode(pair)] = ''
      else query[decode(pair.slice(0, equals))] = decode(pair.slice(equals + 1))
    }
  }
  return { path: path.startsWith('/') ? path : `/${path}`, query }
}

/** A value of a query that may have been written for none. */
export const given = (text: string | undefined) =>
  text && !['null', 'undefined'].includes(text) ? text : null

/** The JSON value of a query entry; undefined when it is missing or does not parse. */
export function readJson<T>(text: string | undefined): T | undefined {
  for (const candidate of text ? [text, decode(text)] : []) {
    try {
      return JSON.parse(candidate) as T
    } catch {
      // Some addresses arrive encoded twice: the second candidate serves them.
    }
  }
  return undefined
}
