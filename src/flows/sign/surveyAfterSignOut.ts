import { api } from '@/api'
import { notice } from '@/platform/feedback'
import type { Page } from '@/platform/pages'
import type { Id } from '@/records/codes'

/**
 * After a sign-out: back, or first to the needs survey when the customer has not answered it yet. The question waits
 * until the thanks have been read.
 */
export async function surveyAfterSignOut(page: Page, custId: Id, thanks?: Promise<void>): Promise<void> {
  const answer = await api.common.getCustSurveyStatus({ custId }).catch(() => undefined)
  if (!answer) return // the request client has shown its notice
  if (answer.code !== 200) return void notice(answer.msg)
  if (answer.data) return void page.later(() => page.back(), 1000)
  await thanks
  const message = '用户还未进行需求调研，请完善需求调研！'
  await page.ask({ message, confirm: '进入', only: true, warn: true })
  page.openPage('/pages/questionnaireSurvey/index', { custId })
}
