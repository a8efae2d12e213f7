import { reactive, toRaw } from 'vue'
import { notice } from '@/platform/feedback'
import { isEnded, type ApiResult } from '@/utils/request'

export interface PagedRows<Row> {
  readonly rows: Row[]
  readonly total: number
  /** Every row has arrived. */
  readonly finished: boolean
  readonly loading: boolean
  /** The last page did not arrive: `next` asks for it again. */
  readonly failed: boolean
  /** Empties the list and loads its first page. Nothing is loaded before the first call. */
  reset(): Promise<void>
  /**
   * Loads anew what shows, in one go, and leaves it until the answer has come: a page that shows again keeps its place.
   * An empty list loads its first page.
   */
  refresh(): Promise<void>
  /** Loads the next page, or what has failed again, unless something is on its way or all have come. */
  next(): Promise<void>
}

/** Rows that have not changed stay the same objects: only the others are drawn anew. */
function keepSame(before: unknown[], after: unknown[]): unknown[] {
  const known = new Map(before.map((row) => [JSON.stringify(row), row]))
  return after.map((row) => known.get(JSON.stringify(row)) ?? row)
}

/**
 * Rows that arrive page by page. One page loads at a time, a failed page is not skipped, and answers to what was asked
 * before the last `reset` (another tab, filter or day) are dropped.
 *
 *   const list = usePagedList<CareOrder>({
 *     fetch: (pageNum, pageSize) => api.hlyWorkOrder.getFindCareOrderList({ ...filter, pageNum, pageSize }),
 *     pageSize: 5,
 *   })
 */
export function usePagedList<Row>({
  fetch,
  pageSize,
  rowsOf = (answer) => answer.rows as Row[] | undefined,
}: {
  fetch: (pageNum: number, pageSize: number) => Promise<ApiResult>
  pageSize: number
  /** Where the answer has its rows, when that is not `rows`. */
  rowsOf?: (answer: ApiResult) => Row[] | undefined
}): PagedRows<Row> {
  const list = reactive({
    rows: [] as unknown[],
    total: 0,
    finished: false,
    loading: false,
    failed: false,
    reset,
    refresh,
    next,
  })
  /** How many pages show. */
  let pages = 0
  /** What shows is to be replaced. */
  let outdated = false
  let round = 0

  async function load(asked: number) {
    list.loading = true
    list.failed = false
    try {
      const answer = await (outdated ? fetch(1, pages * pageSize) : fetch(pages + 1, pageSize))
      if (asked !== round) return
      if (answer.code !== 200) {
        list.failed = true
        if (!isEnded(answer)) void notice(answer.msg)
        return
      }
      const rows = rowsOf(answer) ?? []
      if (outdated) {
        list.rows = keepSame(toRaw(list.rows), rows)
        pages = Math.ceil(rows.length / pageSize) // a back end may give fewer at once than it was asked for
      } else {
        list.rows.push(...rows)
        pages++
      }
      outdated = false
      list.total = answer.total ?? list.rows.length
      list.finished = !rows.length || (answer.total !== undefined && list.rows.length >= answer.total)
    } catch {
      if (asked === round) list.failed = true // the request client has shown its notice
    } finally {
      if (asked === round) list.loading = false
    }
  }

  function reset() {
    pages = 0
    outdated = false
    Object.assign(list, { rows: [], total: 0, finished: false })
    return load(++round)
  }

  function refresh() {
    if (!list.rows.length) return reset()
    outdated = true
    return load(++round)
  }

  async function next() {
    if (round && !list.loading && (!list.finished || outdated)) await load(round)
  }

  return list as PagedRows<Row>
}
