import { listTells } from '@/flows/listTells'
import { takeStep } from '@/flows/steps/takeStep'
import { usePage } from '@/platform/pages'
import { sameCode, type Code, type Id } from '@/records/codes'
import { PHONE } from '@/records/crm/enums'
import { FINISHED, type CrmOrder } from '@/records/crm/crmOrder'
import { dayText } from '@/utils/date'
import type { CrmVariant } from './variant'

/** Begins a follow-up, and opens orders that have been begun. */
export function useFollowUpStart({ orders, routes }: CrmVariant) {
  const page = usePage()

  const open = (orderId: Id, type: Code) =>
    page.openPage(routes.followUp, { orderId, type: sameCode(type, PHONE) ? 'phoneFollow' : 'homeVisit' })

  /** Creates an order for a customer and opens it. After a lost answer it opens one of this kind that is due and open. */
  async function start(custId: Id, type: string) {
    const isBegun = (order: Partial<CrmOrder>) => {
      if (order.type === undefined || order.status === undefined) return undefined
      const isDue = (order.appointTime ?? '').slice(0, 10) <= dayText()
      return isDue && sameCode(order.type, type) && !sameCode(order.status, FINISHED)
    }
    let orderId: Id | undefined
    const outcome = await takeStep({
      about: `${routes.followUp}/${custId}/${type}`,
      maskText: '创建工单中...',
      async send() {
        const answer = await orders.addOrder({ custId, type })
        orderId = answer.data?.orderId
        return answer
      },
      holds: () =>
        listTells(orders.getOrderListByQuery({ custId }), (rows) => {
          orderId = rows.find(isBegun)?.orderId
          return orderId !== undefined || (rows.some((row) => isBegun(row) === undefined) ? undefined : false)
        }),
      refusal: '工单创建失败，请稍后重试',
    })
    if (outcome === 'done' && orderId !== undefined) await open(orderId, type)
  }

  return { open, start }
}
