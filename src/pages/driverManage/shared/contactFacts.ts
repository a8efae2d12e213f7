/*
 * Builds labelled lines for contact details, keeping the raw phone or address beside the text for
 * whoever acts on it.
 */
import type { Fact } from '@/components/FactList.vue'
import { maskPhone } from '@/utils/texts'

/** A fact on a line of its own. */
export const fact = (label: string, text: unknown): Fact => ({ label, text: text ?? '', wide: true })

/**
 * Only the text is masked; `phone` keeps the full number.
 */
export const phoneFact = (phone: string | undefined, label = '联系电话：'): Fact => ({
  ...fact(label, maskPhone(phone, { missing: '****' })),
  phone,
})

export const addressFact = (address: string | undefined, label = '地址：'): Fact => ({
  ...fact(label, address),
  address,
})
