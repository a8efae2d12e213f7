/*
 * Finds templates by customer or by status, then one template's detail by its `templateId`. The
 * two `get.path` requests carry their id in the query string, so `part` wraps it there.
 */
import { get, part, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

interface NamedTemplate {
  templateId: Id
  templateName: string
}

/** CRM: survey templates. */
export const crmSurveyTemplate = {
  getSurveyTemplateDetailById: get.path(
    (templateId) => `/crm/crmSurveyTemplate/detailById?templateId=${part(templateId)}`,
  ),
  getSurveyTemplateListByCustId: get.path<NamedTemplate[]>(
    (custId) => `/crm/crmSurveyTemplate/listByCustId?custId=${part(custId)}`,
  ),
  getSurveyTemplateListByQuery: post<NamedTemplate[], { status: string }>(
    '/crm/crmSurveyTemplate/listByQuery',
  ),
}
