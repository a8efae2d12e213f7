import type { ApiResult } from '@/utils/request'
import { wholeOf } from './listTells'
import { usePagedList } from './usePagedList'

export type WholeList<Row> = Pick<ApiResult<Row[]>, 'code' | 'msg' | 'data'> & { rows?: unknown[] }

/** A list that arrives in one answer; otherwise like `usePagedList`, also for `<PagedList>`. */
export const useWholeList = <Row, Search = undefined>(
  fetch: (searched: Search) => Promise<WholeList<Row>>,
  search?: () => Search,
) =>
  usePagedList({
    search,
    fetch: async (_, searched: Search): Promise<ApiResult<Row[]>> => {
      const answer = await fetch(searched)
      return { code: answer.code, msg: answer.msg, data: wholeOf(answer) }
    },
    pageSize: 1,
  })
