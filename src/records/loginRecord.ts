import type { Code, Id } from './codes'

/** The answer to a login, kept for each stored account. */
export interface LoginRecord {
  /** Goes with every request as `Authorization`. */
  access_token: string
  uid: Id
  /** The login name. */
  uname: string
  nickName: string
  tenant_id: Code
  maxRoleKey: string
  /** The first role is the session's. */
  roleList: { roleKey: string; roleName: string }[]
}
