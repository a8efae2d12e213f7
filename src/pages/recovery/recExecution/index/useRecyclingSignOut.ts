import { api } from '@/api'
import { hasReached } from '@/flows/leasing/hasReached'
import { findPlace } from '@/flows/sign/locate'
import { textOf } from '@/flows/sign/recentFix'
import { useSignStep } from '@/flows/sign/useSignStep'
import { notice } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { fixWithin } from '@/platform/position'
import type { Id } from '@/records/codes'
import { SIGNED_OUT, type OrderCustomer } from '@/records/leasing/serviceWorkOrder'
import { signReader } from '@/records/signAnswers'

const FIX_TIME = 4000
const NO_FIX = '0,0'

/** Signs out of the visit at which a customer's units were taken back; the page closes then. */
export function useRecyclingSignOut(workOrderId: Id, customer: () => OrderCustomer, signedOut: () => void) {
  const page = usePage()
  return useSignStep({
    maskText: '发起签退中',
    locate: () => findPlace({ wait: FIX_TIME, names: 'door', standIn: { lnglat: NO_FIX, address: '' } }),
    check({ lnglat, address }) {
      const { custId, appointTime } = customer()
      const order = { workOrderId, custId, appointTime, implStatus: SIGNED_OUT }
      return api.recExecution.checkPosition({ ...order, lnglat, address })
    },
    async photo(base64) {
      const lnglat = textOf(await fixWithin(FIX_TIME), NO_FIX)
      return api.recExecution.addSignOutPng({ base64, bizId: workOrderId, param: JSON.stringify({ lnglat }) })
    },
    read: signReader(['该客户还有未执行完成的工单！', '该工单已跨月，请删除工单重新预约或者修改时间！']),
    holds: () => hasReached('recycling', workOrderId, SIGNED_OUT),
    accepted(by) {
      signedOut()
      notice(by === 'photo' ? '拍照签退成功' : '签退成功')
      page.later(() => page.back(), 1000)
    },
  })
}
