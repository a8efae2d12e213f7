import { post } from '@/api/endpoint'
import type { Code } from '@/records/codes'

/** Executed work orders. */
export const workListexecute = {
  getList: post<unknown, { workOrderType: Code; nameOrPhone: string; pageNum: number; pageSize: number }>(
    '/assistive/adapt/listDoneWorkList',
  ),
}
