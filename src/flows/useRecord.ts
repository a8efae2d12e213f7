import { ref, shallowRef } from 'vue'
import { usePage } from '@/platform/pages'
import type { ApiResult } from '@/utils/request'
import { accepted } from './accepted'

/**
 * The record that a page shows, asked for at once, or with `eachShow` anew whenever the page shows.
 * `<LoadAgain v-if="failed" @click="load" />` offers another try when it does not arrive.
 */
export function useRecord<T>(
  request: () => Promise<ApiResult<T> | undefined>,
  {
    maskText,
    eachShow,
    loaded,
  }: { maskText?: string; eachShow?: boolean; loaded?: (record: T) => void } = {},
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

  if (eachShow) usePage().onShow(load)
  else void load()
  return { record, failed, load }
}
