import { reactive } from 'vue'
import { api } from '@/api'
import type { AuthorizedStore } from '@/api/modules/common'
import { accepted } from '@/flows/accepted'

/** The user's stores, beside what a page is about: it does not wait for them. They are asked for again as a field opens. */
export function useStores() {
  const stores = reactive({
    all: [] as AuthorizedStore[],
    loading: false,
    async load() {
      if (stores.loading || stores.all.length) return
      stores.loading = true
      stores.all = (await accepted(api.common.getAllAuthorizedStores))?.data ?? []
      stores.loading = false
    },
  })
  void stores.load()
  return stores
}
