import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { useChoices } from '@/flows/useChoices'
import type { Id } from '@/records/codes'
import { deliveryPoints } from '@/records/leasing/warehouse'
import { optionsOf } from '@/records/options'

/**
 * The delivery points as choices of a field; `first` names the one that stands for none of them, with an empty value:
 * "全部" of a filter.
 */
export const useDeliveryPoints = (first?: string) =>
  useChoices<Id>(
    async () => {
      const answer = await accepted(() => api.outbound.getWarehouse())
      return answer && optionsOf(deliveryPoints(answer.data ?? []), 'warehouseName', 'warehouseId')
    },
    first ? [{ text: first, value: '' }] : [],
  )
