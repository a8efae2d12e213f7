import { ref, shallowRef } from 'vue'
import type { ApiResult } from '@/utils/request'
import { accepted } from './accepted'

/**
 * The record that a page shows, asked for at once. `<LoadAgain v-if="failed" @click="load" />` offers another try when
 * it does not arrive.
 */
export function useRecord<T>(
  request: () => Promise<ApiResult<T>>,
  { maskText, loaded }: { maskText?: string; loaded?: (record: T) => void } = {},
) {
  const record = shallowRef<T>()
  const failed = ref(false)

  async function load() {
    failed.value = false
    const answer = await accepted(request, maskText)
    if (!answer?.data) return void (failed.value = true)
    record.value = answer.data
    loaded?.(answer.data)
  }

  void load()
  return { record, failed, load }
}
