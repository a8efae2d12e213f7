import type { AnsweredTemplate } from '@/records/questionnaire/valuationTemplate'
import type { ApiResult } from '@/utils/request'

/** A load that brings no template has failed, also when the back end has accepted it. */
export async function withTemplate(load: Promise<ApiResult<AnsweredTemplate>>) {
  const answer = await load
  return answer.data?.templateVo ? answer : { ...answer, data: undefined }
}
