import type { Verdict } from '@/records/signAnswers'
import type { ApiResult } from '@/utils/request'

/** What a project's position check answers: only the distance leaves another way to prove the visit. */
export function readVisitCheck({ code, msg = '' }: ApiResult): Verdict {
  if (code === 200) return { kind: 'accepted' }
  if (code === 401) return { kind: 'ended' }
  return msg.includes('距离不能超过') ? { kind: 'far', reason: msg } : { kind: 'refused', text: msg }
}
