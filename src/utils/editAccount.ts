import { $storage } from '@/platform/storage'
import type { LoginRecord } from '@/records/loginRecord'

/** Every account that has logged in on this phone, by user id, so that its user can switch without a password. */
const KEY = 'accountManagement'

export type StoredAccounts = Record<string, LoginRecord>

export const getAccountManagement = () => $storage.get(KEY) ?? undefined

/** The newest record of a user replaces the older one: its token is the one that works. */
export function setAccountManagement(record: LoginRecord) {
  $storage.set(KEY, { ...getAccountManagement(), [record.uid]: record })
}

export function deleteAccount(uid: string | number) {
  const accounts = getAccountManagement()
  if (!accounts) return
  delete accounts[uid]
  $storage.set(KEY, accounts)
}
