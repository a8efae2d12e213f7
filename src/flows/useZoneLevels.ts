import { reactive } from 'vue'
import { latestOnly } from '@/flows/latestOnly'
import type { Code } from '@/records/codes'
import type { Option } from '@/records/options'

/**
 * Areas that lie within each other, from the widest to a district or store. A choice empties the levels below it and
 * loads the next one. `<ZoneFields :zones="zones">` shows the fields.
 */
export function useZoneLevels(
  labels: string[],
  load: (level: number, parent: Code) => Promise<Option[] | undefined>,
) {
  const levels = reactive(
    labels.map((label) => ({ label, value: '' as Code, options: [] as Option[], loading: false })),
  )
  const loadLatest = latestOnly(async (level: number, parent: Code) => (await load(level, parent)) ?? [])

  /** Fills a level with what lies within the choice above it; false when a newer choice has overtaken it. */
  async function offer(level: number, parent: Code = '') {
    levels.forEach((one, index) => (one.loading = index === level))
    const options = await loadLatest(level, parent)
    if (options) Object.assign(levels[level]!, { options, loading: false })
    return Boolean(options)
  }

  /** For a list that did not come. */
  function offerAgain(level: number): Promise<boolean> | void {
    const parent = levels[level - 1]?.value ?? ''
    if (!levels[level]!.loading && (parent || !level)) return offer(level, parent)
  }

  async function choose(level: number, value: Code): Promise<boolean> {
    levels[level]!.value = value
    levels.slice(level + 1).forEach((below) => Object.assign(below, { value: '', options: [] }))
    return level + 1 < levels.length && offer(level + 1, value)
  }
  return { levels, offer, offerAgain, choose }
}

export type ZoneLevels = ReturnType<typeof useZoneLevels>
