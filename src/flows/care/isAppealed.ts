import { listTells } from '@/flows/listTells'
import { isAudited, isRefused, type CareOrderRow } from '@/records/care/careOrder'
import { sameCode } from '@/records/codes'
import type { CareLine } from './careLine'

/** An appealed order is audited anew. For `holds`, after an answer that never came. */
export const isAppealed = (
  line: CareLine,
  { careOrderId, careCustName }: Pick<CareOrderRow, 'careOrderId' | 'careCustName'>,
) =>
  listTells(line.ordersOf(careCustName), (rows) =>
    rows.some((row) => sameCode(row.careOrderId, careOrderId) && isAudited(row) && !isRefused(row)),
  )
