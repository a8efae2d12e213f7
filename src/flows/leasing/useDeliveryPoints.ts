import { shallowRef } from 'vue'
import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import type { Id } from '@/records/codes'
import { deliveryPoints } from '@/records/leasing/warehouse'
import { optionsOf } from '@/records/options'

/**
 * The delivery points as `<SelectField :options>`; `first` names the row that stands for none of them, with an empty value:
 * "全部" of a filter. `load` asks again where they have not come.
 */
export function useDeliveryPoints(first?: string) {
  const none = first ? [{ text: first, value: '' as Id }] : []
  const points = shallowRef(none)
  let isLoaded = false

  async function load() {
    const answer = isLoaded ? undefined : await accepted(() => api.outbound.getWarehouse())
    if (!answer) return
    isLoaded = true
    const rows = deliveryPoints(answer.data ?? [])
    points.value = [...none, ...optionsOf(rows, 'warehouseName', 'warehouseId')]
  }
  void load()
  return { points, load }
}
