import { computed, ref } from 'vue'
import { api } from '@/api'
import { useRecord } from '@/flows/useRecord'
import type { Id } from '@/records/codes'

/** The disinfection centres as options, and the chosen one. */
export function useCentres(loaded = () => {}) {
  const centreId = ref<Id>('')
  const { record, load } = useRecord(() => api.warehouseList.getWarehouse(), { loaded: () => loaded() })
  const centres = computed(() =>
    (record.value ?? []).map(({ warehouseName: text, warehouseId: value }) => ({ text, value })),
  )
  return { centreId, centres, load }
}
