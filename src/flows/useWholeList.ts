import { masked } from '@/platform/feedback'
import type { ApiResult } from '@/utils/request'
import { usePagedList } from './usePagedList'

/** A list that arrives in one answer; otherwise like `usePagedList`, also for `<PagedList>`. */
export const useWholeList = <Row>(fetch: () => Promise<ApiResult<Row[]>>) =>
  usePagedList<Row>({
    fetch: async () => {
      const answer = await masked('加载中', fetch)
      return { ...answer, total: answer.data?.length ?? 0 }
    },
    rowsOf: ({ data }) => data as Row[],
    pageSize: 1,
  })
