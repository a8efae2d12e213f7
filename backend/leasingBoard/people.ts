/*
 * Gathers everybody the boards count into one shape, `Person`, from two sources. The sample
 * adapter's customers are read from the leasing book; those of the other adapters are computed
 * from a running number and today's date, without chance, so the same day gives the same people.
 * The tests at the end work on either kind. Times are texts that begin with the date, which is why
 * they can be sorted, cut and compared as text.
 */
import { at, dayText, digits, type World } from '../core.ts'
import { idNumber, isWoman } from '../idNumber.ts'
import { adaptersOf } from '../leasing/adapters.ts'
import { leasingBook } from '../leasing/book.ts'
import type { Book } from '../leasing/events.ts'
import { customerRow, hasLeft } from '../leasing/customerViews.ts'
import { priceOf } from '../leasing/points.ts'
import { categories, product } from '../leasing/products.ts'
import { GRADES } from '../leasing/sampleCustomers.ts'
import type { Customer } from '../leasing/tables.ts'
import { executedOrders } from '../leasing/visits.ts'
import { stores, type Store } from '../regions.ts'

/** Devices that a customer bought or leased at one time. */
export interface Sale {
  astId: string
  num: number
  /**
   * The price of the whole number, not of one piece.
   */
  yuan: number
  time: string
}

/** A customer as the managers' boards count them. */
export interface Person {
  custId: string
  custName: string
  documentNum: string
  phone: string
  /** 1 to 4, and its name. */
  grade: string
  gradeName: string
  insuredType: string
  intention: string
  remark: string
  store: Store
  /** Who adapts and configures; nobody yet while the name is empty. */
  staff: { id: string; name: string }
  /** "yyyy-MM-dd" */
  since: string
  /** What ended the service, or interrupts it. */
  stopped?: { reportType: string; time: string }
  /**
   * At most one of `stopped` and `away` is set; both sources see to that.
   */
  away?: { reportType: string; time: string }
  /** The allowance of the year, and what is left of it. */
  yuan: number
  /**
   * Does not go below zero, even when more was spent than the allowance.
   */
  left: number
  sales: Sale[]
  /** Categories that an adaptation advised. */
  adapted: string[]
  /** Until the next visit is overdue. */
  remainingDays: number
}

const priced = (astId: string, num: number, time: string): Sale => ({
  astId,
  num,
  time,
  yuan: priceOf(astId, num),
})

const ENDS = ['5', '6', '7', '11']
/**
 * Reports from the book are dated this many days from today, so their time moves along with the
 * calendar.
 */
const REPORTED = -2

/** The sample adapter's own customers are those of the leasing book, as it stands. */
function fromBook(book: Book, customer: Customer): Person {
  const { info, reportType, medicalPushTime, intention } = customer
  const event = { reportType, time: at(REPORTED, '10:00:00') }
  // Each line of a finished configuration becomes a sale, dated by the sign-out. The product must
  // be known, or the lookup fails.
  const sales = executedOrders(book, info.custId, '2').flatMap(({ lines, signOutTime }) =>
    lines.map(({ astProductId, num }) => priced(product(astProductId)!.astId, num, signOutTime!)),
  )
  // The orders come with the latest first, so this is the last adaptation. Without one, `adapted`
  // stays empty.
  const [adaptation] = executedOrders(book, info.custId, '1')
  // A customer without a report has an empty `reportType`; spreading that adds neither `stopped`
  // nor `away`.
  return {
    custId: info.custId,
    custName: info.custName,
    documentNum: info.documentNum,
    phone: info.phone,
    grade: String(info.disabilityGrade),
    gradeName: info.disabilityGradeName,
    insuredType: String(info.insuredType),
    intention,
    remark: info.remark,
    store: stores[0]!,
    staff: { id: String(info.aptamerUserId), name: '陈立' },
    since: medicalPushTime.slice(0, 10),
    ...(hasLeft(reportType) ? { stopped: event } : reportType && { away: event }),
    yuan: info.astEnjoyAmount,
    left: info.surplusAmount,
    sales,
    adapted: (adaptation?.advice ?? []).filter(({ choose }) => !choose).map(({ astId }) => astId),
    remainingDays: customerRow(book, customer).remainingDays ?? 0,
  }
}

const SURNAMES = '翁盛温庄柴阎童欧项尹黎裘施卢龚'
const ELDERS = ['根娣', '仁德', '巧珍', '福林', '阿妹', '宝康', '慧芳', '家祥', '银凤', '炳生']
/**
 * Goes round the list, so a place may exceed its length: 23 in a list of ten gives index 3. The
 * place must be whole and not negative, and the list not empty.
 */
const pick = <T>(from: ArrayLike<T>, place: number) => from[place % from.length]!

const MONTHS = 12
const steady = categories.filter(({ trade }) => trade === 'steady')
const once = categories.filter(({ trade }) => trade === 'once')
const lease = categories.filter(({ trade }) => trade === 'lease')

/** Every second customer buys month by month, and some of them have stopped to; others bought a device or lease one. */
function salesOf(number: number, daysHere: number): Sale[] {
  const day = (number * 5) % 28
  // The first purchase falls into the current month, as the remainder is less than today's day;
  // the others lie about a month apart. Nothing is bought before the customer came. Those with
  // remainder 6 by 7 have stopped: number 20 has 16 as `day`, so its purchase 46 days ago drops
  // out and the one 76 days ago is the latest.
  const monthly =
    number % 2 === 0
      ? Array.from({ length: MONTHS }, (_, month) =>
          month ? month * 30 + day : number % new Date().getDate(),
        ).filter((ago) => ago < daysHere && (number % 7 !== 6 || ago > 60))
      : []
  // Gives at most one device of a kind. Number 13 has remainder 1 by both 3 and 4, so it bought
  // one 221 days ago and leases one since 53 days.
  const device = (from: typeof once, every: number, ago: number) =>
    number % every === 1 && ago < daysHere ? [priced(pick(from, number).astId, 1, at(-ago, '11:00:00'))] : []
  return [
    ...monthly.map((ago) => priced(pick(steady, number / 2).astId, 2 + (number % 3), at(-ago, '10:30:00'))),
    ...device(once, 3, (number * 17) % 380),
    ...device(lease, 4, (number * 11) % 90),
  ]
}

function invented(number: number, store: Store, staff: Person['staff']): Person {
  const today = new Date().getDate()
  const isNew = number % 11 === 3
  // A new customer came within this month, the others before it: on the 10th, number 14 came 14 %
  // 10 = 4 days ago, and number 4 came 10 + 116 = 126 days ago.
  const daysHere = isNew ? number % today : today + ((number * 29) % 420)
  const isGone = !isNew && number % 10 === 7
  const grade = number % GRADES.length
  const yuan = 3000 + grade * 1500
  const sales = salesOf(number, daysHere)
  const spent = sales.reduce((sum, sale) => sum + sale.yuan, 0)
  // Without a sale the days are counted from the customer's arrival.
  const last =
    sales
      .map(({ time }) => time)
      .sort()
      .at(-1) ?? at(-daysHere)
  // Gives 1932 to 1953. The month below is 01 to 09 and the day 20 to 28, so the date exists in
  // every year: number 7 is born on 19390827.
  const born = 1932 + (number % 22)
  // The extra step after each ten shifts the given names against the surnames. Without it, numbers
  // 5 and 35 would share the full name; so they get the places 5 and 8.
  const elder = pick(ELDERS, number + Math.floor(number / 10))
  const away = { reportType: pick(['3', '4', '10', '8'], number), time: at(-(number % 9), '09:00:00') }
  // A stop does not come before the arrival: `number % today` is less than `today`, and whoever is
  // gone has been here at least that many days.
  return {
    custId: `6${digits(number, 4)}`,
    custName: pick(SURNAMES, number * 7) + elder,
    documentNum: idNumber(store.zoneId, `${born}0${1 + (number % 9)}2${number % 9}`, number, isWoman(elder)),
    phone: `1350${digits((number * 6007) % 10_000_000, 7)}`,
    grade: String(grade + 1),
    gradeName: GRADES[grade]!,
    insuredType: String(1 + (number % 2)),
    intention: String(number % 7),
    remark: '',
    store,
    staff,
    since: at(-daysHere).slice(0, 10),
    ...(isGone && {
      stopped: {
        reportType: pick(ENDS, number),
        time: at(-(number % 3 ? number % today : daysHere / 2), '15:00:00'),
      },
    }),
    ...(!isGone && number % 9 === 5 && { away }),
    yuan,
    left: Math.max(0, yuan - spent),
    sales,
    adapted: [...new Set([...sales.map(({ astId }) => astId), pick(once, number + 1).astId])],
    remainingDays: 30 - Math.floor((Date.now() - new Date(last.slice(0, 10)).getTime()) / 86_400_000),
  }
}

/** The customers of all other adapters. Each store has two, and one customer who waits for somebody. */
export function others(): Person[] {
  // Runs on through all stores, which keeps `custId` unique. It also sets how many customers an
  // adapter has, 7 to 12, so adding a store or an adapter changes everybody after it.
  let number = 0
  return stores.flatMap((store, place) =>
    [...adaptersOf(store), { id: '', name: '' }].flatMap((one) =>
      Array.from({ length: one.name ? 7 + ((place + number) % 6) : 1 }, () => invented(++number, store, one)),
    ),
  )
}

/** Everybody who is or was a leasing customer. */
export function leasingPeople(world: World): Person[] {
  // The book's customers are converted on each call, so a visit carried out there shows in the
  // next answer.
  const book = world.use(leasingBook)
  return [...book.customers.map((customer) => fromBook(book, customer)), ...world.use(others)]
}

/**
 * The day of the stop no longer counts. As days are compared as text, a month's "-31" works as its
 * end for short months too: who stopped on the 4th of May is served in April's figure but not in
 * May's.
 */
export const isServed = ({ since, stopped }: Person, day = dayText()) =>
  since <= day && !(stopped && stopped.time.slice(0, 10) <= day)
export const hasBought = ({ sales }: Person, astId: string, isWanted = (_sale: Sale) => true) =>
  sales.some((sale) => sale.astId === astId && isWanted(sale))
/**
 * Advice is enough here, even if nothing of the kind was bought yet.
 */
export const buysSteadily = (person: Person) =>
  steady.some(({ astId }) => hasBought(person, astId) || person.adapted.includes(astId))
