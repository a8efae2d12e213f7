import { isEnded } from '@/utils/request'
import { hasComeBack } from '@/utils/session'

/** The answer of a load. When the session has ended, it is asked for again once its user has logged in again. */
export async function afterLogin<Answer extends { code: number } | undefined>(
  request: () => Promise<Answer>,
): Promise<Answer> {
  const answer = await request()
  return answer && isEnded(answer) && (await hasComeBack()) ? afterLogin(request) : answer
}
