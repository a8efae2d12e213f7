import { post, type Guarded } from '@/api/endpoint'
import type { SaleOrder, SaleOrderLine } from '@/records/leasing/saleOrder'

/** A line as the return form has it: how much was ordered and how much comes back, ticked by one empty text. */
interface ReturnLine extends SaleOrderLine {
  numberStr: number
  num?: number
  check: string[]
}

interface OrderReturn extends SaleOrder {
  buyCardList: ReturnLine[]
  leaseCardList: ReturnLine[]
  fallbackReason: string
}

/** Return of a sale order. */
export const chargeBack = {
  getData: post<SaleOrder, { saleOrderNum: string; removeOtherApplications: true }>(
    '/assistive/saleOrder/getSaleInfoByOrderNum',
  ),
  submit: post<unknown, Guarded<OrderReturn>>('/assistive/saleOrder/fallbackOrder'),
}
