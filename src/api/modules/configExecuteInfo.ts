import { del, get, part, post } from '@/api/endpoint'
import type { BizFile } from '@/records/bizFile'
import type { Code, Id } from '@/records/codes'
import type { LeaseDevice } from '@/records/leasing/leaseDevice'
import type { DeviceOffer, ProductCard, ProductProposal } from '@/records/leasing/productCard'
import type { HandOver } from './configTable'
import type { ServicePositionCheck } from './executeInfo'

/** Execution of a configuration. */
export const configExecuteInfo = {
  addCard: get.path<ProductCard[]>((astId) => `/assistive/allo/getAstProductList/${part(astId)}`),
  addLease: get.path<LeaseDevice>((nuiqueCode) => `/assistive/allo/getAstDetail/${part(nuiqueCode)}`),
  addSignInPng: post<unknown, ServicePositionCheck & { base64: string }>('/assistive/allo/addSignInPng'),
  addSignOutPng: post<unknown, ServicePositionCheck & { base64: string }>('/assistive/allo/addSignOutPng'),
  checkPosition: post<unknown, ServicePositionCheck>('/assistive/allo/checkPosition'),
  deletePhoto: del.path((bizFileId) => `/assistive/allo/deletePhoto/${part(bizFileId)}`),
  getCard: get.path((workOrderId) => `/assistive/allo/getCustInfoByWorkOrderId/${part(workOrderId)}`),
  getInfo: post<ProductProposal, { custId: Id; serviceType: Code; workOrderId: Id; zoneId: Id }>(
    '/assistive/allo/listProductByAdapt',
  ),
  getNameList: get.path<DeviceOffer>((zoneId) => `/assistive/allo/getAstList/${part(zoneId)}`),
  getPhoto: get.path<BizFile[]>((bizId) => `/assistive/allo/getPhoto/${part(bizId)}`),
  print: post<{ url: string }, [{ workOrderId: Id }]>('/assistive/orderPrint/print'),
  submit: post<unknown, HandOver>('/assistive/allo/addAstProduct'),
}
