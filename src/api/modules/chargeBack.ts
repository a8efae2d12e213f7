import { post } from '@/api/endpoint'

/** Return of a sale order. */
export const chargeBack = {
  getData: post<unknown, { saleOrderNum: string; removeOtherApplications: boolean }>(
    '/assistive/saleOrder/getSaleInfoByOrderNum',
  ),
  submit: post<unknown, object>('/assistive/saleOrder/fallbackOrder'),
}
