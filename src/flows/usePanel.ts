import { onScopeDispose, reactive } from 'vue'
import { accepted } from '@/flows/accepted'
import { isEnded, tellFault, type ApiResult } from '@/utils/request'
import { hasComeBack } from '@/utils/session'

/** The session has ended: the panel asks anew once its user has logged in again. */
const ENDED = Symbol('ended')

/** What one answer gives a screen to show; undefined when the request has failed. */
export type Part<Shown> = Promise<Partial<Shown> | typeof ENDED | undefined>

/** A request, and what of its answer shows. What `read` leaves undefined stays as it was. */
export async function part<T, Shown>(
  request: Promise<ApiResult<T>>,
  read: (data: T | null) => Partial<Shown>,
): Part<Shown> {
  const came = await request.catch(tellFault)
  if (came && isEnded(came)) return ENDED
  const answer = await accepted(async () => came)
  return answer && read(answer.data ?? null)
}

/**
 * A panel of figures: its requests leave together, again with each choice, and fill `shown` as they are answered. What
 * an overtaken choice brings is dropped. `<PanelState :panel="…">` tells that it loads, or offers another try; the class
 * `stale` keeps what shows from passing for the answer to a new choice, which `outdate` announces.
 */
export function usePanel<Shown extends object>(shown: Shown, load: () => Part<Shown>[]) {
  let newest = 0
  onScopeDispose(() => newest++, true) // made anew after a login, it loads by itself
  const panel = reactive({
    busy: false,
    failed: false,
    /** What shows answers an earlier choice, or nothing has come yet. */
    stale: true,
    /** Counts as loading until its turn comes, after another request. */
    wait() {
      newest++
      panel.busy = true
      panel.failed = false
    },
    async load(): Promise<void> {
      const call = ++newest
      panel.busy = true
      panel.failed = false
      let hasEnded = false
      const parts = load()
      await Promise.all(
        parts.map(async (coming) => {
          const arrived = await coming
          if (call !== newest) return
          if (arrived === ENDED) return void (hasEnded = true)
          if (!arrived) panel.failed = true
          for (const [name, value] of Object.entries(arrived ?? {})) {
            if (value != null) Object.assign(shown, { [name]: value })
          }
        }),
      )
      if (hasEnded && (await hasComeBack()) && call === newest) return panel.load()
      if (call !== newest) return
      panel.busy = false
      if (parts.length && !panel.failed) panel.stale = false
    },
  })
  return panel
}

export type Panel = ReturnType<typeof usePanel>

/** Something else has been chosen than what these panels show. */
export const outdate = (...panels: Panel[]) => panels.forEach((panel) => (panel.stale = true))
