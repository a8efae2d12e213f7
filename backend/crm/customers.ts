/*
 * Builds the customer routes for one variant on top of its book: two filtered lists, a detail,
 * adding, editing, giving up and statistics. Requests are checked before the book is touched, and
 * the first fault found is the answer. What a form may write is limited by `FIELDS`, and what goes
 * out passes through `customerView`. `crmCounts` adds a route that exists for `crm` alone and
 * reads the same book.
 */
import { fail, ok, paged, type Area } from '../core.ts'
import { crmBooks } from './book.ts'
import { FINISHED, HOME_VISIT, LOCKED, PHONE, SIGNED_IN, type Customer, type Variant } from './tables.ts'
import { customerView } from './views.ts'

interface Filter {
  custName?: string
  type?: string
  intentionBusinessList?: string[]
  followerStatus?: string
  followerStatusList?: string[]
  referrerQueryType?: number
  pageNum?: number
  pageSize?: number
}

/** Why a customer cannot be kept as entered. */
function faultOf(variant: Variant, entered: Partial<Customer>) {
  // The checks run in this order and the first that fails gives the notice; `undefined` means no
  // fault. A missing phone becomes an empty text, which the pattern refuses.
  const { type, custName, phone = '', zoneId, storeId } = entered
  if (!type) return '客户类型不能为空'
  if (!custName) return '姓名不能为空'
  // Accepts eleven digits beginning with 13 to 19, or a landline of seven or eight digits, with an
  // area code only if a hyphen follows it: 021-12345678 passes, 02112345678 does not.
  if (!/^(1[3-9]\d{9}|(\d{3,4}-)?\d{7,8})$/.test(phone)) return '请输入正确的手机号或者座机'
  if (!zoneId) return '所在地区不能为空'
  // The form of `kelt` has no store, so only `crm` asks for one, and only for type "10".
  if (variant === 'crm' && type === '10' && !storeId) return '门店不能为空'
}

/** What the form of a variant may change. */
const FIELDS: Record<Variant, (keyof Customer)[]> = {
  crm: [
    ...(['type', 'custName', 'phone', 'documentNum', 'zoneId', 'storeId', 'address', 'remark'] as const),
    ...(['finalDisabilityGrade', 'intentionBusiness', 'followerId'] as const),
  ],
  kelt: ['type', 'custName', 'phone', 'documentNum', 'zoneId', 'address', 'remark', 'followerId'],
}
/**
 * Copies the listed fields and nothing else, so a `custId` or `referrerId` in the body has no
 * effect here. A listed field that is absent becomes an empty text, so an edit must send the whole
 * form or it clears what it leaves out.
 */
const entriesOf = (variant: Variant, entered: Partial<Customer>) =>
  Object.fromEntries(FIELDS[variant].map((field) => [field, entered[field] ?? ''])) as Partial<Customer>

/** "全部", "未跟进", "跟进中", "已转化", "已关闭" of the recommended customers. */
const PROGRESS = [undefined, ['20'], ['30', '31', '32'], ['100'], ['40']]
/**
 * No list or an empty one means no restriction.
 */
const has = (wanted: string[] = [], value: string) => !wanted.length || wanted.includes(value)

export const crmCustomers =
  (variant: Variant): Area =>
  (world) => {
    const book = world.use(crmBooks[variant])
    const base = `/crm/${variant}Customer`
    const view = (customer: Customer) => customerView(variant, customer)

    return {
      [`POST ${base}/myCustomers`]: ({ user, body }) => {
        const filter = body as Filter
        const { custName = '', type, intentionBusinessList, followerStatus, followerStatusList } = filter
        // A single status takes precedence over the list, which is then ignored.
        const states = followerStatus ? [followerStatus] : followerStatusList
        // All conditions must hold together. A customer's `intentionBusiness` is a list of codes
        // separated by commas, and one shared code is enough; whole codes are compared, so "2"
        // does not find "20".
        const found = book
          .customersOf(user)
          .filter(
            (one) =>
              one.custName.includes(custName) &&
              (!type || one.type === type) &&
              has(states, one.followerStatus) &&
              (!intentionBusinessList?.length ||
                intentionBusinessList.some((code) => one.intentionBusiness.split(',').includes(code))),
          )
        return paged(found.map(view), filter)
      },
      [`POST ${base}/referrerCustomers`]: ({ user, body }) => {
        const filter = body as Filter
        // The query type is an index into `PROGRESS`: 2 gives the states 30, 31 and 32, while 0 or
        // a missing value gives `undefined` and so everybody.
        const states = PROGRESS[filter.referrerQueryType ?? 0]
        // Sorted here because `recommendedBy`, unlike `customersOf`, returns customers in the
        // order they were added.
        const found = book
          .recommendedBy(user)
          .filter((one) => one.custName.includes(filter.custName ?? '') && has(states, one.followerStatus))
          .sort((one, other) => other.createTime.localeCompare(one.createTime))
        return paged(found.map(view), filter)
      },
      [`GET ${base}/detailById`]: ({ query }) => {
        const customer = book.customers.get(query.custId ?? '')
        return customer ? ok(view(customer)) : fail('客户不存在')
      },

      [`POST ${base}/add`]: ({ user, body }) => {
        const entered = body as Partial<Customer>
        const fault = faultOf(variant, entered)
        if (fault) return fail(fault)
        // Only the account that is logged in can be entered as the one who recommends.
        if (entered.referrerId !== user.uid) return fail('推荐人不正确')
        // Compares with every customer in the book, whoever follows them, and as exact text.
        if ([...book.customers.values()].some(({ phone }) => phone === entered.phone))
          return fail('该联系电话已有客户，不能重复添加')
        const { type, custName, referrerId } = entered
        const fields = entriesOf(variant, entered)
        // `faultOf` has made sure of type and name, hence the `!`. The empty `sex` replaces the
        // one that `addCustomer` would derive from the name. Without a `followerId` the new
        // customer appears only among those recommended.
        book.addCustomer({ ...fields, type: type!, custName: custName!, referrerId, sex: '' })
        return ok()
      },
      [`POST ${base}/edit`]: ({ body }) => {
        const entered = body as Partial<Customer>
        const customer = book.customers.get(entered.custId ?? '')
        // Existence comes first, so past the next line `customer` is there. The record is then
        // changed in place, and every list that reads the book shows the new values.
        const fault = customer ? faultOf(variant, entered) : '客户不存在'
        if (fault) return fail(fault)
        Object.assign(customer!, entriesOf(variant, entered))
        return ok()
      },
      [`POST ${base}/close`]: ({ user, body }) => {
        const { custIdList = [] } = body as { custIdList?: string[] }
        // Ids of customers whom the account does not follow are passed over; the request fails
        // only when none is left.
        const own = book.customersOf(user).filter(({ custId }) => custIdList.includes(custId))
        if (!own.length) return fail('客户不存在或已放弃')
        // A single signed-in or locked order among the ids stops the whole request, so no customer
        // is given up in part of a batch.
        const isBusy = book
          .ordersOf(user)
          .some(({ custId, status }) => custIdList.includes(custId) && [SIGNED_IN, LOCKED].includes(status))
        if (isBusy) return fail('该客户有进行中的跟进，不能放弃')
        // Only the follower is removed. The customer stays in the book with the same status, and
        // still shows in the list of whoever recommended them.
        own.forEach((customer) => Object.assign(customer, { followerId: '' }))
        return ok()
      },

      [`POST ${base}/statisticsByQuery`]: ({ user, body }) => {
        const { startTime, endTime } = body as { startTime?: string; endTime?: string }
        // Both limits are included, and a missing limit is open. Times are compared as text, where
        // a bare day sorts before any time on that day, so an `endTime` needs a time of day to
        // include its last day. A record without a time never counts.
        const isWithin = (time = '') =>
          Boolean(time) && (!startTime || time >= startTime) && (!endTime || time <= endTime)
        const done = book
          .ordersOf(user)
          .filter(({ status, signOutTime }) => status === FINISHED && isWithin(signOutTime))
        // Conversions go by who recommended the customer, unlike the follow-ups above, which go by
        // who carried them out. A conversion with a code other than the four below still counts in
        // `referrerNum`.
        const won = book.recommendedBy(user).filter(({ conversionTime }) => isWithin(conversionTime))
        const wonFor = (code: string) => won.filter(({ conversion }) => conversion === code).length
        return ok({
          newCustNum: book.customersOf(user).filter(({ createTime }) => isWithin(createTime)).length,
          homeFollowNum: done.filter(({ type }) => type === HOME_VISIT).length,
          phoneFollowNum: done.filter(({ type }) => type === PHONE).length,
          ...(variant === 'crm' && {
            assistiveNum: wonFor('21'),
            valuationNum: wonFor('20'),
            careNum: wonFor('22'),
            projectNum: wonFor('23'),
            referrerNum: won.length,
          }),
        })
      },
    }
  }

/** The figures that only the first variant has. */
export const crmCounts: Area = (world) => {
  // Gets the same book as the `crm` routes above, since both pass the same function to
  // `world.use`.
  const book = world.use(crmBooks.crm)
  return {
    'GET /crm/crmCustomer/statisticsMyCount': ({ user }) => {
      // Counts the customers whom the account follows now, so those given up are left out.
      const count = (code: string) => book.customersOf(user).filter(({ type }) => type === code).length
      return ok({
        careCust: count('10'),
        mainCust: count('20'),
        referrerNum: book.recommendedBy(user).length,
      })
    },
  }
}
