import { shallowRef } from 'vue'
import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import type { Id } from '@/records/codes'
import { deliveryPoints } from '@/records/leasing/warehouse'

/**
 * The delivery points as `<SelectField :options>`; `first` names the row that stands for none of them, with an empty value:
 * "全部" of a filter.
 */
export function useDeliveryPoints(first?: string) {
  const none = first ? [{ text: first, value: '' as Id }] : []
  const points = shallowRef(none)
  void accepted(() => api.outbound.getWarehouse()).then((answer) => {
    const rows = deliveryPoints(answer?.data ?? [])
    points.value = [
      ...none,
      ...rows.map(({ warehouseName, warehouseId }) => ({ text: warehouseName, value: warehouseId })),
    ]
  })
  return points
}
