import type { ProjectOrderRow } from '@/records/care/projectOrder'
import { parseDate } from '@/utils/date'

/** The hour of a full time; a text without a day shows whole. */
export const timeOfDay = (time = '') => time.slice(time.indexOf(' ') + 1)

/** Whether a visit should have begun by now. */
export const isLate = ({ appointTime }: ProjectOrderRow, now = new Date()) => {
  const time = parseDate(appointTime)
  return !!time && time < now
}
