/*
 * Answers the requests about customers: the filtered and paged lists, the clues, and reading or
 * changing a single customer. `list` makes one handler for each group: the group is picked first,
 * then filtered, then paged, and the remaining customers become rows. The handlers for one
 * customer get it from `onCustomer`, which has already refused an unknown id. Changes are written
 * straight into `customer.info`, from which later answers are built.
 */
import { fail, ok, paged, type Area } from '../core.ts'
import type { Customer } from './caseload.ts'
import { lineOf } from './person.ts'
import { customerGroups } from './customerGroups.ts'
import { careHandlers } from './data.ts'
import { GRADES } from './sampleCustomers.ts'
import { serviceRecords, visitRecord, type RecordsAsk } from './serviceRecords.ts'
import { itemName, itemNames } from './services.ts'
import { customerRow, monthPlan } from './customerViews.ts'

/**
 * An absent or empty field sets no condition. `type` is no condition on the customer: it selects
 * the line for which groups and rows are worked out.
 */
interface CustomerFilter {
  type?: string
  careCustName?: string
  disabilityGrade?: string
  enjoyAssistiveService?: string
  recommendResult?: string
  pageNum?: number
  pageSize?: number
}

/**
 * Both sides are compared as text and a missing value counts as 0, so the filter '0' also finds
 * customers whose field was never set, and '1' finds 1.
 */
const fits = (filter: unknown, value: unknown) => !`${filter ?? ''}` || String(filter) === String(value ?? 0)

const matches =
  (filter: CustomerFilter) =>
  ({ info }: Customer) =>
    info.careCustName.includes(filter.careCustName ?? '') &&
    fits(filter.disabilityGrade, info.disabilityGrade) &&
    fits(filter.enjoyAssistiveService, info.isEnjoyAssistiveService) &&
    fits(filter.recommendResult, info.recommendResult)

/** The customer lists, and one customer with plans, services, remark and recommendation. */
export const customers: Area = (world) => {
  const { onWork, onCustomer } = careHandlers(world)

  const list = (group: keyof typeof customerGroups) =>
    onWork<CustomerFilter>((work, filter) => {
      const line = lineOf(filter.type)
      const found = customerGroups[group](work, line).filter(matches(filter))
      // Rows are built after paging, so plans and orders are looked up just for the customers that
      // `paged` returns.
      const { rows, ...answer } = paged(found, filter)
      // Somebody with a free plan may have another plan booked already; the flag keeps that
      // booking out of the rows to book.
      return { ...answer, rows: rows.map((one) => customerRow(work, one, line, group === 'toBook')) }
    })

  return {
    'POST /careorder/customer/allCustList': list('all'),
    'POST /careorder/customer/abnormalCustList': list('abnormal'),
    'POST /careorder/customer/newAllocationCustList': list('newlyAssigned'),
    'POST /careorder/customer/unAppointedCustList': list('toBook'),
    'POST /careorder/customer/unFinishedCustList': list('unfinished'),
    'POST /careorder/customer/enjoyWithPlanConsistentList': list('planDiffers'),
    'POST /careorder/customer/notEnjoyAssistiveCustList': list('withoutDevices'),

    /** People to be won as customers: the clues. */
    'POST /careorder/customer/excavateCustList': onWork<CustomerFilter>((work, filter) =>
      paged(
        work.clues
          .filter(({ custName }) => custName.includes(filter.careCustName ?? ''))
          .map(({ custName, phone, liveAddress }) => ({
            careCustName: custName,
            phone,
            address: liveAddress,
          })),
        filter,
      ),
    ),

    'POST /assistive/bizZoneDictRule/listDisabilityGrade': () =>
      ok(GRADES.map((dictLabel, index) => ({ dictLabel, dictValue: String(index + 1) }))),

    'POST /careorder/customer/getCustInfo': onCustomer((customer, _body, work) =>
      ok(customerRow(work, customer, '1')),
    ),
    'POST /careorder/customer/editCustRemark': onCustomer<{ remark?: string }>((customer, { remark }) => {
      // A body without a remark clears the stored one.
      customer.info.remark = String(remark ?? '')
      return ok()
    }),
    'POST /careorder/customer/recommendAssistive': onCustomer<{
      recommendResult?: number
      refuseReason?: string
      assistiveRequestTime?: string
    }>(({ info }, { recommendResult, refuseReason, assistiveRequestTime }) => {
      if (info.isEnjoyAssistiveService) return fail('该客户已享受辅具服务')
      // `Number` lets the result arrive as text or as a number; it is stored as text below.
      if (![1, 3, 4].includes(Number(recommendResult))) return fail('请选择推荐结果')
      // All three fields are overwritten, even by undefined, so the reason of an earlier refusal
      // does not outlive a new result.
      Object.assign(info, { recommendResult: String(recommendResult), refuseReason, assistiveRequestTime })
      return ok()
    }),

    'POST /careorder/customer/getCustServiceInfo': onCustomer<{ planType?: string }>(
      (customer, { planType }, work) => {
        const { plans, done } = monthPlan(work, customer, lineOf(planType))
        // Counts plans, not mentions: an item that stands twice in one plan counts once.
        const times = (item: string, among: typeof plans) =>
          among.filter(({ items }) => items.includes(item)).length
        // The set gives one row per item, in the order of first appearance. An item in 4 plans, 1
        // of them done, yields 4, 1 and 3.
        return ok(
          [...new Set(plans.flatMap(({ items }) => items))].map((item) => ({
            serviceItemName: itemName(item),
            selectCount: times(item, plans),
            serviceCount: times(item, done),
            unServiceCount: times(item, plans) - times(item, done),
          })),
        )
      },
    ),

    'POST /careorder/customer/getCustServiceDetail': onCustomer<RecordsAsk>((customer, ask, work) => {
      // Visits of line '1' come before those of line '2'. The recorded description wins; if it is
      // missing or empty, the item names of the order's service take its place.
      const visits = (['1', '2'] as const)
        .flatMap((line) => work.executed(customer, line))
        .map((order) => ({
          ...visitRecord(order, order.performerUserName),
          planContentDesc: order.actualContentDesc || itemNames(work.serviceOf(order)).join(','),
        }))
      return serviceRecords(visits, customer, work.user.nickName, ask)
    }),
  }
}
