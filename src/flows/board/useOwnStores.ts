import { reactive } from 'vue'
import { api } from '@/api'
import type { Store } from '@/api/modules/longCareCommon'
import { accepted } from '@/flows/accepted'
import type { Code, Id } from '@/records/codes'

/** The stores of a store manager; the first one is chosen as they come. `<StoreField :own="own">` offers them. */
export function useOwnStores(onChoose: () => void) {
  const own = reactive({
    stores: [] as Store[],
    storeId: '' as Id,
    loading: false,
    failed: false,
    chosen: () => own.stores.find((one) => one.storeId === own.storeId),
    choose(id: Code) {
      own.storeId = id
      onChoose()
    },
    async load() {
      // a second answer would take the choice back
      if (own.loading) return
      own.loading = true
      own.failed = false
      const answer = await accepted(() => api.longCareCommon.getStoreList())
      own.loading = false
      own.failed = !answer
      own.stores = answer?.data ?? []
      own.choose(own.stores[0]?.storeId ?? '')
    },
  })
  return own
}

export type OwnStores = ReturnType<typeof useOwnStores>
