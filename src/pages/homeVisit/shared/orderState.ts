import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import type { ProjectCareOrder, ProjectStatus } from '@/records/care/projectOrder'
import type { Id } from '@/records/codes'
import type { ApiResult } from '@/utils/request'

/** A visit with all its parts, also where the back end has nothing to put into them yet. */
export async function loadOrder(careOrderId: Id): Promise<ApiResult<ProjectCareOrder>> {
  const { data, ...answer } = await api.homeVisitHlyHomePage.detailById(careOrderId)
  if (!data?.order) return answer
  const { customer = {}, projectCare = {}, items = [] } = data
  const careOrderStatus = String(data.order.careOrderStatus) as ProjectStatus
  return { ...answer, data: { customer, order: { ...data.order, careOrderStatus }, projectCare, items } }
}

/** Whether a visit has come to a state, or past it. For `holds`, after an answer that never came. */
export async function hasReached(careOrderId: Id, status: string): Promise<boolean | undefined> {
  const answer = await accepted(() => api.homeVisitHlyHomePage.detailById(careOrderId))
  const now = answer?.data?.order?.careOrderStatus
  return now ? Number(now) >= Number(status) : undefined
}
