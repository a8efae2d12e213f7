import type { LoginRecord } from '@/records/loginRecord'
import type { Stored } from '@/stored'

/** What a login leaves in the phone's storage. */
export const sessionOf = (record: LoginRecord): Partial<Stored> => ({
  token: record.access_token,
  uid: record.uid,
  uname: record.uname,
  nickName: record.nickName,
  tenantId: record.tenant_id,
  maxRoleKey: record.maxRoleKey,
  roleKey: record.roleList[0]?.roleKey ?? '',
  accountManagement: { [record.uid]: record },
})
