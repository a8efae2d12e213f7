import { ref } from 'vue'
import { api } from '@/api'
import { accepted } from '@/flows/accepted'

const none = {
  deliveryNum: 0,
  returnGoodsNum: 0,
  recoveryNum: 0,
  deliveryAwaitingPickup: false,
  deliveryInProgress: false,
  returnGoodsAwaitingPickup: false,
  returnGoodsInProgress: false,
  recoveryAwaitingPickup: false,
  recoveryInProgress: false,
  sendPendingPickupCount: 0,
  sendInDeliveryCount: 0,
  returnPendingPickupCount: 0,
  returnInDeliveryCount: 0,
  sendCount: 0,
  returnCount: 0,
}

/** How much waits on each list; what does not arrive stays as it was. */
export type Badges = typeof none
export type Count = 'deliveryNum' | 'returnGoodsNum' | 'recoveryNum' | 'sendCount' | 'returnCount'

export function useBadges() {
  const badges = ref(none)

  async function load() {
    const devices = await accepted(() => api.driverManage.getBadge())
    if (!devices) return
    badges.value = { ...badges.value, ...devices.data }
    const materials = await accepted(() => api.materialWorkOrder.getMaterialDriverOrderCount())
    if (!materials) return
    const {
      sendPendingPickupCount = 0,
      sendInDeliveryCount = 0,
      returnPendingPickupCount = 0,
      returnInDeliveryCount = 0,
    } = materials.data ?? {}
    badges.value = {
      ...badges.value,
      sendPendingPickupCount,
      sendInDeliveryCount,
      returnPendingPickupCount,
      returnInDeliveryCount,
      sendCount: sendPendingPickupCount + sendInDeliveryCount,
      returnCount: returnPendingPickupCount + returnInDeliveryCount,
    }
  }

  return { badges, load }
}
