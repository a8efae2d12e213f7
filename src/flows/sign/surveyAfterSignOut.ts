import { api } from '@/api'
import { masked, notice } from '@/platform/feedback'
import type { Page } from '@/platform/pages'
import type { Id } from '@/records/codes'
import { encouragement } from '@/records/signAnswers'
import { tellFault } from '@/utils/request'
import { afterLogin } from '../afterLogin'

/**
 * After a sign-out: thanks, and back; or first to the needs survey when the customer has not answered it yet. That
 * question comes at once and carries the thanks, so that nobody leaves before it.
 */
export async function surveyAfterSignOut(page: Page, custId: Id, thanks = encouragement()): Promise<void> {
  notice(thanks, { ms: 3000 })
  const ask = () => api.common.getCustSurveyStatus({ custId })
  const answer = await masked('加载中', () => afterLogin(ask)).catch(tellFault)
  if (answer?.code !== 200) {
    const message = `${answer?.msg ?? '网络不稳'}，没有查到用户是否已完成需求调研`
    const again = await page.ask({ message, confirm: '再查一次', cancel: '返回' })
    return again ? surveyAfterSignOut(page, custId, thanks) : void page.back()
  }
  if (answer.data) return void page.later(() => page.back(), 1000)
  notice('')
  const message = '用户还未进行需求调研，请完善需求调研！'
  await page.ask({ title: thanks, message, confirm: '进入', only: true, warn: true })
  page.openPage('/pages/questionnaireSurvey/index', { custId })
}
