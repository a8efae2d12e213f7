import type { Id } from './codes'

/** A colleague, as the pickers of staff list them. */
export interface StaffUser {
  userId: Id
  nickName: string
  phonenumber: string
}
