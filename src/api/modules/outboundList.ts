import { post, type Paged } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { SaleOrder, SaleOrderLine } from '@/records/leasing/saleOrder'

interface CollectedOrder extends Pick<
  SaleOrder,
  'saleOrderNum' | 'custName' | 'documentNum' | 'deliveryPointName' | 'createTime'
> {
  bizRequisitionVoList?: (Pick<SaleOrderLine, 'astName' | 'brand' | 'model' | 'spec' | 'unit'> & {
    receiveNum: number
  })[]
}

/** Sale orders whose devices were collected. */
export const outboundList = {
  getData: post<CollectedOrder[], Paged<{ custName: string; deliveryPointId: Id }>>(
    '/assistive/saleOrder/getRequisition',
  ),
}
