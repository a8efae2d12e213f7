import { get, part, post } from '@/api/endpoint'

/** CRM: survey templates. */
export const crmSurveyTemplate = {
  getSurveyTemplateDetailById: get.path(
    (templateId) => `/crm/crmSurveyTemplate/detailById?templateId=${part(templateId)}`,
  ),
  getSurveyTemplateListByCustId: get.path(
    (custId) => `/crm/crmSurveyTemplate/listByCustId?custId=${part(custId)}`,
  ),
  getSurveyTemplateListByQuery: post<unknown, object>('/crm/crmSurveyTemplate/listByQuery'),
}
