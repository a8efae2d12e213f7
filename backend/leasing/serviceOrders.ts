/*
 * Answers the requests about adaptations, configurations and recyclings: lists by type and state,
 * the details of one order, and the submission of devices that change hands. The three submissions
 * share one handler that finds the order by its first line, checks the input, stores signature and
 * voice, and leaves the change of state to the book, whose answer becomes the reply. Photos have
 * to be in the file store before that, since the handler only counts them.
 */
import { isCount, missing, ok, type Area } from '../core.ts'
import { orderCustomer, workOrderRow } from './customerViews.ts'
import { fileStore } from '../files.ts'
import { leasingHandlers, readList } from './handlers.ts'
import type { Line, WorkOrder } from './tables.ts'
import { inTurn, isOpen } from './visits.ts'

interface HandOver {
  /** The lines as JSON text. */
  param?: string
  base64?: string
  voice?: string
  evaluateScore?: number
}

interface HandedLine {
  workOrderId: string
  astType: number | string
  astProductId: string
  num: number
  /**
   * The leaseId of a unit, from which the hand-over finds its nuiqueCode.
   */
  astSubId: string
  startDate: string
  endDate: string
}

/**
 * Service work orders: what the adapter does at a customer's home.
 * Of the book: `carryOut` (what was advised, handed over or taken back), `adaptByPhone`, `place` (a unit's new state).
 */
export const serviceOrders: Area = (world) => {
  const { book, does, showOrder } = leasingHandlers(world)
  const store = world.use(fileStore)

  /** Devices that change hands, with the customer's word and signature. Each line names the order. */
  const handsOver = ({ withAdaptation = false, isRecycling = false } = {}) =>
    does<HandOver>(({ param, base64 = '', voice = '', evaluateScore }) => {
      const lines = readList<HandedLine>(param)
      // Only the workOrderId of the first line counts. An empty list looks for the order
      // "undefined", finds none and is refused.
      const order = book.workOrder(lines[0]?.workOrderId)
      if (!order) return '请选择辅具'
      const photos = (group: unknown) => store.group(String(group)).length
      const { medicalInsurancePicture } = book.customer(order.custId)!.info
      // A recycling needs only proper counts, where a missing num passes as 1. An adaptation is
      // spared the insurance form alone. For a configuration all the conditions apply, and a score
      // of 0 counts as none.
      const fault = missing(
        [isRecycling || base64, '签名不能为空！'],
        [isRecycling || photos(order.workOrderId), '需上传服务等相关照片后提交！'],
        [isRecycling || withAdaptation || photos(medicalInsurancePicture), '请上传医保确认单后提交！'],
        [isRecycling || evaluateScore, '服务评价不能为空'],
        [lines.every(({ num = 1 }) => isCount(num)), '辅具数量必须大于0'],
      )
      if (fault) return fault
      // Comes after the checks, so that a submission they refuse does not sign the order in.
      if (withAdaptation) book.signIn(order)
      // The suffix keeps these files out of the group counted as service photos: order 10021
      // stores them under 100216. Empty text is handed on as it is, and nothing is stored.
      const proof = (name: string, text: string) =>
        text && store.addDataUrl(`${order.workOrderId}6`, name, text)
      return book.carryOut(order, {
        lines: lines.map(({ astType = 1, astProductId = '', num = 1, astSubId, startDate, endDate }) => ({
          astType: Number(astType) as Line['astType'],
          astProductId,
          num: Number(num),
          nuiqueCode: book.unitByLease(astSubId)?.nuiqueCode,
          startDate,
          endDate,
        })),
        sign: proof('sign', base64),
        evaluateFile: proof('voice', voice),
        evaluateScore,
      })
    })

  // The inner function runs at each request, so it shows the current book. The sort works on the
  // filtered copy and leaves the order of book.workOrders alone.
  const list = (type: WorkOrder['workOrderType'], isExecuted: boolean) => () =>
    ok(
      book.workOrders
        .filter((order) => order.workOrderType === type && !order.receivingOrderId)
        .filter((order) => !isOpen(order) === isExecuted)
        .sort(inTurn)
        .map((order) => workOrderRow(book, order)),
    )

  return {
    'GET /assistive/adapt/getUnExecutedCusInfo': list('1', false),
    'GET /assistive/adapt/getExecutedCusInfo': list('1', true),
    'GET /assistive/allo/getUnExecutedCusInfo': list('2', false),
    'GET /assistive/allo/getExecutedCusInfo': list('2', true),
    'GET /assistive/recycle/getUnExecutedCusInfo': list('3', false),
    'GET /assistive/recycle/getExecutedCusInfo': list('3', true),

    'GET /assistive/allo/getCustInfoByWorkOrderId/:workOrderId': showOrder((order) =>
      orderCustomer(book, order),
    ),
    'GET /assistive/adapt/listProductByAdapt/:workOrderId': showOrder(
      (order) => orderCustomer(book, book.openOrder(order.custId, '2') ?? order).allos,
    ),
    'POST /assistive/allo/addAstProduct': handsOver(),
    /** During an adaptation: the adapter is there already. */
    'POST /assistive/adapt/addAstProduct': handsOver({ withAdaptation: true }),

    'GET /assistive/recycle/getCustInfoByWorkOrderId/:workOrderId': showOrder((order) =>
      orderCustomer(book, order),
    ),
    'GET /assistive/recycle/getLeaseInfoByWorkOrderId/:workOrderId': showOrder(
      (order) => orderCustomer(book, order).allos!.lease,
    ),
    /** A recycling without devices names no order: it cannot be recorded. */
    'POST /assistive/recycle/recycleAst': handsOver({ isRecycling: true }),
  }
}
