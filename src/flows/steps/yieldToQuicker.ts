import { tellOutcome } from '@/platform/feedback'

/**
 * After a refusal: where another phone has taken the same step, its record stands. The user reads so, and `show` loads it
 * in place of what has been entered.
 */
export async function yieldToQuicker(isTaken: Promise<boolean | undefined>, show: () => unknown) {
  if (!(await isTaken)) return
  tellOutcome('另一部手机已经提交，以那一次的内容为准', 4000)
  await show()
}
