import type { Id } from '@/records/codes'
import { isEnded, tellFault, type ApiResult } from '@/utils/request'

const NEWEST = 50

/**
 * For steps that only add a row to some list, and so cannot be told from earlier ones by themselves: what is new in the
 * list since `begin`. Nothing is sent before that is known.
 *
 *   const history = useNewRows((warehouseId, page) => api.…({ warehouseId, ...page }), (row) => row.warehouseOrderId)
 *   if (!(await history.begin(warehouseId))) return
 *   … holds: () => history.holds(warehouseId, (added) => added.some(isMine))
 *   … history.end() once the back end has answered
 */
export function useNewRows<Row>(
  load: (list: Id, page: { pageNum: number; pageSize: number }) => Promise<ApiResult<Row[]>>,
  idOf: (row: Row) => Id,
) {
  /** Undefined where the user may not see the list: then nobody can tell. */
  const beginnings = new Map<Id, { known: Set<string>; total: number } | undefined>()

  async function ask(list: Id) {
    const answer = await load(list, { pageNum: 1, pageSize: NEWEST })
    const rows = (answer.rows as Row[] | undefined) ?? []
    return { answer, rows, total: answer.total ?? rows.length }
  }

  return {
    /** False when the line is down, as the user has read. After a lost answer the first beginning stays. */
    async begin(list: Id): Promise<boolean> {
      if (beginnings.has(list)) return true
      const found = await ask(list).catch(tellFault)
      if (!found || isEnded(found.answer)) return false
      const { answer, rows, total } = found
      const known = new Set(rows.map((row) => String(idOf(row))))
      beginnings.set(list, answer.code === 200 ? { known, total } : undefined)
      return true
    },

    end: () => beginnings.clear(),

    async holds(list: Id, isAmong: (added: Row[]) => boolean): Promise<boolean | undefined> {
      const before = beginnings.get(list)
      const now = before && (await ask(list))
      if (now?.answer.code !== 200) return undefined
      const added = now.rows.filter((row) => !before!.known.has(String(idOf(row))))
      if (isAmong(added)) return true
      const isUnseen = now.total - before!.total > added.length // what is new need not stand on the first page
      return isUnseen ? undefined : false
    },
  }
}
