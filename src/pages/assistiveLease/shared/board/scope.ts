import type { Query } from '@/platform/query'
import type { Id } from '@/records/codes'

/** Whose figures a page of the leasing boards asks for: an area by regions, or a store by adapters. */
export interface LeasingScope {
  /** Missing when a menu opened the page. */
  zoneId?: Id
  /** Empty for a whole area. */
  storeId?: Id
  zjlPage: boolean
}

export const areaScope = ({ zoneId, storeId = '' }: Query): LeasingScope => ({
  zoneId,
  storeId,
  zjlPage: true,
})
export const storeScope = ({ zoneId, storeId }: Query): LeasingScope => ({ zoneId, storeId, zjlPage: false })
