import { reactive } from 'vue'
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
  /** Loads the next page, unless one is on its way or all have come. */
  next(): Promise<void>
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
    next,
  })
  let page = 0
  let round = 0

  async function load(asked: number) {
    list.loading = true
    list.failed = false
    try {
      const answer = await fetch(page + 1, pageSize)
      if (asked !== round) return
      if (answer.code !== 200) {
        list.failed = true
        if (!isEnded(answer)) void notice(answer.msg)
        return
      }
      const rows = rowsOf(answer) ?? []
      page++
      list.rows.push(...rows)
      list.total = answer.total ?? list.rows.length
      list.finished = !rows.length || (answer.total !== undefined && list.rows.length >= answer.total)
    } catch {
      if (asked === round) list.failed = true // the request client has shown its notice
    } finally {
      if (asked === round) list.loading = false
    }
  }

  function reset() {
    page = 0
    Object.assign(list, { rows: [], total: 0, finished: false })
    return load(++round)
  }

  async function next() {
    if (round && !list.loading && !list.finished) await load(round)
  }

  return list as PagedRows<Row>
}
