import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { masked } from '@/platform/feedback'
import type { Page } from '@/platform/pages'
import type { Id } from '@/records/codes'

/** A customer who has a booked visit is booked again only on purpose. */
export async function mayBook(page: Page, careCustId: Id): Promise<boolean> {
  const answer = await masked('加载中', () => accepted(() => api.careDropIn.check({ careCustId })))
  if (!answer) return false
  return Boolean(answer.data) || page.ask({ message: '该客户有已预约未执行的工单，是否继续预约？' })
}
