import { del, get, part, post } from '@/api/endpoint'
import type { BizFile } from '@/records/bizFile'
import type { Code, Id } from '@/records/codes'
import type { LeaseDevice } from '@/records/leasing/leaseDevice'
import type { ConfigurationProposal, DeviceOffer, ProductCard } from '@/records/leasing/productCard'
import type { OrderCustomer } from '@/records/leasing/serviceWorkOrder'
import type { HandOver } from './configTable'
import type { ServicePhoto, ServicePositionCheck } from './executeInfo'

/** Execution of a configuration. */
export const configExecuteInfo = {
  addCard: get.path<ProductCard[]>((astId) => `/assistive/allo/getAstProductList/${part(astId)}`),
  addLease: get.path<LeaseDevice>((nuiqueCode) => `/assistive/allo/getAstDetail/${part(nuiqueCode)}`),
  addSignInPng: post<unknown, ServicePhoto>('/assistive/allo/addSignInPng'),
  addSignOutPng: post<unknown, ServicePhoto>('/assistive/allo/addSignOutPng'),
  checkPosition: post<unknown, ServicePositionCheck>('/assistive/allo/checkPosition'),
  deletePhoto: del.path((bizFileId) => `/assistive/allo/deletePhoto/${part(bizFileId)}`),
  getCard: get.path<OrderCustomer>(
    (workOrderId) => `/assistive/allo/getCustInfoByWorkOrderId/${part(workOrderId)}`,
  ),
  getInfo: post<ConfigurationProposal, { custId: Id; serviceType: Code; workOrderId?: Id; zoneId?: Id }>(
    '/assistive/allo/listProductByAdapt',
  ),
  getNameList: get.path<DeviceOffer>((zoneId) => `/assistive/allo/getAstList/${part(zoneId)}`),
  getPhoto: get.path<BizFile[]>((bizId) => `/assistive/allo/getPhoto/${part(bizId)}`),
  print: post<{ url: string }, [{ workOrderId: Id }]>('/assistive/orderPrint/print'),
  submit: post<unknown, HandOver>('/assistive/allo/addAstProduct'),
}
