import { computed, ref, watch } from 'vue'
import { useCheckedForm } from '@/flows/form/useCheckedForm'
import { usePage } from '@/platform/pages'
import type { Id } from '@/records/codes'
import { CUSTOMER_TYPES, POTENTIAL } from '@/records/crm/crmCustomer'
import { optionsOf } from '@/records/options'
import { useCustomerTypes } from '../useCustomerTypes'
import type { CrmVariant } from '../variant'
import {
  faultOf,
  newDraft,
  rowsFor,
  type CustomerDraft,
  type CustomerField,
  type FormKind,
} from './customerDraft'
import { usePlace, type PlaceField } from './usePlace'

const isPlace = (field: CustomerField): field is CustomerField & PlaceField =>
  field === 'zoneId' || field === 'storeId'

/** What adding and correcting a customer have in common: the fields, what is wrong with them, and the types to choose from. */
export function useCustomerForm(variant: CrmVariant, kind: FormKind, type: Id = '') {
  const draft = ref(newDraft(type))
  const place = usePlace(variant)

  const types = variant.isFirst ? { options: optionsOf(CUSTOMER_TYPES) } : useCustomerTypes()

  const rows = computed(() => rowsFor(variant, kind, draft.value.type))
  const faults = computed(() => {
    const found = rows.value.map((row) => {
      const { field } = row
      const value = isPlace(field) ? place.valueOf(field) : draft.value[field as keyof CustomerDraft]
      return [field, faultOf(row, value)] as const
    })
    return Object.fromEntries(found.filter(([, fault]) => fault)) as Partial<Record<CustomerField, string>>
  })
  const names = Object.fromEntries(
    rowsFor(variant, kind, POTENTIAL).map(({ field, label }) => [field, label]),
  )
  const form = useCheckedForm({
    names: names as Record<CustomerField, string>,
    checks: () =>
      Object.entries(faults.value).map(([field, text]) => ({
        section: field as CustomerField,
        fault: () => ({ text, state: text }),
      })),
  })
  /** The user has tried to send it. */
  const isTried = ref(false)

  /** What is left with the page; `settle` takes what stands for saved. */
  const written = () => JSON.stringify([draft.value, place.valueOf('zoneId'), place.valueOf('storeId')])
  let untouched = written()
  const settle = () => void (untouched = written())
  usePage().onLeave('填写的内容', () => written() !== untouched)

  return {
    draft,
    place,
    types,
    faults: computed(() => (isTried.value ? faults.value : {})),
    form,
    settle,
    submit(send: () => Promise<boolean | void>) {
      isTried.value = true
      return form.submit(send)
    },
    onTypeChange: (changed: (type: Id) => void) =>
      watch(
        () => draft.value.type,
        (chosen) => changed(chosen),
      ),
  }
}
