import { reactive } from 'vue'
import type { Code } from '@/records/codes'
import type { Option } from '@/records/options'

/**
 * The choices of a field that come over the line: at once, and again as the field opens where they did not come. `first`
 * stands before them from the beginning.
 *
 *   const stores = useChoices(() => loadStores(zoneId))
 *   <SelectField v-model="store" :options="stores.options" :loading="stores.loading" @open="stores.load" />
 */
export function useChoices<Value extends Code>(
  ask: () => Promise<Option<Value>[] | undefined>,
  first: Option<Value>[] = [],
) {
  let hasCome = false
  const choices = reactive({
    options: first,
    loading: false,
    async load() {
      if (hasCome || choices.loading) return
      choices.loading = true
      const found = await ask()
      choices.loading = false
      hasCome = Boolean(found?.length)
      if (found) choices.options = [...first, ...found]
    },
  }) as { options: Option<Value>[]; loading: boolean; load: () => Promise<void> }
  void choices.load()
  return choices
}
