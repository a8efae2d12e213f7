import { $storage } from '@/platform/storage'
import type { Doubt } from '@/records/doubt'
import { currentUser } from '@/utils/session'

/** For so long a doubt is kept. */
export const DAYS_IN_MIND = 30
const DAY = 24 * 3600_000
const isRecent = ({ tries }: Doubt) => Date.now() - tries.at(-1)!.at < DAYS_IN_MIND * DAY

/** The user's steps in doubt whose names begin so. */
export const doubtsOf = (beginning: string): [about: string, Doubt][] =>
  Object.entries($storage.get('doubts')?.[currentUser()] ?? {}).filter(([about]) =>
    about.startsWith(beginning),
  )

/**
 * What the phone knows of a step that may be in doubt. It belongs to whoever is logged in now, also when the answer comes
 * after somebody else has logged in.
 */
export function doubtAbout(about: string | undefined) {
  const user = currentUser()
  const all = () => $storage.get('doubts') ?? {}

  function write(doubt?: Doubt) {
    if (about === undefined) return
    const { [about]: _, ...others } = all()[user] ?? {}
    const kept = Object.entries(doubt ? { ...others, [about]: doubt } : others)
    const mine = Object.fromEntries(kept.filter(([, one]) => isRecent(one)))
    $storage.set('doubts', { ...all(), [user]: mine })
  }

  return {
    read: (): Doubt | undefined => (about === undefined ? undefined : all()[user]?.[about]),
    write,
    /** For what a page keeps in mind by itself, and takes back by `write()`: no more than that it began now. */
    note: () => write({ number: 0, tries: [{ at: Date.now(), sent: {}, until: 0 }] }),
  }
}
