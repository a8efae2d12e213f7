import { get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** Device cards of an adaptation's advice. */
export const configTable = {
  addCard: get.path((astId) => `/assistive/adapt/getAstProductList/${part(astId)}`),
  addLease: get.path((nuiqueCode) => `/assistive/adapt/getAstDetail/${part(nuiqueCode)}`),
  getCardInfo: get.path((workOrderId) => `/assistive/adapt/listProductByAdapt/${part(workOrderId)}`),
  getNameList: get.path((zoneId) => `/assistive/adapt/getAstList/${part(zoneId)}`),
  submit: post<
    unknown,
    { param: string; userId: Id; userName: string; base64: string; voice: string; evaluateScore: Code }
  >('/assistive/adapt/addAstProduct'),
}
