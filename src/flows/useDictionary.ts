import { reactive } from 'vue'
import { sameCode } from '@/records/codes'
import type { DictEntry } from '@/records/dictEntry'
import type { Option } from '@/records/options'
import { tellFault, type ApiResult } from '@/utils/request'
import { afterLogin } from './afterLogin'

/**
 * A dictionary of the back office: the choices of a field, and the labels of its codes. Entries that did not come are asked
 * for again as the field opens.
 *
 *   const grades = useDictionary(api.crmOrder.getDisabilityGrade)
 *   <SelectField v-model="grade" :options="grades.options" :loading="grades.loading" @open="grades.load" />
 *   {{ grades.labelOf(customer.grade) }}
 */
export function useDictionary(request: () => Promise<ApiResult<DictEntry[]>>) {
  const dictionary = reactive({
    options: [] as Option<string>[],
    loading: false,
    labelOf: (code: unknown) => dictionary.options.find(({ value }) => sameCode(value, code))?.text ?? '',
    async load() {
      if (dictionary.loading || dictionary.options.length) return
      dictionary.loading = true
      const answer = await afterLogin(request).catch(tellFault)
      dictionary.loading = false
      const entries = answer?.code === 200 ? answer.data : undefined
      dictionary.options = (entries ?? []).map(({ dictLabel, dictValue }) => ({
        text: dictLabel,
        value: String(dictValue), // which can come as a number
      }))
    },
  })
  void dictionary.load()
  return dictionary
}
