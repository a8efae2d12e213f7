import { dayText, fail } from '../core.ts'
import type { Caseload } from './caseload.ts'

const TIME = /^\d{4}-\d{2}-\d{2} \d{2}:\d{2}:\d{2}$/

/** Why a visit cannot be booked for this time. */
export function timeRefusal(work: Caseload, time: unknown) {
  if (!TIME.test(String(time ?? ''))) return fail('预约时间不能为空')
  if (String(time) < dayText()) return fail('预约时间不能早于今天')
  if (work.isOnLeave(String(time))) return fail('当天您已申请休假，不能预约')
}
