/*
 * Runs the sign-in that comes before a recycling: place, distance check, photo, then the execution
 * page. `begin` stores the order that all later callbacks read, and starts the step only for a
 * booked one.
 */
import { api } from '@/api'
import { hasReached } from '@/flows/leasing/hasReached'
import { textOf } from '@/flows/sign/recentFix'
import { findPlace } from '@/flows/sign/locate'
import { useSignStep } from '@/flows/sign/useSignStep'
import { usePage } from '@/platform/pages'
import { fixWithin } from '@/platform/position'
import { sameCode } from '@/records/codes'
import { BOOKED, SIGNED_IN, type ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'
import { signReader } from '@/records/signAnswers'

const FIX_TIME = 4000

const read = signReader([
  '该客户还有未执行完成的工单！',
  '您还有未执行签退的工单！',
  '该工单已跨月，请删除工单重新预约或者修改时间！',
])

/** Signs the adapter in where devices are taken back, and opens the recycling. */
export function useRecyclingSignIn() {
  const page = usePage()
  // Unset until `begin` runs, so `step` must not be started directly; a later `begin` replaces it
  // for the callbacks.
  let order: ServiceWorkOrder

  const open = () =>
    void page.openPage('/pages/recovery/recExecution/index', { workOrderId: order.workOrderId })

  const step = useSignStep({
    maskText: '发起签到中',
    photoText: '加载中',
    noPhoto: '打卡失败',
    async locate() {
      const unknown = { lnglat: '', address: '' } // the back end decides
      const { lnglat, address } = await findPlace({ wait: FIX_TIME, names: 'door', standIn: unknown })
      return { lnglat, signInAddr: address }
    },
    isStandIn: ({ lnglat }) => !lnglat,
    check(place) {
      const { workOrderId, custId, appointTime } = order
      const booked = { workOrderId, custId, appointTime }
      // `implStatus` names the state to be reached, not the one the order is in.
      return api.recovery.checkDistance({ ...place, ...booked, implStatus: SIGNED_IN, signOutAddr: '' })
    },
    async photo(base64) {
      // Located anew for the photo; without a fix in time the text is '0,0', not empty as in
      // `locate`.
      const lnglat = textOf(await fixWithin(FIX_TIME), '0,0')
      return api.recovery.addSignInPng({
        base64,
        bizId: order.workOrderId,
        param: JSON.stringify({ lnglat }),
      })
    },
    read,
    holds: () => hasReached('recycling', order.workOrderId, SIGNED_IN),
    accepted: open,
    refused: () => void (step.relocating = false),
  })

  function begin(chosen: ServiceWorkOrder) {
    order = chosen
    // With any status other than booked there is nothing to sign, and the page opens directly.
    if (sameCode(order.implStatus, BOOKED)) void step.start()
    else open()
  }

  return { step, begin }
}
