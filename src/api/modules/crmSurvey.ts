import { get, part, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** CRM: a customer's surveys. */
export const crmSurvey = {
  addCrmSurvey: post<unknown, object>('/crm/crmSurvey/add'),
  getSurveyDetailByTemplateIdAndCustId: get.path(
    (templateId: Id, custId: Id) =>
      `/crm/crmSurvey/detailByTemplateIdAndCustId?templateId=${part(templateId)}&custId=${part(custId)}`,
  ),
}
