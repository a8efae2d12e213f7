import { listTells } from '@/flows/listTells'
import { isAudited, isRefused } from '@/records/care/careOrder'
import { sameCode } from '@/records/codes'
import type { BookedOrder, CareLine } from './careLine'

/** An appealed order is audited anew. For `holds`, after an answer that never came. */
export const isAppealed = (line: CareLine, order: BookedOrder) =>
  listTells(line.ordersOf(order), (rows) =>
    rows.some((row) => sameCode(row.careOrderId, order.careOrderId) && isAudited(row) && !isRefused(row)),
  )
