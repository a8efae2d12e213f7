import { $storage } from '@/platform/storage'
import type { DocumentCheckRecord } from '@/records/documentCheck'

/** Passes to the boards were once kept under the bare user id: one that has run out is taken away. */
export function dropOldPass() {
  const key = `${$storage.get('uid')}` as `${number}`
  const pass = $storage.get(key) as unknown as DocumentCheckRecord | undefined
  if (Number(pass?.expireDate) <= Date.now()) $storage.remove(key)
}
