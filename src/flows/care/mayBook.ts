import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { latestOnly } from '@/flows/latestOnly'
import type { Page } from '@/platform/pages'
import type { Id } from '@/records/codes'

/** A second tap before the answer asks once more: only its answer counts, and only one question comes up. */
const check = latestOnly(api.careDropIn.check)

/** A customer who has a booked visit is booked again only on purpose. */
export async function mayBook(page: Page, careCustId: Id): Promise<boolean> {
  const answer = await accepted(() => check({ careCustId }))
  if (!answer) return false
  return Boolean(answer.data) || page.ask({ message: '该客户有已预约未执行的工单，是否继续预约？' })
}
