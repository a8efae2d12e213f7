import { api } from '@/api'
import type { Labels } from '@/records/codes'
import { ALL_REQUESTS, ALL_RETURNS, REQUEST_STATUSES, RETURN_STATUSES } from '@/records/leasing/saleOrder'
import { ALL } from '@/records/options'

/** The tabs, by the `type` under which the detail shows their orders. */
export const APPLIED = 1
export const BACK = 2

const choices = (codes: string[], labels: Labels) => [
  ALL,
  ...codes.map((value) => ({ text: labels[value]!, value })),
]

export const requestTabs = {
  [APPLIED]: {
    title: '已申请',
    statusLabel: '申请单状态:',
    load: api.saleRequestList.getAllList,
    all: ALL_REQUESTS,
    labels: { ...REQUEST_STATUSES },
    statuses: choices(ALL_REQUESTS, REQUEST_STATUSES),
  },
  [BACK]: {
    title: '退单',
    statusLabel: '退货单状态:',
    load: api.saleRequestList.getChargeBackList,
    all: ALL_RETURNS,
    labels: { ...RETURN_STATUSES },
    statuses: choices(ALL_RETURNS, RETURN_STATUSES),
  },
}
