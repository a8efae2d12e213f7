import { listTells } from '@/flows/listTells'
import type { CareOrderRow } from '@/records/care/careOrder'
import { sameCode } from '@/records/codes'
import type { CareLine } from './careLine'

/** An appealed order is no longer among the refused ones. For `holds`, after an answer that never came. */
export const isAppealed = (
  line: CareLine,
  { careOrderId, careCustName }: Pick<CareOrderRow, 'careOrderId' | 'careCustName'>,
) =>
  listTells(line.ordersOf(careCustName, 'refused'), (rows) =>
    rows.every((row) => !sameCode(row.careOrderId, careOrderId)),
  )
