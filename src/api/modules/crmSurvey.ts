import { get, part, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { CrmSurveyTemplate } from '@/records/questionnaire/crmSurvey'

/** CRM: a customer's surveys. */
export const crmSurvey = {
  addCrmSurvey: post<unknown, CrmSurveyTemplate & { custId: Id }>('/crm/crmSurvey/add'),
  getSurveyDetailByTemplateIdAndCustId: get.path<CrmSurveyTemplate, [Id, Id]>(
    (templateId, custId) =>
      `/crm/crmSurvey/detailByTemplateIdAndCustId?templateId=${part(templateId)}&custId=${part(custId)}`,
  ),
}
