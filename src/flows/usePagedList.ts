import { reactive, toRaw } from 'vue'
import type { Calm } from '@/platform/calm'
import { notice } from '@/platform/feedback'
import { isEnded, tellFault, type ApiResult } from '@/utils/request'
import { afterLogin, unlessOvertaken } from './afterLogin'
import { rowsOf } from './listTells'
import { onOtherDay } from './onOtherDay'
import { afterSteps } from './steps/afterSteps'

export interface PagedRows<Row> {
  readonly rows: Row[]
  readonly total: number
  readonly pageSize: number
  /** Every row has arrived. */
  readonly finished: boolean
  readonly loading: boolean
  /** A page did not arrive: `next` asks for it again. */
  readonly failed: boolean
  /** Empties the list and loads its first page, for a search too. Nothing is loaded before the first call. */
  reset(): Calm
  /**
   * Loads anew what shows, page by page; each takes the place of what is older as it comes, so that the list keeps its
   * place on the screen. An empty list loads its first page.
   */
  refresh(): Calm
  /** Loads the next page, or what has failed again, unless something is on its way or all have come. */
  next(): Calm
  /** Takes a row away that the user's step has ended, at once: the list loads anew by itself. */
  drop(row: Row): void
}

type RowOf<Data> = Data extends (infer Row)[] ? Row : unknown

/** What shows comes anew in so many requests at most: a long list takes larger pages for it. */
const ANEW = 10

/** Rows that have not changed stay the same objects: only the others are drawn anew. */
function keepSame<Row>(before: Row[], after: Row[]): Row[] {
  const known = new Map(before.map((row) => [JSON.stringify(row), row]))
  return after.map((row) => known.get(JSON.stringify(row)) ?? row)
}

/**
 * Rows that arrive page by page, typed by their endpoint. One page loads at a time, a failed page is not skipped, and
 * answers to what was asked before the last `reset` (another tab, filter or day) are dropped. After a step that the user
 * has sent, here or on a page above, what shows comes anew, and so does what was left open overnight.
 *
 *   const list = usePagedList({
 *     search: () => ({ careCustName: careCustName.value }),
 *     fetch: (page, searched) => api.hlyWorkOrder.getFindCareOrderList({ ...searched, ...page }),
 *     pageSize: 5,
 *   })
 */
export function usePagedList<Data, Row = RowOf<Data>, Search = undefined>({
  search,
  fetch,
  pageSize,
}: {
  /**
   * What the user searches by, as it is at each `reset`: what is typed or chosen without a search changes neither the
   * next pages nor what a step or a return loads anew.
   */
  search?: () => Search
  fetch: (page: { pageNum: number; pageSize: number }, searched: Search) => Promise<ApiResult<Data>>
  pageSize: number
}): PagedRows<Row> {
  const list = reactive({
    rows: [] as unknown[],
    total: 0,
    pageSize,
    finished: false,
    loading: false,
    failed: false,
    reset,
    refresh,
    next,
    drop,
  })
  /** What has come since the last `reset` or `refresh`. */
  let arrived: Row[] = []
  let pages = 0
  /** So many pages are asked for at once. */
  let times = 1
  /** What shows is older. */
  let outdated = false
  let round = 0
  let searched = undefined as Search

  async function load(asked: number) {
    list.loading = true
    list.failed = false
    try {
      let ended: boolean
      do {
        const ask = () => fetch({ pageNum: pages / times + 1, pageSize: pageSize * times }, searched)
        const isNewest = () => asked === round
        const answer = await unlessOvertaken(isNewest, () => afterLogin(ask))
        if (asked !== round) return
        if (answer.code !== 200) {
          list.failed = true
          if (!isEnded(answer)) notice(answer.msg)
          return
        }
        let rows = rowsOf(answer as ApiResult<Row[]>)
        const came = arrived.length + rows.length
        // without a number of all rows, a list in `data` is whole
        const total = answer.total ?? (answer.rows ? Infinity : came)
        ended = !rows.length || came >= total
        if (times > 1 && !ended && rows.length < pageSize * times) {
          // the back end gives no pages of that size: it goes on in those that it knows
          times = 1
          const whole = Math.floor(rows.length / pageSize)
          rows = rows.slice(0, whole * pageSize)
          pages += whole
        } else pages += times
        const shown = toRaw(list.rows) as Row[]
        arrived = [...arrived, ...(outdated ? keepSame(shown, rows) : rows)]
        const older = ended ? [] : shown.slice(arrived.length).filter((row) => !arrived.includes(row))
        list.rows = [...arrived, ...older]
        list.total = answer.total ?? arrived.length
      } while (!ended && arrived.length < list.rows.length)
      list.finished = ended
      outdated = false
      times = 1
    } catch (error) {
      tellFault(error)
      if (asked === round) list.failed = true
    } finally {
      if (asked === round) list.loading = false
    }
  }

  function start() {
    isNew()
    arrived = []
    pages = 0
    times = Math.max(1, Math.ceil(list.rows.length / pageSize / ANEW))
    return load(++round)
  }

  function reset() {
    if (search) searched = search()
    return startEmpty()
  }

  function startEmpty() {
    outdated = false
    Object.assign(list, { rows: [], total: 0, finished: false })
    return start()
  }

  /** A page that shows again can ask for it more than once. */
  let refreshed: Promise<void> | undefined

  function refresh() {
    if (refreshed) return refreshed
    outdated = list.rows.length > 0
    refreshed = outdated ? start() : round ? startEmpty() : reset()
    queueMicrotask(() => (refreshed = undefined))
    return refreshed
  }
  const renew = () => round && refresh()
  const isNew = afterSteps(renew)
  onOtherDay(renew)

  async function next() {
    if (round && !list.loading && (!list.finished || outdated)) await load(round)
  }

  function drop(row: Row) {
    list.rows = toRaw(list.rows).filter((other) => other !== toRaw(row))
  }

  return list as PagedRows<Row>
}
