import { at, dayText, digits, pad } from '../core.ts'
import { NURSING_PACKAGES, TRAINING_PACKAGE } from '../care/services.ts'
import { GRADES } from '../care/sampleCustomers.ts'
import { idNumber, isWoman } from '../idNumber.ts'
import { areasAround, stores, type Store } from '../regions.ts'
import { isIn, isThere, monthsIn, type Days } from './count.ts'

/** Why a service has ended or rests: a special report, or nothing when the office ended it by hand. */
export interface Event {
  reportType: string
  time: string
}

/** What became of a planned visit; one that the audit has refused earns nothing. */
export type Visit = 'open' | 'done' | 'refused'

/** A customer whom one member of a store's staff serves, in nursing or in training. */
export interface Served {
  careCustId: string
  careCustName: string
  phone: string
  documentNum: string
  address: string
  insuredType: number
  disabilityGradeName: string
  hasDevice: boolean
  store: Store
  staff: { id: string; name: string }
  /** 1 nursing, 2 training */
  serviceType: 1 | 2
  /** Visits a month that the benefit grants. */
  benefit: number
  minutes: number
  /** "yyyy-MM-dd" */
  since: string
  stopped?: Event
  away?: Event
  /** The visits that are planned within these days. */
  visits: (days: Days) => Visit[]
}

export type Stay = Pick<Served, 'since' | 'stopped'>

/** Now and then a visit is missed. */
const visitsOf = (number: number, planned: number, stay: Stay) => (days: Days) =>
  monthsIn(days).flatMap((month) =>
    Array.from({ length: planned }, (_, visit) => {
      const date = 1 + ((number * 5 + visit * Math.floor(28 / planned)) % 28)
      const day = `${month}-${pad(date)}`
      const isPlanned =
        isIn(day, days) && day >= stay.since && isThere(stay, day < dayText() ? day : dayText())
      const isDone = day <= dayText() && (number + Number(month.slice(5)) * 3 + visit) % 8 !== 0
      return isPlanned && (isDone ? 'done' : 'open')
    }).filter((visit) => visit !== false),
  )

const SURNAMES = '陈林黄吴许沈顾陆钱蒋韩唐冯曹袁邓'
const ELDERS = [
  '秀英',
  '桂芳',
  '德顺',
  '宝根',
  '玉珍',
  '福生',
  '淑华',
  '永安',
  '美珍',
  '文忠',
  '凤英',
  '振华',
]
const STAFF = ['雯', '丽君', '晓梅', '志强', '婷', '海燕', '敏', '建平']

const pick = <T>(from: ArrayLike<T>, at: number) => from[at % from.length]!

/** The trainer comes last. */
const STAFF_OF_A_STORE = 4

function staffOf(store: Store, place: number) {
  return Array.from({ length: STAFF_OF_A_STORE }, (_, index) => ({
    id: `${store.storeId}${index + 1}`,
    name: pick(SURNAMES, place * 5 + index * 3) + pick(STAFF, place * 3 + index),
  }))
}

const STOPS = ['5', '6', '7', '', '11']
const REASONS_TO_BE_AWAY = ['3', '4', '10', '8']

function serve(number: number, store: Store, staff: Served['staff'], serviceType: 1 | 2): Served {
  const grade = (number * 7) % GRADES.length
  const service = serviceType === 1 ? pick(NURSING_PACKAGES, number) : TRAINING_PACKAGE
  // also on the first of a month somebody has just come, and somebody has left
  const today = new Date().getDate()
  const isNew = number % 12 === 5
  const cameDaysAgo = isNew ? number % today : today + ((number * 37) % 400)
  const isGone = !isNew && number % 9 === 4
  const wentDaysAgo = number % 2 ? number % today : (number * 13) % cameDaysAgo
  const born = 1930 + (number % 25)
  const elder = pick(ELDERS, number)
  const stay: Stay = {
    since: at(-cameDaysAgo).slice(0, 10),
    ...(isGone && {
      stopped: { reportType: pick(STOPS, Math.floor(number / 9)), time: at(-wentDaysAgo, '16:20:00') },
    }),
  }
  return {
    careCustId: `${store.storeId}${digits(number, 4)}`,
    careCustName: pick(SURNAMES, number * 3 + Math.floor(number / 16)) + elder,
    phone: `1380${digits((number * 7919) % 10_000_000, 7)}`,
    documentNum: idNumber(store.zoneId, `${born}0${1 + (number % 9)}1${number % 9}`, number, isWoman(elder)),
    address: `${areasAround(store.zoneId)
      .map(({ zoneName }) => zoneName)
      .filter((name) => name !== '市辖区')
      .join('')}和平路${(number % 90) + 1}弄${(number % 12) + 1}号`,
    insuredType: 1 + (Math.floor(number / 4) % 2),
    disabilityGradeName: GRADES[grade]!,
    hasDevice: number % 5 !== 1,
    store,
    staff,
    serviceType,
    benefit: serviceType === 1 ? 5 + grade : 2,
    minutes: service.minutes,
    visits: visitsOf(number, serviceType === 1 ? 4 + grade : 1 + (number % 2), stay),
    ...stay,
    ...(!isGone &&
      number % 8 === 3 && {
        away: {
          reportType: pick(REASONS_TO_BE_AWAY, Math.floor(number / 8)),
          time: at(-(number % 6), '09:30:00'),
        },
      }),
  }
}

/** The customers of all stores' other staff. */
export function others(): Served[] {
  let number = 0
  return stores.flatMap((store, place) =>
    staffOf(store, place).flatMap((staff, index) =>
      Array.from({ length: 6 + ((place * 3 + index * 2) % 5) }, () =>
        serve(++number, store, staff, index === STAFF_OF_A_STORE - 1 ? 2 : 1),
      ),
    ),
  )
}

/** What the pages show of a customer. */
export const cardOf = ({
  careCustId,
  careCustName,
  phone,
  documentNum,
  address,
  insuredType,
  disabilityGradeName,
}: Served) => ({ careCustId, careCustName, phone, documentNum, address, insuredType, disabilityGradeName })
