import { ref } from 'vue'
import { locate, type Place } from '@/flows/sign/locate'

/** Where the photos are taken, for their watermark: as the phone finds it, else as the nurse types it. */
export function usePhotoPlace(ask: () => Promise<string>) {
  const found = ref('')
  const typed = ref('')
  let search: Promise<Place | undefined> | undefined

  async function look() {
    const place = await locate()
    found.value = place?.address ?? ''
    return place
  }

  return {
    /** Looks for the place anew; who asks meanwhile gets the same answer. */
    find: () => (search ??= look().finally(() => (search = undefined))),
    async askIfUnknown() {
      await search
      if (!found.value && !typed.value) typed.value = await ask()
    },
    address: () => found.value || typed.value || '获取定位失败',
  }
}
