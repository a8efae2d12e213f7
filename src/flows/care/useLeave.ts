/*
 * Sends a leave request or its cancellation as one step, then waits and reloads before the success
 * notice. Both actions share one path and differ in what they send and in how the calendar's marks
 * prove the result.
 */
import { api } from '@/api'
import { takeStep, type Step } from '@/flows/steps/takeStep'
import { masked, notice } from '@/platform/feedback'
import { LEAVE } from '@/records/care/calendarMark'
import { sameCode, type Id } from '@/records/codes'
import { calendarMarks } from './calendarMarks'

/** The back end takes a moment until the calendar tells a change. */
const SETTLED = 1000

/** Asks for a day of leave and cancels it; `reload` shows what has become of the day. */
export function useLeave(reload: () => Promise<unknown>) {
  async function change(step: Step, done: string) {
    const isDone = await masked('加载中', async () => {
      // Any outcome but 'done' ends here, without a reload or success notice.
      if ((await takeStep(step)) !== 'done') return false
      await new Promise((resolve) => setTimeout(resolve, SETTLED))
      await reload()
      return true
    })
    if (isDone) notice(done)
  }

  return {
    apply(vacationStartTime: string, vacationEndTime: string) {
      // The first ten characters must match a mark's `date` exactly: "2024-05-01 08:00:00" gives
      // "2024-05-01".
      const day = vacationStartTime.slice(0, 10)
      const send = () => api.hlyHomePage.addCareVacation({ vacationStartTime, vacationEndTime })
      const holds = async () =>
        (await calendarMarks(day))?.some(({ date, info }) => date === day && info === LEAVE)
      return change({ about: `leave/${day}`, send, holds }, '申请休假成功!')
    },
    cancel(id: Id, day: string) {
      const send = () => api.hlyHomePage.updateCareVacation({ id, vacationStatus: '0' })
      const holds = async () => {
        const marks = await calendarMarks(day)
        // Unread marks stay undefined, not taken as cancelled; an empty list gives true.
        return marks && !marks.some((mark) => sameCode(mark.id, id))
      }
      return change({ about: `leave/${day}/${id}`, send, holds }, '取消休假成功!')
    },
  }
}
