import { reactive } from 'vue'
import { usePage } from '@/platform/pages'

/** The pop-up of a tapped number or address, and the page on which it was tapped. `ContactPopups` draws it there. */
export const tapped = reactive({
  page: 0,
  shown: undefined as 'number' | 'address' | undefined,
  number: '',
  address: '',
})

/**
 * Numbers and addresses to tap, in any component of a page; the page holds the pop-ups:
 *
 *   const contact = useContact()
 *   <button class="link" @click="contact.call(customer.phone)">
 *
 * The number is handed over in full, also where it shows masked.
 */
export function useContact() {
  const page = usePage().id
  return {
    /** Offers a number to the phone's dialer. */
    call(number?: string | number | null) {
      if (number) Object.assign(tapped, { page, shown: 'number', number: String(number) })
    },
    /** Offers to open an address in a map application. */
    map(address?: string | null) {
      if (address) Object.assign(tapped, { page, shown: 'address', address })
    },
  }
}
