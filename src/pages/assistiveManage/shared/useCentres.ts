import { computed, ref } from 'vue'
import { api } from '@/api'
import { useRecord } from '@/flows/useRecord'
import type { Id } from '@/records/codes'
import { optionsOf } from '@/records/options'

/** The disinfection centres as options, and the chosen one. */
export function useCentres(loaded = () => {}) {
  const centreId = ref<Id>('')
  const { record, failed, load } = useRecord(() => api.warehouseList.getWarehouse(), {
    none: [],
    loaded: () => loaded(),
  })
  const centres = computed(() => optionsOf(record.value, 'warehouseName', 'warehouseId'))
  return { centreId, centres, failed, load }
}
