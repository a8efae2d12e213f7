import { labelOf, sameCode, type Code, type Id, type Labels } from '@/records/codes'
import type { AssistiveCustomer } from './assistiveCustomer'

/** A device named in a customer list. */
export interface NamedDevice {
  astId: Id
  astName: string
  /** False while the customer was not adapted for it. */
  existsAdapt?: boolean
}

/** A leasing customer in a list, with what is due and what came last. */
export interface AssistiveCustomerRow extends AssistiveCustomer {
  intention?: Code
  /** The special report in force (`REPORTS_IN_FORCE`); none with 1, 2 or an empty value. */
  reportType?: Code | null
  /** 0 while an adaptation is due, 1 while a configuration is due. */
  hasAdaptOrder?: Code
  /** Lists of both kinds: 1 waits for its adaptation, 2 for its configuration. */
  workOrderType?: Code
  /** The open orders. */
  workOrderId?: Id | null
  adaptOrderId?: Id | null
  configOrderId?: Id | null
  alloWorkOrderId?: Id | null
  implStatus?: Code | null

  medicalPushTime?: string
  /** Below zero: overdue by so many days. */
  remainingDays?: number | null
  /** The last delivery, and the days since then. */
  signOutTime?: string | null
  lastDeliveryTime?: number
  /** The end of the lease, and the days until then. */
  endDate?: string | null
  expirationTime?: number

  /** Devices that the customer may still enjoy: some lists name them the one way, some the other. */
  recommendList?: NamedDevice[] | null
  recommend?: NamedDevice[] | null
  /** Devices of the last configuration. */
  astInfo?: NamedDevice[] | null
  lastMonthConfiguredAssistiveList?: (NamedDevice & { model: string; spec: string; num: number })[] | null
  interruptedPurchaseAssistiveList?: NamedDevice[] | null

  /** The last return visit and the next one. */
  followUpId?: Id | null
  followUpTime?: string | null
  followUpMark?: string | null
  nextFollowUpTime?: string | null
  nextFollowUpMark?: string | null
}

/** Special reports in force. A customer keeps the code of any last report; the other types show nothing. */
const REPORTS_IN_FORCE: Labels = {
  3: '住院中',
  4: '外出中',
  5: '已逝世',
  8: '入住非协议机构',
  10: '暂停服务',
  11: '复评取消长护险',
}

const isOneOf = (codes: Code[], code: unknown) => codes.some((one) => sameCode(one, code))

/** What the tag beside the name says: the report in force, else what is due. */
export function customerState({ reportType, hasAdaptOrder }: AssistiveCustomerRow): string {
  if (reportType != null && !isOneOf([1, 2], reportType)) return labelOf(REPORTS_IN_FORCE, reportType)
  return sameCode(hasAdaptOrder, 0) ? '待适配' : '待配置'
}

/** A special report can be filed while none is in force, and cancelled while one is that ends. */
export const canReport = ({ reportType }: AssistiveCustomerRow) => !reportType || isOneOf([0, 1], reportType)
export const canCancelReport = ({ reportType }: AssistiveCustomerRow) => isOneOf([3, 4, 8, 10], reportType)

/**
 * Whether a customer's state is what a report makes of it: a discharge, a return home and a cancellation end one, the other
 * reports begin one.
 */
export const isReported = (report: Code, { reportType }: Pick<AssistiveCustomerRow, 'reportType'>) =>
  isOneOf([1, 2, 9], report) ? !labelOf(REPORTS_IN_FORCE, reportType) : sameCode(report, reportType)

/** Whether a visit can be booked: nothing keeps the customer away, and no order is open. */
export const isBookable = ({
  reportType,
  hasAdaptOrder,
  configOrderId,
  adaptOrderId,
}: AssistiveCustomerRow) =>
  !isOneOf([3, 4, 5, 8, 10], reportType) && !(sameCode(hasAdaptOrder, 1) && configOrderId) && !adaptOrderId

/** What the customer may still enjoy. */
export const recommended = (row: AssistiveCustomerRow) => row.recommendList ?? row.recommend ?? []
