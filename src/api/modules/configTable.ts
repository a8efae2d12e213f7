/*
 * Looks up product cards, lease devices and a zone's offer by one value in the path, each passed
 * through `part`, and then posts the result as a `HandOver`. `configExecuteInfo` submits the same
 * type to its own endpoint, so a changed field affects both.
 */
import { get, part, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { LeaseDevice } from '@/records/leasing/leaseDevice'
import type { DeviceOffer, OrderedDevices, ProductCard } from '@/records/leasing/productCard'

/** Devices handed over to a customer. */
export interface HandOver {
  /** The lines as JSON text. */
  param: string
  userId: Id
  userName: string
  /** The signature. */
  base64: string
  voice: string
  /**
   * Required by the type: a caller without a rating must still supply a number.
   */
  evaluateScore: number
}

/** Device cards of an adaptation's advice. */
export const configTable = {
  addCard: get.path<ProductCard[]>((astId) => `/assistive/adapt/getAstProductList/${part(astId)}`),
  addLease: get.path<LeaseDevice>((nuiqueCode) => `/assistive/adapt/getAstDetail/${part(nuiqueCode)}`),
  getCardInfo: get.path<OrderedDevices | null>(
    (workOrderId) => `/assistive/adapt/listProductByAdapt/${part(workOrderId)}`,
  ),
  getNameList: get.path<DeviceOffer>((zoneId) => `/assistive/adapt/getAstList/${part(zoneId)}`),
  submit: post<unknown, HandOver>('/assistive/adapt/addAstProduct'),
}
