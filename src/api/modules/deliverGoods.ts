import { unsettled } from './unsettled'

/** A driver's delivery of devices. */
export const deliverGoods = unsettled.deliverGoods
