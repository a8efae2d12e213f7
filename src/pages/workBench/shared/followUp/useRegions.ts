import { reactive } from 'vue'
import { loadRegions } from '@/flows/zoneLists'
import type { Id } from '@/records/codes'
import type { Option } from '@/records/options'

/** The regions of a field; they are asked for again as it opens when they did not come. */
export function useRegions() {
  const regions = reactive({
    options: [] as Option<Id>[],
    loading: false,
    async load() {
      if (regions.loading || regions.options.length) return
      regions.loading = true
      regions.options = (await loadRegions()) ?? []
      regions.loading = false
    },
  })
  void regions.load()
  return regions
}
