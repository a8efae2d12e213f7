import { ref } from 'vue'
import type { Paged } from '@/api/endpoint'
import type { ListItem } from '@/flows/care/careLine'
import { usePagedList } from '@/flows/usePagedList'
import { usePage } from '@/platform/pages'
import { readJson } from '@/platform/query'
import type { CareCustomer } from '@/records/care/careCustomer'
import type { Code } from '@/records/codes'
import type { ApiResult } from '@/utils/request'
import type { CustomerFilter } from './CustomerSearch.vue'

/** What some lists can be searched by beside name and disability grade. */
type Choice = 'enjoyAssistiveService' | 'recommendResult'

export interface CustomerQuery extends Partial<Record<Choice, Code>> {
  /** "1" nursing, "2" training */
  type: Code
  careCustName: string
  disabilityGrade: Code
}

export interface CustomerSource {
  fetch(query: Paged<CustomerQuery>, item: ListItem): Promise<ApiResult<CareCustomer[]>>
  choice?: Choice
}

/** The customers of a page that a home opens with an `item`, and `search` for its `CustomerSearch`. */
export function useCustomerSearch({ fetch, choice }: CustomerSource) {
  const page = usePage()
  const item = readJson<ListItem>(page.query.item) ?? {}
  const filter = ref<Partial<CustomerFilter>>({})

  const list = usePagedList({
    fetch(page) {
      const { careCustName = '', disabilityGrade = '' } = filter.value
      const more = choice && { [choice]: filter.value[choice] ?? '' }
      return fetch({ type: item.type || 1, careCustName, disabilityGrade, ...more, ...page }, item)
    },
    pageSize: 5,
  })
  page.onShow(list.refresh)

  function search(chosen: CustomerFilter) {
    filter.value = chosen
    list.reset()
  }

  return { item, list, search }
}
