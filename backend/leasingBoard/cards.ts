/*
 * Builds the row that stands for one customer on the boards, from the person's sales, advice and
 * reports. The product columns are derived from `categories`, so names appear in the order of that
 * list and once each, however often something was bought.
 */
import { dayText } from '../core.ts'
import { categories } from '../leasing/products.ts'
import { buysSteadily, hasBought, type Person } from './people.ts'

const EVENTS: Record<string, string> = {
  3: '住院',
  4: '外出',
  5: '逝世',
  6: '放弃',
  7: '变更机构',
  8: '入住非协议机构',
  10: '暂停服务',
  11: '复评取消长护险',
}

const once = categories.filter(({ trade }) => trade === 'once')
const names = (list: { astName: string }[]) => list.map(({ astName }) => astName).join('、')

/** A customer as the boards' pages show them. */
export function cardOf(person: Person) {
  // A person has at most one of the two, so this is the report that counts now. Without one, name
  // and time are null.
  const event = person.stopped ?? person.away
  // The columns below split this list: a one-time product leaves the "can enjoy" column once it is
  // bought, while a steady one then enters the "can buy again" column.
  const bought = categories.filter(({ astId }) => hasBought(person, astId))
  return {
    custId: person.custId,
    custName: person.custName,
    custDocumentNum: person.documentNum,
    custPhone: person.phone,
    disabilityGradeName: person.gradeName,
    reportTypeName: event ? EVENTS[event.reportType] : null,
    reportTime: event?.time ?? null,
    deactivateTime: person.stopped?.time ?? null,
    remainingDays: person.remainingDays,
    enjoymentTotalAmount: person.yuan,
    surplusTotalAmount: person.left,
    isContinuousCust: buysSteadily(person),
    curMonthAllocated: isAllocated(person),
    canEnjoyOneTimeProducts: names(once.filter((one) => !bought.includes(one))),
    canRepurchaseableProducts: names(bought.filter(({ trade }) => trade === 'steady')),
    purchasedProducts: names(bought),
    adaptedProducts: names(categories.filter(({ astId }) => person.adapted.includes(astId))),
    remark: person.remark,
  }
}

/** Got devices this month. */
export const isAllocated = ({ sales }: Person) =>
  sales.some(({ time }) => time.slice(0, 7) === dayText().slice(0, 7))
