import { api } from '@/api'
import { masked, notice } from '@/platform/feedback'
import type { Page } from '@/platform/pages'
import { encouragement } from '@/records/signAnswers'
import { tellFault } from '@/utils/request'
import { afterLogin } from '../afterLogin'
import { askForSurvey } from './askForSurvey'
import { settleSurvey, type SurveyedVisit } from './owedSurveys'

/**
 * After a sign-out: thanks, and back; or first to the needs survey when the customer has not answered it yet. That
 * question comes at once and carries the thanks, so that nobody leaves before it. Where that cannot be learnt now, the
 * lists of visits ask later (`useOwedSurveys`).
 */
export async function surveyAfterSignOut(
  page: Page,
  visit: SurveyedVisit,
  thanks = encouragement(),
): Promise<void> {
  const { custId } = visit
  notice(thanks, { ms: 3000 })
  const ask = () => api.common.getCustSurveyStatus({ custId })
  const answer = await masked('加载中', () => afterLogin(ask)).catch(tellFault)
  if (answer?.code !== 200) {
    const message = `${answer?.msg ?? '网络不稳'}，没有查到用户是否已完成需求调研`
    const again = await page.ask({ message, confirm: '再查一次', cancel: '返回' })
    return again ? surveyAfterSignOut(page, visit, thanks) : void page.back()
  }
  if (answer.data) {
    settleSurvey(visit)
    return void page.later(() => page.back(), 1000)
  }
  notice('')
  await askForSurvey(page, custId, thanks)
  settleSurvey(visit)
}
