import { sameCode } from '@/records/codes'
import type { ApiResult } from '@/utils/request'

interface Listed<Row> {
  rows?: unknown[]
  data?: Row[]
}
const firstOf = <Row>(...lists: unknown[]) => (lists.find(Array.isArray) ?? []) as Row[]

/** The page of a list: in `rows`, or where the answer has none in `data`. An empty list is one. */
export const rowsOf = <Row>({ rows, data }: Listed<Row>) => firstOf<Row>(rows, data)

/** The same of a list that comes in one answer: in `data`, or where that has none in `rows`. */
export const wholeOf = <Row>({ rows, data }: Listed<Row>) => firstOf<Row>(data, rows)

/**
 * What a list of the back end tells of a step, for its `holds`; undefined when the list did not come.
 *
 *   holds: () => listTells(api.hlyHomePage.getCalendarMark(query), (marks) => marks.some(isLeave))
 */
export async function listTells<Row, Told>(
  request: Promise<ApiResult<Row[]>>,
  test: (rows: Row[]) => Told,
): Promise<Told | undefined> {
  const answer = await request
  const rows = rowsOf(answer)
  return answer.code === 200 ? test(rows.length ? rows : wholeOf(answer)) : undefined
}

/** Whether a list has the row with this id; undefined also where rows do not tell theirs, or others are to follow. */
export async function listHas<Row>(
  request: Promise<ApiResult<Row[]>>,
  id: unknown,
  idOf: (row: Row) => unknown,
): Promise<boolean | undefined> {
  const { total = 0 } = await request
  return listTells(request, (rows) => {
    const ids = rows.map(idOf)
    if (ids.some((one) => sameCode(one, id))) return true
    return ids.includes(undefined) || total > ids.length ? undefined : false
  })
}

/** Whether the row has left a list. */
export async function listLacks<Row>(...asked: Parameters<typeof listHas<Row>>) {
  const has = await listHas(...asked)
  return has === undefined ? undefined : !has
}

/**
 * Whether a page of records has one that the user has just made; undefined where it can stand on another page, as nobody
 * knows whether the list begins with the newest.
 */
export async function pageHas<Row>(
  request: Promise<ApiResult<Row[]>>,
  test: (rows: Row[]) => boolean,
  timeOf: (row: Row) => string | undefined,
): Promise<boolean | undefined> {
  const { total = 0 } = await request
  return listTells(request, (rows) => {
    if (test(rows)) return true
    const [first = '', last = ''] = [rows[0], rows.at(-1)].map((row) => row && timeOf(row))
    return total <= rows.length || first > last ? false : undefined
  })
}
