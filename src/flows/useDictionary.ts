import { sameCode } from '@/records/codes'
import type { DictEntry } from '@/records/dictEntry'
import { tellFault, type ApiResult } from '@/utils/request'
import { afterLogin } from './afterLogin'
import { useChoices } from './useChoices'

/**
 * A dictionary of the back office: the choices of a field, and the labels of its codes.
 *
 *   const grades = useDictionary(api.crmOrder.getDisabilityGrade)
 *   <SelectField v-model="grade" :options="grades.options" :loading="grades.loading" @open="grades.load" />
 *   {{ grades.labelOf(customer.grade) }}
 */
export function useDictionary(request: () => Promise<ApiResult<DictEntry[]>>) {
  const choices = useChoices(async () => {
    const answer = await afterLogin(request).catch(tellFault)
    return answer?.code === 200
      ? (answer.data ?? []).map(({ dictLabel, dictValue }) => ({
          text: dictLabel,
          value: String(dictValue), // which can come as a number
        }))
      : undefined
  })
  const labelOf = (code: unknown) => choices.options.find(({ value }) => sameCode(value, code))?.text ?? ''
  return Object.assign(choices, { labelOf })
}
