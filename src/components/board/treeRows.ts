import type { FigureNode } from '@/records/figures'

/** A line of a tree of figures. */
export interface TreeRow {
  row: FigureNode
  name: string
  /** The names from the top down to it, its own last. */
  path: string[]
  /** Tells it from all others, also in figures that come later. */
  key: string
  hasChildren: boolean
}

/** All lines of a tree from top to bottom. */
export const treeRows = (rows: readonly FigureNode[], above: string[] = []): TreeRow[] =>
  rows.flatMap((row) => {
    const name = String(row.showName || row.storeName || '')
    const path = [...above, name]
    const children = row.children ?? []
    const key = `${row.zoneId ?? ''} ${row.storeId ?? ''} ${path.join('/')}`
    return [{ row, name, path, key, hasChildren: children.length > 0 }, ...treeRows(children, path)]
  })

/** The lines that no folded one above them hides. */
export function openRows(all: readonly TreeRow[], folded: ReadonlySet<string>): TreeRow[] {
  let deepest = Infinity
  return all.filter(({ path, key, hasChildren }) => {
    if (path.length > deepest) return false
    deepest = hasChildren && folded.has(key) ? path.length : Infinity
    return true
  })
}
