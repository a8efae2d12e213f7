import type { Page } from '@/platform/pages'
import type { Id } from '@/records/codes'

/** The customer has not answered the needs survey yet: the only way on leads there. */
export async function askForSurvey(page: Page, custId: Id, title: string) {
  const message = '用户还未进行需求调研，请完善需求调研！'
  await page.ask({ title, message, confirm: '进入', only: true, warn: true })
  await page.openPage('/pages/questionnaireSurvey/index', { custId })
}
