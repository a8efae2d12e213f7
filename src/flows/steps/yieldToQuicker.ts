import { tellOutcome } from '@/platform/feedback'
import type { Page } from '@/platform/pages'
import { doubtAbout } from './doubts'

/**
 * After a refusal: where another phone has taken the same step, its record stands. The user reads so, and `show` loads it
 * in place of what has been entered.
 */
export async function yieldToQuicker(isTaken: Promise<boolean | undefined>, show: () => unknown) {
  if (!(await isTaken)) return
  tellOutcome('另一部手机已经提交，以那一次的内容为准', 4000)
  await show()
}

/**
 * The same where the page has nothing to show of that record, and the refusal has said enough: it closes. False when the
 * step can be tried again.
 */
export async function leaveToQuicker(
  page: Page,
  { about, holds }: { about: string; holds: () => Promise<boolean | undefined> },
): Promise<boolean> {
  if (doubtAbout(about).read() || !(await holds().catch(() => false))) return false
  void page.back()
  return true
}
