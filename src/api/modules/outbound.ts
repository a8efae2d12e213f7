import { get, part, post, type Guarded } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { LeaseDevice } from '@/records/leasing/leaseDevice'
import type { DeviceOffer, OrderedDevices, ProductCard } from '@/records/leasing/productCard'
import type { Warehouse } from '@/records/leasing/warehouse'

interface StockLines {
  /** The lines as JSON text. */
  params: string
  userId: Id
  userName: string
}

/** Outbound and return at a delivery point. */
export const outbound = {
  addAst: get('assistive/allo/getCurDayAllo'),
  addCard: post<ProductCard[], { astId: Id; warehouseId: Id }>('/assistive/allo/getAstProductList'),
  addLease: get.path<LeaseDevice>((nuiqueCode) => `/assistive/adapt/getAstDetail/${part(nuiqueCode)}`),
  getNameList: get<DeviceOffer>('/assistive/allo/getAstList'),
  getWarehouse: get<Warehouse[]>('/assistive/allo/listWarehouse'),
  /** What was collected and can be returned. */
  requisitionList: post<OrderedDevices>('assistive/allo/requisitionList'),
  returnWarehouse: post<unknown, Guarded<StockLines>>('assistive/allo/returnWarehouse'),
  submit: post<unknown, Guarded<StockLines>>('/assistive/allo/outbound'),
}
