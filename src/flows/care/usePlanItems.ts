import { computed, ref } from 'vue'
import { readJson } from '@/platform/query'
import { $storage } from '@/platform/storage'
import { choosesItems, doneItems, planItems, type CareOrder, type PlanItem } from '@/records/care/careOrder'

/** One key for all orders: what was ticked last is offered again where the order's plan has it. */
const KEPT = 'actualContentList'

const keptCodes = () => readJson<unknown[]>($storage.get(KEPT))?.map(String)

/** The service items of an order's plan and which of them are done; `chosen` holds their codes. */
export function usePlanItems() {
  const items = ref<PlanItem[]>([])
  const chosen = ref<string[]>([])
  /** Without a choice all items are done. */
  const selectable = ref(false)

  function load(order: CareOrder) {
    items.value = planItems(order)
    selectable.value = choosesItems(order, $storage.get('careOrderType'))
    const codes = items.value.map(({ name }) => name)
    const wanted = keptCodes() ?? doneItems(order)
    chosen.value = selectable.value ? codes.filter((code) => wanted.includes(code)) : codes
  }

  function choose(codes: string[]) {
    chosen.value = codes
    $storage.set(KEPT, JSON.stringify(codes))
  }

  const done = computed(() => items.value.filter(({ name }) => chosen.value.includes(name)))
  /** What is done, to be read: each label once. */
  const labels = computed(() => [...new Set(done.value.map(({ label }) => label))].join(','))

  /** What is done, for the order's record: codes and labels by their place in the plan. */
  const record = () => ({
    actualContent: done.value.flatMap(({ code }) => code ?? []).join(','),
    actualContentDesc: done.value.map(({ label }) => label).join(','),
  })

  return { items, chosen, selectable, labels, load, choose, record, forget: () => $storage.remove(KEPT) }
}
