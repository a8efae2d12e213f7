import type { ApiResult } from '@/utils/request'
import { usePagedList } from './usePagedList'

export type WholeList<Row> = Pick<ApiResult<Row[]>, 'code' | 'msg' | 'data'>

/** A list that arrives in one answer; otherwise like `usePagedList`, also for `<PagedList>`. */
export const useWholeList = <Row, Search = undefined>(
  fetch: (searched: Search) => Promise<WholeList<Row>>,
  search?: () => Search,
) =>
  usePagedList({
    search,
    fetch: async (_, searched: Search): Promise<ApiResult<Row[]>> => {
      const { code, msg, data } = await fetch(searched)
      return { code, msg, data, total: data?.length ?? 0 }
    },
    rowsOf: ({ data }) => data,
    pageSize: 1,
  })
