import { del, get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** Execution of a configuration. */
export const configExecuteInfo = {
  addCard: get.path((astId) => `/assistive/allo/getAstProductList/${part(astId)}`),
  addLease: get.path((nuiqueCode) => `/assistive/allo/getAstDetail/${part(nuiqueCode)}`),
  addSignInPng: post<unknown, object>('/assistive/allo/addSignInPng'),
  addSignOutPng: post<unknown, object>('/assistive/allo/addSignOutPng'),
  checkPosition: post<
    unknown,
    {
      custId: Id
      workOrderId: Id
      implStatus: Code
      signInAddr: string
      signInLnglat: string
      signOutAddr: string
      signOutLnglat: string
      positioningSign: boolean
    }
  >('/assistive/allo/checkPosition'),
  deletePhoto: del.path((bizFileId) => `/assistive/allo/deletePhoto/${part(bizFileId)}`),
  getCard: get.path((workOrderId) => `/assistive/allo/getCustInfoByWorkOrderId/${part(workOrderId)}`),
  getInfo: post<unknown, { custId: Id; serviceType: Code; workOrderId: Id; zoneId: Id }>(
    '/assistive/allo/listProductByAdapt',
  ),
  getNameList: get.path((zoneId) => `/assistive/allo/getAstList/${part(zoneId)}`),
  getPhoto: get.path((bizId) => `/assistive/allo/getPhoto/${part(bizId)}`),
  print: post<unknown, { workOrderId: Id }>('/assistive/orderPrint/print'),
  submit: post<
    unknown,
    { param: string; userId: Id; userName: string; base64: string; voice: string; evaluateScore: Code }
  >('/assistive/allo/addAstProduct'),
}
