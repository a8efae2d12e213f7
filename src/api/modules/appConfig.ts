/*
 * Gathers the calls around a new configuration order: what is waiting, the customer's warehouse,
 * the devices of an online appointment, and the submission itself. Each entry is a function that
 * sends its request when a screen calls it.
 */
import { get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { Warehouse } from '@/records/leasing/warehouse'

interface ConfigurationOrder {
  custId: Id
  workOrderType: Code
  appointTime: string
  aptamerUserId: Id
  deliveryPointId: Id
  followUpId?: Id
  /**
   * Either true or left out; the type does not admit false.
   */
  isSyncAllo?: true
  receivingOrderId?: Id
  /** The order lines as JSON text. */
  bizAlloInfos: string
  isApp: true
  remark: string
  saleRemark: string
}

/** A device that a customer ordered online. */
export interface OnlineItem {
  astId: Id
  astProductId: Id
  num: number
  /** Of a lease. */
  startDate?: string
  endDate?: string
}

/**
 * Both fields can be missing, so a screen has to cope with an appointment without a list.
 */
interface OnlineAppointment {
  appointTime?: string
  onlineCustAppointmentDetailDtoList?: OnlineItem[]
}

/** A new configuration order. */
export const appConfig = {
  getData: post<unknown, object>('/assistive/adapt/getUndoInfoByType'),
  getWarehouse: get.path<Warehouse>((custId) => `/assistive/warehouse/getByCustId?custId=${part(custId)}`),
  selectAppointmentDetailList: post<OnlineAppointment, { onlineAppointId: Id }>(
    '/assistive/orderCreate/selectAppointmentDetailList',
  ),
  submit: post<unknown, ConfigurationOrder>('/assistive/orderCreate/addOrder'),
}
