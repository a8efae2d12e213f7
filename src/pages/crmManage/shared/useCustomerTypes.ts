import { reactive } from 'vue'
import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import type { Id } from '@/records/codes'
import { optionsOf, type Option } from '@/records/options'

/** The general variant's types of customers, as choices. Those that did not come are asked for again as the field opens. */
export function useCustomerTypes() {
  const types = reactive({
    options: [] as Option<Id>[],
    loading: false,
    async load() {
      if (types.loading || types.options.length) return
      types.loading = true
      const answer = await accepted(() => api.crmOrderGeneral.getCustomerTypeList({ status: '0' }))
      types.loading = false
      types.options = optionsOf(answer?.data, 'custTypeName', 'custTypeId')
    },
  })
  void types.load()
  return types
}
