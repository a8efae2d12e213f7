import { toValue, type MaybeRefOrGetter } from 'vue'
import { api } from '@/api'
import { pageHas } from '@/flows/listTells'
import { takeStep } from '@/flows/steps/takeStep'
import { useSubmitLock } from '@/flows/useSubmitLock'
import { usePage } from '@/platform/pages'
import { ALL_REQUESTS, type SaleOrder } from '@/records/leasing/saleOrder'

/** The customers of a request; undefined when the back end does not tell. */
export async function customersOf(saleOrderNum: string) {
  const answer = await api.saleDetail.getCard({ saleOrderNum })
  return answer.code === 200 ? (answer.data ?? []) : undefined
}

/** Once it is submitted, the request stands on the list. */
export function isListed(custName: string, isIt: (order: SaleOrder) => boolean) {
  const filter = { custName, deliveryPointId: '', requestStatusList: ALL_REQUESTS }
  return pageHas(
    api.saleRequestList.getAllList({ ...filter, pageNum: 1, pageSize: 50 }),
    (orders) => orders.some(isIt),
    ({ requestTime }) => requestTime,
  )
}

/** Deletes a request that is being prepared; `someone` is the name of one of its customers. */
export function useRequestDeletion(number: MaybeRefOrGetter<string>, someone: () => string) {
  const page = usePage()
  const { busy, run } = useSubmitLock()

  /** A request that has been submitted names no customers here either. */
  async function isDeleted(saleOrderNum: string) {
    const isSubmitted = await isListed(someone(), (order) => order.saleOrderNum === saleOrderNum)
    const left = await customersOf(saleOrderNum)
    return isSubmitted === undefined || !left ? undefined : !isSubmitted && !left.length
  }

  const remove = () =>
    run(async () => {
      const saleOrderNum = toValue(number)
      // after a refusal the question stands again
      while (await page.ask({ message: '确认删除当前订单吗？', confirm: '确认', cancel: '取消' })) {
        const outcome = await takeStep({
          about: `draft/${saleOrderNum}`,
          maskText: '删除中',
          send: () => api.saleRequest.deleteSale({ saleOrderNum }),
          holds: () => isDeleted(saleOrderNum),
          text: '删除成功',
          done: () => page.back(),
        })
        if (outcome === 'done') return true
      }
    })

  return { isDeleting: busy, remove }
}
