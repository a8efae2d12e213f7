/** A node of a cascade picker. It also keeps the list's own id and parent fields. */
export interface CascadeNode {
  value: unknown
  text: unknown
  disabled?: unknown
  children?: CascadeNode[]
  [key: string]: unknown
}

/**
 * Turns a flat list (administrative zones) into the tree of a cascade picker. The names are those of the list's fields:
 * getCascader(zones, 'zoneId', 'zoneName', 'zoneGrade', 'zoneId', 'parentId')
 */
export function getCascader<Item extends object>(
  list: readonly Item[],
  valueKey: keyof Item,
  textKey: keyof Item,
  levelKey: keyof Item,
  idKey: keyof Item,
  parentKey: keyof Item,
  disabledKey?: keyof Item,
): CascadeNode[] {
  const rootLevel = list.reduce((least, item) => Math.min(least, Number(item[levelKey])), Infinity)
  const roots: CascadeNode[] = []
  const below = new Map<unknown, CascadeNode[]>()

  for (const item of list) {
    const node: CascadeNode = {
      value: item[valueKey],
      text: item[textKey],
      [idKey]: item[idKey],
      [parentKey]: item[parentKey],
      ...(disabledKey && { disabled: item[disabledKey] }),
    }
    if (Number(item[levelKey]) === rootLevel) {
      roots.push(node)
      continue
    }
    const siblings = below.get(item[parentKey])
    if (siblings) siblings.push(node)
    else below.set(item[parentKey], [node])
  }

  const grow = (nodes: CascadeNode[]) => {
    for (const node of nodes) {
      const id = node[idKey as string]
      const children = below.get(id)
      if (!children) continue
      below.delete(id) // each node has one place, also where ids repeat or lead back to themselves
      grow(children)
      node.children = children
    }
  }
  grow(roots)
  return roots
}
