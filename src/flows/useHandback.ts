import { usePage } from '@/platform/pages'
import { $storage } from '@/platform/storage'
import type { Stored } from '@/stored'

/** Takes what a page above has left on the phone for this one, each time this one shows. */
export function useHandback<Key extends keyof Stored>(
  key: Key,
  take: (choice: NonNullable<Stored[Key]>) => void,
) {
  usePage().onShow(() => {
    const choice = $storage.get(key)
    $storage.remove(key)
    if (choice != null) take(choice as NonNullable<Stored[Key]>)
  })
}
