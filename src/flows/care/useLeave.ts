import { api } from '@/api'
import { carryOut } from '@/flows/carryOut'
import { masked, notice } from '@/platform/feedback'
import type { Id } from '@/records/codes'
import type { ApiResult } from '@/utils/request'

/** The back end takes a moment until the calendar tells a change. */
const SETTLED = 1000

/** Asks for a day of leave and cancels it; `reload` shows what has become of the day. */
export function useLeave(reload: () => Promise<unknown>) {
  async function change(send: () => Promise<ApiResult>, done: string) {
    const isDone = await masked('加载中', async () => {
      if ((await carryOut({ send })) !== 'done') return false
      await new Promise((resolve) => setTimeout(resolve, SETTLED))
      await reload()
      return true
    })
    if (isDone) notice(done)
  }

  return {
    apply: (vacationStartTime: string, vacationEndTime: string) =>
      change(() => api.hlyHomePage.addCareVacation({ vacationStartTime, vacationEndTime }), '申请休假成功!'),
    cancel: (id: Id) =>
      change(() => api.hlyHomePage.updateCareVacation({ id, vacationStatus: '0' }), '取消休假成功!'),
  }
}
