import { accepted } from '@/flows/accepted'
import { listTells } from '@/flows/listTells'
import { takeStep } from '@/flows/steps/takeStep'
import { usePage } from '@/platform/pages'
import { sameCode, type Code, type Id } from '@/records/codes'
import { PHONE } from '@/records/crm/enums'
import { FINISHED, type CrmOrder } from '@/records/crm/crmOrder'
import { dayText } from '@/utils/date'
import type { ApiResult } from '@/utils/request'
import type { CrmVariant } from './variant'

/** Ids grow: that of the newest order is the longest, and among those the last. */
const newest = (orders: CrmOrder[]) =>
  orders
    .map((order) => ({ order, id: String(order.orderId) }))
    .sort(({ id: one }, { id: other }) => one.length - other.length || one.localeCompare(other))
    .at(-1)?.order

/** A follow-up that begins now is due at once; what is planned for another day is none of its kind. */
const isDue = ({ appointTime = '' }: CrmOrder) => appointTime.slice(0, 10) <= dayText()

/** Begins a follow-up, and opens orders that have been begun. */
export function useFollowUpStart({ orders, routes }: CrmVariant) {
  const page = usePage()

  const open = (orderId: Id, type: Code) =>
    page.openPage(routes.followUp, { orderId, type: sameCode(type, PHONE) ? 'phoneFollow' : 'homeVisit' })

  /** Creates an order for a customer and opens it; one whose answer was lost is opened, not created again. */
  async function start(custId: Id, type: string): Promise<unknown> {
    const all = () => orders.getOrderListByQuery({ custId })
    const isBegun = (order: CrmOrder) =>
      sameCode(order.type, type) && isDue(order) && !sameCode(order.status, FINISHED)
    let answer: ApiResult<{ orderId: Id }> | undefined
    const outcome = await takeStep({
      about: `${routes.followUp}/${custId}/${type}`,
      maskText: '创建工单中...',
      send: async () => (answer = await orders.addOrder({ custId, type })),
      holds: () => listTells(all(), (rows) => rows.some(isBegun)),
      refusal: '工单创建失败，请稍后重试',
    })
    if (outcome !== 'done') return
    if (answer?.data) return open(answer.data.orderId, type)
    const begun = newest((await accepted(all))?.data?.filter(isBegun) ?? [])
    return begun && open(begun.orderId, type)
  }

  return { open, start }
}
