import { reactive } from 'vue'
import { usePage } from '@/platform/pages'
import { dayText } from '@/utils/date'

/** The days whose orders can be followed, today the first: a page left open overnight would ask for yesterday's. */
export function useDaysAhead(choose: (today: string) => string[] = () => []) {
  const today = dayText()
  const ahead = reactive({ today, days: choose(today) })
  usePage().onShow(() => {
    const now = (ahead.today = dayText())
    if (ahead.days.some((day) => day < now)) ahead.days = ahead.days.map((day) => (day < now ? now : day))
  })
  return ahead
}
