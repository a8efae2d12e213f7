import { usePage } from '@/platform/pages'
import { dayText } from '@/utils/date'

/**
 * Runs when the page shows again on another day than it was opened on: what is left open overnight would pass for today's,
 * and last month's for "本月".
 */
export function onOtherDay(load: () => unknown) {
  let day = dayText()
  usePage().onShow(() => {
    if (day === dayText()) return
    day = dayText()
    load()
  })
}
