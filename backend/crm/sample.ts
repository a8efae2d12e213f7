/*
 * Fills a book with customers and follow-ups for one account, dated relative to today so that the
 * lists have something in them whenever they are asked for. Rows become customers first, because
 * the orders need them; then come open orders, then finished ones, which also set the customers'
 * last contact. The first variant gets a further set of customers recommended by the account but
 * followed by somebody else.
 */
import { after, at, earlierToday } from '../core.ts'
import type { Spot } from '../map.ts'
import { stores } from '../regions.ts'
import type { SampleUser } from '../users.ts'
import {
  customerTypes,
  FINISHED,
  HOME_VISIT,
  LOCKED,
  PHONE,
  type Customer,
  type Order,
  type Variant,
} from './tables.ts'

const NEAR: Spot = [60, 40]
/**
 * For the few rows that name a spot of their own; the others fall back to the near one.
 */
const FAR: Spot = [2600, 900]

type CustomerRow = [name: string, followerStatus: string, intentions: string, days: number, spot?: Spot]

/** Potential customers of whoever asks first. The days tell how long ago they were entered. */
const potential: CustomerRow[] = [
  ['葛兰芳', '31', '30,10', 40],
  ['项振华', '30', '10', 12],
  ['娄秀贞', '20', '20', 3, FAR],
  ['卫国良', '32', '10,60', 25],
  ['裴玉英', '20', '', 6],
  ['郁德昌', '30', '50', 33],
  ['苗春花', '31', '20,30', 9],
  ['蒲正荣', '20', '40', 1],
  ['向丽华', '30', '10', 17],
  ['辛阿根', '40', '30', 52],
  ['凌翠娥', '20', '60', 2],
  ['封守义', '31', '10,20', 21],
]
const enterprises: CustomerRow[] = [
  ['康宁街道办事处', '31', '', 30],
  ['福寿社区居委会', '20', '', 8],
  ['静安老年协会', '30', '', 60, FAR],
]
const partners: CustomerRow[] = [
  ['颐和护理院', '31', '', 28],
  ['康宁一村居委会', '30', '', 15],
  ['安泰医院', '20', '', 5, FAR],
  ['宝庆实业', '32', '', 44],
  ['长风日间照料中心', '20', '', 2],
]

/** Recommended to colleagues; the code says what the customer was won for. */
const recommended: [name: string, followerStatus: string, days: number, conversion?: string][] = [
  ['施国强', '100', 0, '22'],
  ['屈美琴', '100', 1, '21'],
  ['鲍阿珍', '100', 2, '20'],
  ['储有福', '100', 35, '23'],
  ['糜秀兰', '20', 0],
  ['路宝珠', '30', 0],
  ['经发祥', '31', 1],
  ['房小妹', '32', 1],
  ['裘永年', '40', 2],
  ['干月娥', '20', 2],
  ['解福林', '30', 0],
  ['应惠芬', '20', 1],
]

/**
 * Id and name are enough to own a follow-up, so people without an account fit as well.
 */
export type Follower = Pick<SampleUser, 'uid' | 'nickName'>
/**
 * The part of a book that filling needs. Callers may leave out all but the required fields.
 */
export interface Book {
  addCustomer(fields: Partial<Customer> & Pick<Customer, 'custName' | 'type'>): Customer
  addOrder(customer: Customer, user: Follower, fields: Partial<Order> & Pick<Order, 'type'>): Order
}

/**
 * The sample customers share this one zone, so the list of stores must not be empty.
 */
const store = stores[0]!

/** What an account finds when it first asks. `voice` is the address of a recording. */
export function fillFor(book: Book, variant: Variant, user: Follower, voice: string) {
  // Derives the rest of a customer from the row. With 40 days and type "10" the grade is 1 + 40 %
  // 4 = 1 and the last contact ceil(40 / 3) = 14 days ago. A state of "20" means no contact yet,
  // so that time stays empty. Odd days make the user the referrer as well, even days leave the
  // referrer empty.
  const add = ([custName, followerStatus, intentionBusiness, days, spot]: CustomerRow, type: string) =>
    book.addCustomer({
      custName,
      type,
      followerStatus,
      intentionBusiness,
      spot: spot ?? NEAR,
      zoneId: store.zoneId,
      storeId: type === '10' ? store.storeId : '',
      finalDisabilityGrade: type === '10' ? String(1 + (days % 4)) : '',
      createTime: at(-days, '10:15:00'),
      lastTime: followerStatus === '20' ? '' : at(-Math.ceil(days / 3), '15:30:00'),
      followerId: user.uid,
      referrerId: days % 2 ? user.uid : '',
    })

  // Partners take the customer types in turn: with four types, the fifth row gets the first type
  // again.
  const customers =
    variant === 'crm'
      ? [...potential.map((row) => add(row, '10')), ...enterprises.map((row) => add(row, '20'))]
      : partners.map((row, index) => add(row, customerTypes[index % customerTypes.length]!.custTypeId))
  // The cast hides a precondition: both variants need at least five rows, and the partners have
  // exactly five. Their order counts too, since the orders below go by position.
  const [first, second, third, fourth, fifth] = customers as [
    Customer,
    Customer,
    Customer,
    Customer,
    Customer,
  ]
  const order = (customer: Customer, type: string, day: number, time: string, fields: Partial<Order> = {}) =>
    book.addOrder(customer, user, { type, appointTime: at(day, time), ...fields })

  // Open orders: most for today, one left over from yesterday and one for tomorrow.
  order(first, PHONE, 0, '09:30:00')
  order(second, HOME_VISIT, 0, '10:00:00')
  order(third, HOME_VISIT, 0, '14:00:00')
  const spoken = { voiceUrl: voice, voiceTime: 3, voiceStatus: '30' }
  // A visit under way whose form is already filled in, so it carries a recording and a plan for
  // the next call.
  order(fourth, HOME_VISIT, 0, '11:00:00', {
    ...spoken,
    status: LOCKED,
    followerStatus: '31',
    nextType: PHONE,
    nextAppointTime: at(3, '10:00:00'),
    signInAddr: '上海市静安区康宁路12号',
    remark: '家属希望先了解收费',
  })
  order(fifth, PHONE, -1, '16:00:00')
  order(second, PHONE, 1, '09:00:00')

  // Adds a finished order and moves the customer's last contact to its time, so the two agree. The
  // last call for a customer decides, hence older follow-ups go first. The given fields are spread
  // last and can override the derived ones.
  const done = (customer: Customer, type: string, appointTime: string, fields: Partial<Order>) => {
    customer.lastTime = appointTime
    const { followerStatus } = customer
    const made = { status: FINISHED, followerStatus, appointTime, signOutTime: appointTime }
    book.addOrder(customer, user, { type, ...made, ...fields })
  }
  done(first, PHONE, at(-12, '15:30:00'), {
    ...spoken,
    nextType: HOME_VISIT,
    nextAppointTime: at(-9, '10:00:00'),
  })
  // Comes after the call of twelve days ago, which leaves the first customer's last contact at
  // nine days.
  done(first, HOME_VISIT, at(-9, '10:20:00'), { voiceStatus: '10', signInAddr: '上海市静安区康宁路12号' })
  done(fourth, PHONE, earlierToday(60), spoken)
  for (const customer of customers) {
    // The first and fourth customers already have finished orders, and a customer without a last
    // contact has nothing to show.
    if (customer.lastTime && customer !== first && customer !== fourth)
      done(customer, PHONE, customer.lastTime, spoken)
  }

  // The recommended customers feed the points, which are read from the first variant's book only.
  if (variant === 'kelt') return
  for (const [custName, followerStatus, days, conversion] of recommended) {
    // A fixed 10:15 might still lie ahead today, so rows of day 0 take a time relative to now.
    const createTime = days ? at(-days, '10:15:00') : earlierToday(90)
    // Without a code this is undefined, and spreading it below adds no fields, so the customer
    // counts as not yet won.
    const wasWon = conversion && { conversion, conversionTime: after(createTime, 60), conversionScore: 50 }
    book.addCustomer({
      custName,
      type: '10',
      followerStatus,
      zoneId: store.zoneId,
      storeId: store.storeId,
      createTime,
      referrerId: user.uid,
      followerId: 'colleague',
      ...wasWon,
    })
  }
}
