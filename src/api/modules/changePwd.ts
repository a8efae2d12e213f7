import { post } from '@/api/endpoint'
import type { Code } from '@/records/codes'

interface NewPassword {
  /** Encrypted. */
  password: string
  phonenumber: string
  /** Of the SMS. */
  code: string
  /** Only where a phone number has several accounts. */
  userName: string
  tenantId: Code
}

/** Change of password. */
export const changePwd = {
  sendSms: post<unknown, { phonenumber: string }>('/assistive/center/sendSms'),
  updatePwd: post<unknown, NewPassword>('/assistive/center/updatePwd'),
}
