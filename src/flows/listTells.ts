import type { ApiResult } from '@/utils/request'

/**
 * What a list of the back end tells of a step, for its `holds`; undefined when the list did not come.
 *
 *   holds: () => listTells(api.hlyHomePage.getCalendarMark(query), (marks) => marks.some(isLeave))
 */
export async function listTells<Row, Told>(
  request: Promise<ApiResult<Row[]>>,
  test: (rows: Row[]) => Told,
): Promise<Told | undefined> {
  const { code, rows, data } = await request
  return code === 200 ? test((rows as Row[] | undefined) ?? data ?? []) : undefined
}
