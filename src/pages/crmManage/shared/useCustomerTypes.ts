import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { useChoices } from '@/flows/useChoices'
import type { Id } from '@/records/codes'
import { optionsOf } from '@/records/options'

/** The general variant's types of customers, as choices of a field. */
export const useCustomerTypes = () =>
  useChoices<Id>(async () => {
    const answer = await accepted(() => api.crmOrderGeneral.getCustomerTypeList({ status: '0' }))
    return answer && optionsOf(answer.data, 'custTypeName', 'custTypeId')
  })
