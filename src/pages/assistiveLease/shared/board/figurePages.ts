import type { Route } from '@/routes'

/** What a tap on a board's figure opens: the same for an area and for a store. */
export type Figure =
  | 'serve-customers'
  | 'add-customers'
  | 'stop-customers'
  | 'abnormal-customers'
  | 'sustain-product'
  | 'disposable-product'

const MANAGE = '/pages/assistiveLease/assistiveLeaseManage'
export const areaPage = (figure: Figure): Route => `${MANAGE}/assistiveLease-zjl/${figure}/index`
export const storePage = (figure: Figure): Route => `${MANAGE}/assistiveLease-dz/${figure}/index`
