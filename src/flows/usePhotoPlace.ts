import { reactive } from 'vue'
import { recentPlace } from '@/flows/sign/locate'

/**
 * The place on the watermark of a visit's photos: as the phone finds it, else as the record tells it, else as the user
 * types it.
 *
 *   const place = usePhotoPlace({ known: () => order.value?.address })
 *   const photos = usePhotoQueue([…], {
 *     ready: place.ready,
 *     watermark: () => ({ person: order.value?.careCustName, location: place.text() }),
 *   })
 *   <AddressPrompt :place="place" />
 */
export function usePhotoPlace({
  known = () => '',
  insists = false,
}: {
  known?: () => string | undefined
  /** Asks again when nothing was typed. */
  insists?: boolean
} = {}) {
  let found = ''
  let typed: string | undefined
  let answered = (_: string) => {}

  const place = reactive({
    /** The user is asked for the address. */
    asking: false,
    answer(text: string) {
      place.asking = false
      answered(text)
    },
    /** Settles the place before photos are sent. */
    async ready(asks = true) {
      found = (await recentPlace())?.address || known() || ''
      if (found || !asks || (insists ? typed : typed !== undefined)) return
      typed = await new Promise<string>((resolve) => {
        answered = resolve
        place.asking = true
      })
    },
    text: () => found || typed || '',
  })
  return place
}

export type PhotoPlace = ReturnType<typeof usePhotoPlace>
