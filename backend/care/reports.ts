import { fail, ok, timeText, type Area } from '../core.ts'
import type { Caseload, Customer } from './caseload.ts'
import { careHandlers } from './data.ts'

interface Report {
  reportType?: string | number
  reportTime?: string
  urls?: string[]
}

/** Discharge, return home and cancellation end a state; the other reports begin one. */
const ENDS = ['1', '2', '9']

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

    /** Whether the report would delete booked orders. */
    'POST /careorder/nursing/reportingCheck': onCustomer<Report>((customer, { reportType }, work) =>
      ok(!ENDS.includes(String(reportType)) && bookedOrders(work, customer).length > 0),
    ),

    'POST /careorder/nursing/reporting': onCustomer<Report>((customer, report, work) => {
      const reportType = String(report.reportType || '')
      if (!reportType) return fail('请选择上报类型')
      if (!report.reportTime) return fail('请选择发生时间')
      if (!report.urls?.length) return fail('请上传图片')
      if (reportType === '9' && !customer.info.reportType) return fail('该客户没有特殊上报')
      if (!ENDS.includes(reportType)) {
        for (const order of bookedOrders(work, customer)) work.orders.splice(work.orders.indexOf(order), 1)
      }
      customer.reports.push({ reportType, filedAt: timeText(), happenedAt: report.reportTime })
      customer.info.reportType = reportType === '9' ? '' : reportType
      customer.info.reportTime = report.reportTime
      return ok()
    }),
  }
}
