import { listTells } from '@/flows/listTells'
import { submitted } from '@/flows/steps/takeStep'
import { isAudited, isRefused } from '@/records/care/careOrder'
import { sameCode } from '@/records/codes'
import type { ApiResult } from '@/utils/request'
import type { BookedOrder, CareLine } from './careLine'

/** What the user reads of it: a state tells that an order is appealed, not by which phone. */
export const appealed = (answer?: ApiResult) => (answer ? '申述提交成功' : submitted())

/** An appealed order is audited anew. For `holds`, after an answer that never came. */
export const isAppealed = (line: CareLine, order: BookedOrder) =>
  listTells(line.ordersOf(order), (rows) => {
    const now = rows.find(({ careOrderId }) => sameCode(careOrderId, order.careOrderId))
    return now && isAudited(now) ? !isRefused(now) : undefined
  })
