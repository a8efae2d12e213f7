/*
 * Takes special reports on customers and keeps the one in force on the customer's info, next to a
 * history of all that were accepted. A report is checked completely before anything changes. How
 * booked visits are given up is left to a callback, so fileReport itself knows nothing of orders.
 */
import { fail, ok, timeText, type Area } from '../core.ts'
import type { Caseload, Customer } from './caseload.ts'
import type { Person } from './person.ts'
import { careHandlers } from './data.ts'

/**
 * Comes straight from the request, so every field may be missing and fileReport checks them
 * itself.
 */
export interface Report {
  reportType?: string | number
  reportTime?: string
  urls?: string[]
}

/** Discharge, return home and cancellation end a state; the other reports begin one. */
const ENDS = ['1', '2', '9']

/** Whether the report would delete booked visits. */
export const deletesBooked = ({ reportType }: Report, booked: unknown[]) =>
  !ENDS.includes(String(reportType)) && booked.length > 0

/** Takes a report; one that begins a state gives the customer's booked visits up. */
export function fileReport({ info, reports }: Person, report: Report, giveUpBooked: () => void) {
  // The type may arrive as a number, while the comparisons below need text: 9 becomes '9', and a
  // missing type or 0 becomes empty and is refused.
  const reportType = String(report.reportType || '')
  if (!reportType) return fail('请选择上报类型')
  if (!report.reportTime) return fail('请选择发生时间')
  if (report.reportTime > timeText()) return fail('发生时间不能晚于当前时间')
  if (!report.urls?.length) return fail('请上传图片')
  if (reportType === '9' && !info.reportType) return fail('该客户没有特殊上报')
  // Stands behind all the checks, so that a refused report costs the customer no visit.
  if (!ENDS.includes(reportType)) giveUpBooked()
  reports.push({ reportType, filedAt: timeText(), happenedAt: report.reportTime })
  // A cancellation clears the type in force but stays in the history as 9. Types 1 and 2 are kept
  // here like any other.
  info.reportType = reportType === '9' ? '' : reportType
  info.reportTime = report.reportTime
  return ok()
}

const bookedOrders = (work: Caseload, customer: Customer) =>
  work.orders.filter(
    (order) =>
      order.careCustId === customer.info.careCustId && order.careOrderStatus === '1' && !order.implStatus,
  )

/** Special reports on customers. */
export const reports: Area = (world) => {
  const { onCustomer } = careHandlers(world)
  return {
    'POST /careorder/nursing/custById': onCustomer(({ info }) => ok(info)),

    'POST /careorder/nursing/reportingCheck': onCustomer<Report>((customer, report, work) =>
      ok(deletesBooked(report, bookedOrders(work, customer))),
    ),

    'POST /careorder/nursing/reporting': onCustomer<Report>((customer, report, work) =>
      fileReport(customer, report, () => {
        // Loops over the filtered copy, so removing orders from work.orders skips none of them.
        for (const order of bookedOrders(work, customer)) work.orders.splice(work.orders.indexOf(order), 1)
      }),
    ),
  }
}
