import { reactive } from 'vue'
import { api } from '@/api'
import type { AuthorizedStore } from '@/api/modules/common'
import { accepted } from '@/flows/accepted'

/** The user's stores, beside what a page is about: it does not wait for them. They are asked for again as a field opens. */
export function useStores() {
  let coming: Promise<void> | undefined
  async function ask() {
    stores.loading = true
    stores.all = (await accepted(api.common.getAllAuthorizedStores))?.data ?? []
    stores.loading = false
    coming = undefined
  }
  const stores = reactive({
    all: [] as AuthorizedStore[],
    loading: false,
    /** Resolves once they have come, or are known to be lost. */
    load: async () => (stores.all.length ? undefined : (coming ??= ask())),
  })
  void stores.load()
  return stores
}
