import { post } from '@/api/endpoint'

/** Change of password. */
export const changePwd = {
  sendSms: post<unknown, object>('/assistive/center/sendSms'),
  updatePwd: post<unknown, object>('/assistive/center/updatePwd'),
}
