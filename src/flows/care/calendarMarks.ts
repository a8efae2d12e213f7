import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { $storage } from '@/platform/storage'
import { markLabel } from '@/records/care/calendarMark'
import type { DayMark } from '@/records/dayMark'
import { careOrderType } from '@/utils/role'

/** The user's leave and visits in the month of a date; undefined when they did not come. */
export async function calendarMarks(date: string): Promise<DayMark[] | undefined> {
  const query = {
    date,
    performerUserId: $storage.get('uid') ?? '',
    vacationStatus: '1',
    planType: careOrderType(),
  }
  const answer = await accepted(() => api.hlyHomePage.getCalendarMark(query))
  return (
    answer && (answer.data ?? []).map((mark) => ({ date: mark.date, id: mark.id, info: markLabel(mark) }))
  )
}
