import { ref } from 'vue'
import { api } from '@/api'
import { doubtAbout } from '@/flows/steps/doubts'
import { takeStep } from '@/flows/steps/takeStep'
import { listTells } from '@/flows/listTells'
import { useWholeList } from '@/flows/useWholeList'
import { notice } from '@/platform/feedback'
import { sameCode, type Id } from '@/records/codes'
import { dayText } from '@/utils/date'
import { followBody, type FollowBody, type FollowOrderQuery } from '@/records/followUp/followOrder'

/** Ten orders are all that the back end is asked for. */
const PAGE = { pageNum: 1, pageSize: 10 }
const OWN = { pageNum: 1, pageSize: 100 }

/** What was asked for yesterday cannot be followed today. */
function fromToday(query: FollowOrderQuery): FollowOrderQuery {
  const today = dayText()
  const notBefore = (time: string) => (time < today ? `${today}${time.slice(today.length)}` : time)
  return { ...query, startTime: notBefore(query.startTime), endTime: notBefore(query.endTime) }
}

/** Colleagues' orders as they were asked for last, and the one that the user chooses to follow. */
export function useFollowOrders() {
  const chosen = ref<Id | ''>('')
  /** What the rows belong to: the form may have been changed since. */
  let asked: FollowOrderQuery
  /** How many fit, of which the first show. */
  const total = ref(0)
  const list = useWholeList(async () => {
    const answer = await api.workbenchTaskFollow.orderListByQuery({ ...fromToday(asked), ...PAGE })
    total.value = answer.total ?? 0
    return answer
  })

  function search(query: FollowOrderQuery) {
    asked = query
    chosen.value = ''
    return list.reset()
  }

  /** The chosen order, ready to be sent; undefined when there is none, as the user has read. */
  function body(): FollowBody | undefined {
    const order = list.rows.find(({ orderId }) => sameCode(orderId, chosen.value))
    if (!order) return void notice('请选择至少一个订单进行跟单')
    return followBody(asked, order)
  }

  /** A task's follow-up and one without a task are two. */
  const creationOf = ({ taskId = '', orderId }: FollowBody) => `followUp/new/${taskId}/${orderId}`
  /** It has been sent, and nobody knows yet whether it is made. */
  const isInDoubt = (order: FollowBody) => Boolean(doubtAbout(creationOf(order)).read())

  /** Makes the follow-up, and leads on with its id, where that is known. Else the user has read why there is none. */
  async function create(order: FollowBody, leadOn: (created: { taskFollowId?: Id }) => unknown) {
    const { orderId } = order
    let created: Id | undefined
    await takeStep({
      about: creationOf(order),
      form: { orderId },
      async send() {
        const answer = await api.workbenchTaskFollow.addTaskFollow(order)
        created = answer.data?.taskFollowId
        return answer
      },
      holds: (isSent) =>
        listTells(api.workbenchTaskFollow.getMyFollowTaskList(OWN), (rows) => {
          const made = rows.find((row) => isSent({ orderId: row.orderId }, row.createTime))
          created = made?.taskFollowId
          return Boolean(made)
        }),
      maskText: '提交中',
      text: '跟单信息提交成功',
      pause: 0,
      done: () => leadOn({ taskFollowId: created }),
    })
  }

  return { list, total, chosen, search, body, create, isInDoubt }
}
