/*
 * Keeps the customers and follow-up orders of one variant in memory. `customersOf` fills in
 * samples when an account first asks, so the other lists by account call it before they read the
 * maps. An order goes from `addOrder` through `signIn` to `finish`, which copies the outcome to
 * the customer and may add the next order. Customers, orders and files refer to each other by ids
 * from a single counter.
 */
import { keepsakes, photo } from '../care/samplePictures.ts'
import { timeText, type World } from '../core.ts'
import { fileStore } from '../files.ts'
import { idNumber, isWoman } from '../idNumber.ts'
import { places } from '../map.ts'
import { fillFor, type Book, type Follower } from './sample.ts'
import {
  CLOSED,
  CREATED,
  FINISHED,
  HOME_VISIT,
  SIGNED_IN,
  type Customer,
  type Order,
  type Variant,
} from './tables.ts'

/**
 * The first number of each variant. Both name their photo groups "crm-" plus the order's id in the
 * same file store, so the ranges must stay apart; they meet only after 4000 numbers.
 */
const FIRST: Record<Variant, number> = { crm: 91001, kelt: 95001 }

/** Customers and their follow-ups. Every account has some of its own from the time it first asks. */
const makeBook = (variant: Variant) => (world: World) => {
  const customers = new Map<string, Customer>()
  const orders = new Map<string, Order>()
  // The accounts that have been given their samples.
  const asked = new Set<string>()
  const place = world.use(places)
  // The next number to hand out, despite its name: the first record of `crm` gets 91001 itself.
  // Customers and orders draw from it together, so an id is never used for both.
  let last = FIRST[variant]

  // Fills every field with a default and lets `fields` replace it. An empty text in `fields` also
  // replaces the default, so a caller who wants the generated value must leave the key out.
  const addCustomer: Book['addCustomer'] = (fields) => {
    const number = last++
    const isPerson = fields.type === '10'
    const woman = isWoman(fields.custName)
    // the same person for every account
    const own = [...fields.custName].reduce((sum, sign) => sum + sign.charCodeAt(0), 0)
    // What is derived from `own` depends only on the characters of the name. A sum of 1000 gives
    // the birth year 1940 (30 + 10) and house number 101. The phone follows the counter instead
    // and so differs between records.
    const customer: Customer = {
      custId: String(number),
      phone: `1360026${String(number).slice(-4)}`,
      documentNum: isPerson ? idNumber('310106', `19${30 + (own % 30)}0512`, own, woman) : '',
      sex: isPerson ? String(Number(woman)) : '',
      zoneId: '',
      storeId: '',
      address: `上海市静安区兴业路${(own % 900) + 1}号`,
      remark: '',
      finalDisabilityGrade: '',
      intentionBusiness: '',
      referrerId: '',
      followerId: '',
      followerStatus: '20',
      createTime: timeText(),
      lastTime: '',
      spot: [60, 40],
      ...fields,
    }
    // Address and spot are read from the finished record, since `fields` may have replaced either,
    // and `away` later measures to that spot.
    customers.set(customer.custId, customer)
    place.settle(customer.address, customer.spot)
    return customer
  }

  const addOrder: Book['addOrder'] = (customer, user, fields) => {
    const orderId = String(last++)
    // An order that starts in a later state than `CREATED` is given a photo group at once; a fresh
    // one has none until `signIn`.
    const order: Order = {
      orderId,
      custId: customer.custId,
      status: CREATED,
      appointTime: timeText(),
      followerId: user.uid,
      followerName: user.nickName,
      followerStatus: '',
      nextType: '',
      nextAppointTime: '',
      intentionBusiness: customer.intentionBusiness,
      remark: '',
      voiceUrl: '',
      voiceTime: 0,
      voiceStatus: '',
      inServicePicture: fields.status && fields.status !== CREATED ? `crm-${orderId}` : '',
      signInAddr: '',
      signOutAddr: '',
      signOutTime: '',
      ...fields,
    }
    // Only a home visit gets a drawn photo, and it is stored under the group's name that the order
    // already carries.
    orders.set(orderId, order)
    if (order.inServicePicture && order.type === HOME_VISIT) {
      const lines = [customer.custName, order.appointTime.slice(0, 16)]
      world.use(fileStore).add(order.inServicePicture, 'photo.svg', photo('上门拜访', lines, 165))
    }
    return order
  }

  /** The customers whom somebody follows up, the newest first. */
  function customersOf(user: Follower): Customer[] {
    // The mark, not an empty result, decides whether to fill, so an account that has given up all
    // its customers does not get the samples again.
    if (!asked.has(user.uid)) {
      asked.add(user.uid)
      fillFor({ addCustomer, addOrder }, variant, user, world.use(keepsakes).evaluateFile)
    }
    // The spread makes a new array, so sorting leaves the map's order alone. Times are written
    // from year to second with fixed widths, so comparing them as text puts them in order of time.
    return [...customers.values()]
      .filter(({ followerId }) => followerId === user.uid)
      .sort((one, other) => other.createTime.localeCompare(one.createTime))
  }

  return {
    customers,
    orders,
    addCustomer,
    addOrder,
    customersOf,
    // The call is made for its side effect: without it, an account that asks for orders first
    // would find none of its samples.
    ordersOf(user: Follower): Order[] {
      customersOf(user)
      return [...orders.values()].filter(({ followerId }) => followerId === user.uid)
    },
    /** Those whom somebody has entered, whoever follows them up. */
    recommendedBy(user: Follower): Customer[] {
      customersOf(user)
      return [...customers.values()].filter(({ referrerId }) => referrerId === user.uid)
    },

    // Only names the photo group; `hasPhoto` stays false until a file is stored under that name.
    signIn(order: Order, signInAddr: string) {
      Object.assign(order, { status: SIGNED_IN, signInAddr, inServicePicture: `crm-${order.orderId}` })
    },

    /** Ends a follow-up, carries its outcome to the customer, and plans the next one. */
    finish(order: Order, outcome: Partial<Order>) {
      // One moment for both records, so the customer's `lastTime` equals the order's
      // `signOutTime`.
      const signOutTime = timeText()
      // Status and time come after `outcome` and win over anything it holds for them. The values
      // below are read from the order after this merge, so a field that the outcome leaves out
      // keeps its earlier value.
      Object.assign(order, outcome, { status: FINISHED, signOutTime })
      const customer = customers.get(order.custId)!
      const { followerStatus, intentionBusiness, nextType, nextAppointTime } = order
      Object.assign(customer, { followerStatus, lastTime: signOutTime, intentionBusiness })
      // A closed customer gets no further order, even if a next type was entered.
      if (!nextType || followerStatus === CLOSED) return
      // The follower is taken from the order, so the next follow-up stays with whoever had this
      // one.
      const user = { uid: order.followerId, nickName: order.followerName }
      addOrder(customer, user, { type: nextType, appointTime: nextAppointTime })
    },

    /** Metres from a position to the customer. */
    away: (order: Order, position: unknown) => place.away(position, customers.get(order.custId)!.spot),
    hasPhoto: ({ inServicePicture }: Order) =>
      Boolean(inServicePicture && world.use(fileStore).group(inServicePicture).length),
  }
}

/**
 * Made once, here, because `world.use` recognises shared data by the function itself. Calling
 * `makeBook` at each use would give every area a separate, empty book.
 */
export const crmBooks = { crm: makeBook('crm'), kelt: makeBook('kelt') }
export type CrmBook = ReturnType<(typeof crmBooks)['crm']>
