import { getCurrentScope } from 'vue'
import { isEnded } from '@/utils/request'
import { hasComeBack } from '@/utils/session'

let isNewest = () => true

/** For loads that a newer one overtakes: after a login the page shows again, and may have loaded anew by itself. */
export function unlessOvertaken<T>(isStillNewest: () => boolean, ask: () => T): T {
  const outer = isNewest
  isNewest = isStillNewest
  try {
    return ask()
  } finally {
    isNewest = outer
  }
}

/**
 * The answer of a load. When the session has ended, it is asked for again once its user has logged in again; not for a
 * part of the page that has been made anew since, and loads by itself.
 */
export async function afterLogin<Answer extends { code: number } | undefined>(
  request: () => Promise<Answer>,
): Promise<Answer> {
  const part = getCurrentScope()
  const isWanted = isNewest
  const answer = await request()
  return answer && isEnded(answer) && (await hasComeBack()) && part?.active !== false && isWanted()
    ? afterLogin(request)
    : answer
}
