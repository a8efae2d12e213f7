/*
 * Answers requests about one customer: the list row, the devices leased and bought, the advice of
 * the last adaptation, and the follow-up remarks. Reading routes go through `showCustomer`,
 * changing routes through `onCustomer`, where a returned text is a refusal and no return value
 * means success. What is shown is worked out from the book's records at each request. A change of
 * a leased unit follows the state table `OPERATIONS`, and a recycling request becomes a visit in
 * the book.
 */
import type { Area } from '../core.ts'
import { customerRow } from './customerViews.ts'
import { unitDetail } from './deviceViews.ts'
import { leasingHandlers } from './handlers.ts'
import { categoryOf, product } from './products.ts'
import { unitLine, type Refusal } from './tables.ts'
import { executedOrders } from './visits.ts'

/** What can be done with a leased unit: from which states into which. */
const OPERATIONS: Record<string, { from: string[]; to: string }> = {
  4: { from: ['2', '4'], to: '3' },
  5: { from: ['3'], to: '2' },
  6: { from: ['2'], to: '4' },
  7: { from: ['4'], to: '2' },
}

interface Operation {
  astSubId?: string
  params?: { astLeaseOperateType?: string }
}

interface Recycling {
  pickSignUp?: string
  params?: { appointTime?: string }
}

/** One customer: particulars, advice and remarks, and the devices leased and bought. */
export const customers: Area = (world) => {
  const { book, onCustomer, showCustomer } = leasingHandlers(world)
  /** Each unit names the configuration that handed it over, and the line there. */
  const units = showCustomer(({ info: { custId } }) =>
    book.leasedTo(custId).map((unit) => {
      // A unit belongs to the first executed configuration that has its `nuiqueCode` among the
      // lines. If none has it, `handedOver` stays undefined.
      const handedOver = executedOrders(book, custId, '2').find(({ lines }) =>
        lines.some(({ nuiqueCode }) => nuiqueCode === unit.nuiqueCode),
      )
      const workOrderId = handedOver?.workOrderId
      // Without a configuration `alloInfoId` stays undefined too, rather than becoming a text that
      // begins with "undefined". Order 81 and lease 12 give "8112".
      return { ...unitDetail(unit), workOrderId, alloInfoId: workOrderId && `${workOrderId}${unit.leaseId}` }
    }),
  )

  return {
    'GET /assistive/customer/getLeaseInfoByCustId/:custId': units,
    'GET /assistive/recycle/getLeaseInfoByCustId/:custId': units,
    'GET /assistive/customer/getBuyInfoByCustId/:custId': showCustomer(({ info: { custId } }) =>
      executedOrders(book, custId, '2').flatMap(({ lines, signOutTime }) =>
        lines
          .filter(({ astType }) => astType === 1)
          .map(({ astProductId, num }) => ({ ...product(astProductId)!, num, custId, signOutTime })),
      ),
    ),
    'GET /assistive/customer/:custId': showCustomer((customer) => customerRow(book, customer)),
    'POST /assistive/adapt/custById': showCustomer((customer) => customerRow(book, customer)),

    'POST /assistive/adapt/selectBizAdaptAdviceList': showCustomer(({ info: { custId } }) =>
      (executedOrders(book, custId, '1')[0]?.advice ?? [])
        .filter(({ choose }) => !choose)
        .map(({ astId }) => ({ astId, astName: categoryOf(astId)!.astName })),
    ),
    'GET /assistive/bizFollowUpRecord/remarksAndEnjoy/:custId': showCustomer((customer) => ({
      lastRemarks: customer.followUps.at(-1) ?? null,
      enjoyAssistive: customerRow(book, customer).recommendList!.map(({ astName }) => astName),
    })),

    'POST /assistive/customer/updateCustRemark': onCustomer<{ remark?: string }>(({ info }, { remark }) => {
      // An empty remark is refused like a missing one, so a remark cannot be cleared here.
      if (!remark) return '备注不能为空'
      info.remark = remark
    }),
    'POST /assistive/customer/editLeaseOperate': onCustomer<Operation>((_, { astSubId, params }): Refusal => {
      const unit = book.unitByLease(astSubId)
      const operation = OPERATIONS[params?.astLeaseOperateType ?? '']
      // An unknown or missing operation type leaves `operation` undefined and is refused like a
      // wrong state. Type 6 takes a unit from state 2 to 4; sent again it is refused, because 4 is
      // not among its starting states.
      if (!unit || !operation?.from.includes(unit.operateStatus)) return '该辅具当前状态不能进行此操作'
      book.place([unitLine(unit)], operation.to)
    }),
    'POST /assistive/customer/recycleReport': onCustomer<Recycling>((customer, { pickSignUp, params }) => {
      // At least one leased unit is needed before a visit is booked. What `bookVisit` answers is
      // passed on, so its refusal reaches the caller.
      if (!book.leasedTo(customer.info.custId).length) return '该客户没有租赁中的辅具'
      return book.bookVisit(customer, '3', params?.appointTime ?? '', { pickSignUp })
    }),
  }
}
