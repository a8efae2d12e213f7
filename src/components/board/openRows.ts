import type { FigureNode } from '@/records/figures'

/** A line of the tree that can be seen. */
export interface OpenRow {
  row: FigureNode
  name: string
  /** The names from the top down to it, its own last. */
  path: string[]
  key: string
  fold?: 'open' | 'folded'
}

/** The lines of a tree from top to bottom, without what is folded away. */
export function openRows(
  rows: readonly FigureNode[],
  folded: ReadonlySet<string>,
  above: string[] = [],
): OpenRow[] {
  return rows.flatMap((row) => {
    const name = String(row.showName || row.storeName || '')
    const path = [...above, name]
    const key = `${row.zoneId ?? ''} ${row.storeId ?? ''} ${path.join('/')}`
    const children = row.children ?? []
    if (!children.length) return { row, name, path, key }
    const line: OpenRow = { row, name, path, key, fold: folded.has(key) ? 'folded' : 'open' }
    return line.fold === 'folded' ? line : [line, ...openRows(children, folded, path)]
  })
}
