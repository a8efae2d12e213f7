/*
 * Gives a leader figures and lists about the finished follow-ups of a team in the second variant's
 * book. The team is set up on demand, which also writes the consultants' customers and orders into
 * that book, so it has to exist before orders are counted. The routes then share one filter by
 * follower, period and customer type, and either count the result by kind or turn it into pages of
 * views.
 */
import { after, at, earlierToday, fail, ok, paged, type Area, type World } from '../core.ts'
import { users } from '../users.ts'
import { crmBooks } from './book.ts'
import type { Follower } from './sample.ts'
import { consultants } from './staff.ts'
import { customerTypes, FINISHED, HOME_VISIT, PHONE, type Order } from './tables.ts'
import { orderView } from './views.ts'

const PARTNERS = ['颐康', '福安', '瑞祥', '和美']
const STATES = ['30', '31', '32', '40']

/** A leader's staff: the sample sales person, and consultants whose follow-ups only show here. */
const team = (world: World): Follower[] => {
  const book = world.use(crmBooks.kelt)
  // Picked by position, so reordering the users changes who is in the team.
  const sales = users[14]!
  // The result is dropped; the call is made for what it sets off in the book, so that this
  // person's follow-ups are there to be counted.
  book.customersOf(sales)
  // Names and types shift with the index: the first consultant gets 颐康敬老院 and 福安护理站, the second
  // 福安敬老院 and 瑞祥护理站.
  consultants.forEach((member, index) => {
    const customers = ['敬老院', '护理站'].map((kind, number) =>
      book.addCustomer({
        custName: PARTNERS[(index + number) % PARTNERS.length]! + kind,
        type: customerTypes[(index + number) % customerTypes.length]!.custTypeId,
        followerId: member.uid,
      }),
    )
    // The number of orders varies from 3 to 13 but is the same on each run: indexes 0, 1, 2 and 3
    // give 3, 8, 13 and 7. They alternate between the two customers.
    for (let number = 0; number < 3 + ((index * 5) % 11); number++) {
      // The newest order is from earlier today, the others go back in steps of three days.
      const appointTime = number ? at(-number * 3, '10:00:00') : earlierToday(60)
      book.addOrder(customers[number % 2]!, member, {
        type: (index + number) % 3 ? PHONE : HOME_VISIT,
        status: FINISHED,
        appointTime,
        signOutTime: after(appointTime, 30),
        followerStatus: STATES[(index + number) % STATES.length]!,
      })
    }
  })
  return [sales, ...consultants]
}

interface Ask {
  followerId?: string
  followerName?: string
  /** The customers' type; in the list of orders the way of the follow-up. */
  type?: string
  custType?: string
  followerStatus?: string
  statusList?: string[]
  startTime?: string
  endTime?: string
  pageNum?: number
  pageSize?: number
}

export const crmTeam: Area = (world) => {
  const book = world.use(crmBooks.kelt)
  // A function, so the team is asked for when a request needs it and not while the area is being
  // set up.
  const members = () => world.use(team)

  // The array from members() is always truthy; it stands in front so that the team's orders are in
  // the book before they are filtered. Period ends are included, and an absent condition lets
  // everything through. The customer lookup relies on each order's customer still being in the
  // book.
  const ordersOf = (ids: string[], { startTime, endTime }: Ask, custType?: string) =>
    members() &&
    [...book.orders.values()].filter(
      ({ followerId, status, signOutTime, custId }) =>
        ids.includes(followerId) &&
        status === FINISHED &&
        (!startTime || signOutTime >= startTime) &&
        (!endTime || signOutTime <= endTime) &&
        (!custType || book.customers.get(custId)!.type === custType),
    )
  const figures = (orders: Order[]) => ({
    phoneFollowNum: orders.filter(({ type }) => type === PHONE).length,
    homeFollowNum: orders.filter(({ type }) => type === HOME_VISIT).length,
  })

  return {
    'POST /crm/keltCustomerType/listByQuery': () => ok(customerTypes),
    'POST /crm/keltCustomer/statisticsByLeader': ({ body }) => {
      const ask = body as Ask
      // Without a chosen follower the figures cover the whole team.
      const ids = members().map(({ uid }) => uid)
      return ok(figures(ordersOf(ask.followerId ? [ask.followerId] : ids, ask, ask.type)))
    },
    'POST /crm/keltCustomer/statisticsInfoByLeader': ({ body }) => {
      const ask = body as Ask
      // Each name includes the empty text, so leaving out the name lists everybody.
      const found = members().filter(({ nickName }) => nickName.includes(ask.followerName ?? ''))
      const rows = found.map(({ uid, nickName }) => ({
        employeeId: uid,
        employeeName: nickName,
        ...figures(ordersOf([uid], ask, ask.type)),
      }))
      return paged(rows, ask)
    },
    'POST /crm/keltOrder/pcPageByQuery': ({ body }) => {
      const ask = body as Ask
      if (!ask.followerId || !ask.statusList?.length) return fail('查询条件不完整')
      const isAsked = ({ type, followerStatus }: Order) =>
        (!ask.type || type === ask.type) && (!ask.followerStatus || followerStatus === ask.followerStatus)
      // Here the customer type comes from custType, because type already stands for call or visit
      // in this request.
      const found = ordersOf([ask.followerId], ask, ask.custType)
        .filter(isAsked)
        .sort((one, other) => other.appointTime.localeCompare(one.appointTime))
      return paged(
        found.map((order) => orderView('kelt', book, order)),
        ask,
      )
    },
  }
}
