/*
 * Takes a sale request from its draft to the return of its devices. Drafts live in a map kept per
 * world: a number is drawn, customers are appended, devices are chosen for each customer, and
 * `submit` passes one request per chosen customer to the book and drops the draft. From then on
 * the routes work on the book's sale orders instead, for collection, returns and arrival.
 * Customers must be appended before devices, since choosing devices looks for an existing wish and
 * never creates one.
 */
import { at, fail, ok, paged, type Area, type World } from '../core.ts'
import { fileStore } from '../files.ts'
import { customerRow } from './customerViews.ts'
import { saleLine, saleOrderView } from './deviceViews.ts'
import { leasingHandlers, readList } from './handlers.ts'
import { warehouse } from './places.ts'
import { productCard, product } from './products.ts'
import type { Line, Refusal } from './tables.ts'

interface Wish {
  /**
   * Kept as text, so ids from a request body go through `String` before they are compared with it.
   */
  custId: string
  /** None until devices have been chosen. */
  serviceType?: string
  /**
   * Empty from the moment the customer is appended until devices are chosen; `submit` refuses a
   * wish in that state.
   */
  lines: Line[]
}

/** Requests that are being prepared, by their number. */
const drafts = (_world: World) => new Map<string, { deliveryPointId: string; wishes: Wish[] }>()

interface Body {
  saleOrderNum?: string
  custId?: string
  deliveryPointId?: string
  isReturnOrder?: boolean
  custName?: string
  phone?: string
  fallbackReason?: string
  params?: string
  signBizId?: string
  signBase64?: string
  sysSaleInfos?: { custId: string }[]
  sysSaleAssistives?: { astType: 1 | 2; astProductId: string; number: number; nuiqueCode?: string }[]
}

/**
 * The body's `number` becomes the line's `num`, and both numeric fields are converted because they
 * may arrive as text: "3" is stored as 3.
 */
const toLine = ({
  astType,
  astProductId,
  number,
  nuiqueCode,
}: NonNullable<Body['sysSaleAssistives']>[number]): Line => ({
  astType: Number(astType) as 1 | 2,
  astProductId,
  num: Number(number),
  nuiqueCode,
})

/** Sale requests from the first customer on them, over their collection, to what comes back. */
export const requests: Area = (world) => {
  const { book, does, onSale, showSale } = leasingHandlers(world)
  const open = world.use(drafts)
  const files = world.use(fileStore)
  // An unknown number gets a fresh, empty draft that is not yet in the map. Readers can use it
  // without a check, but whoever changes it has to store it, or the change is lost.
  const draftOf = (num = '') => open.get(num) ?? { deliveryPointId: '', wishes: [] }

  const showDraft = (saleOrderNum: string) => {
    const { deliveryPointId, wishes } = draftOf(saleOrderNum)
    return wishes.map(({ custId, serviceType, lines }) => {
      const { custName, documentNum } = book.customer(custId)!.info
      const deliveryPointName = warehouse(deliveryPointId)?.warehouseName
      const sysSaleInfoDtos = lines.map((line) => saleLine(book, line))
      return {
        saleOrderNum,
        custId,
        custName,
        documentNum,
        serviceType,
        deliveryPointId,
        deliveryPointName,
        sysSaleInfoDtos,
      }
    })
  }

  // Both checks come before the first filing, so a refusal from them leaves the draft and the book
  // as they were.
  function submit({ saleOrderNum = '', deliveryPointId = '', sysSaleInfos = [] }: Body): Refusal {
    const wanted = draftOf(saleOrderNum).wishes.filter(({ custId }) =>
      sysSaleInfos.some((one) => String(one.custId) === custId),
    )
    if (!wanted.length) return '请选择客户'
    const missing = wanted.find(({ lines }) => !lines.length)
    if (missing) return `${book.customer(missing.custId)!.info.custName}还没有选择辅具`
    // The first customer keeps the drawn number and the others get a suffix, which keeps the
    // numbers apart: three customers on XS7 become XS7, XS7-2 and XS7-3.
    wanted.forEach(({ custId, serviceType = '1', lines }, index) =>
      book.request({
        custId,
        serviceType,
        deliveryPointId,
        lines,
        saleOrderNum: index ? `${saleOrderNum}-${index + 1}` : saleOrderNum,
      }),
    )
    // Without its draft, a second submission of the same number finds no wishes and is answered
    // with the request to choose a customer.
    open.delete(saleOrderNum)
  }

  return {
    'GET /assistive/saleOrder/getOrderNum': () => {
      const orderNum = `XS${book.newId()}`
      open.set(orderNum, { deliveryPointId: '', wishes: [] })
      return ok({ orderNum })
    },
    'POST /assistive/saleOrder/getAppRequestListDetail': ({ body }) => {
      const { saleOrderNum = '', isReturnOrder } = body as Body
      // The presence of the flag decides, not its value: even `false` leads to the filed order,
      // and only a body without it shows the draft.
      if (isReturnOrder === undefined) return ok(showDraft(saleOrderNum))
      const order = book.saleOrder(saleOrderNum)
      return order ? ok(saleOrderView(book, order)) : fail('订单不存在')
    },
    'POST /assistive/saleOrder/deleteSaleRequest': does<Body>(({ saleOrderNum = '' }) =>
      open.delete(saleOrderNum) ? undefined : '订单不存在或已提交',
    ),
    'POST /assistive/saleOrder/submitSaleRequest': does<Body>(submit),

    'POST /assistive/saleOrder/getCustomer': ({ body }) => {
      const { custName = '', phone = '' } = body as Body
      // Empty search texts match everybody, as every string includes the empty one. A phone number
      // may be the customer's or the family member's.
      const found = book.customers.filter(
        ({ info }) =>
          info.custName.includes(custName) &&
          (info.phone.includes(phone) || info.familyMemberPhone.includes(phone)),
      )
      const { rows, ...answer } = paged(found, body)
      // Applied after paging, so rows are built just for the customers that `paged` returns.
      const row = (customer: (typeof found)[number]) => {
        const shown = customerRow(book, customer)
        return { ...shown, aptamerStatus: shown.signOutTime ? 1 : 0 }
      }
      return { ...answer, rows: rows.map(row) }
    },
    'POST /assistive/saleOrder/appendCustomer': does<Body>(
      ({ saleOrderNum = '', deliveryPointId = '', sysSaleInfos = [] }) => {
        // A number that is already in the book is refused, so a submitted request cannot be opened
        // as a draft again.
        if (!saleOrderNum || book.saleOrder(saleOrderNum)) return '订单不存在或已提交'
        const draft = draftOf(saleOrderNum)
        // Needed when `draftOf` has just made the draft; for a known number it stores the same
        // object again.
        open.set(saleOrderNum, draft)
        draft.deliveryPointId = deliveryPointId
        for (const { custId } of sysSaleInfos) {
          // A customer who is appended twice keeps the one wish, with the devices already chosen
          // for it.
          if (!draft.wishes.some((wish) => wish.custId === String(custId)))
            draft.wishes.push({ custId: String(custId), lines: [] })
        }
      },
    ),
    'POST /assistive/saleOrder/getSaleRequestCustInfo': ({ body }) => {
      const { saleOrderNum, custId } = body as Body
      const customer = book.customer(custId)
      const wish = draftOf(saleOrderNum).wishes.find((one) => one.custId === String(custId))
      if (!customer || !wish) return fail('该客户不在申请中')
      const cards = (astType: number) =>
        wish.lines
          .filter((line) => line.astType === astType)
          .map(({ astProductId, num }) => ({
            ...productCard(product(astProductId)!.astId, astProductId)!,
            number: num,
          }))
      const { custName, documentNum, zoneId } = customer.info
      // Until devices are chosen the service type is shown as '1' and `firstFlag` is true; the
      // first choice sets the type and turns the flag off.
      return ok({
        custName,
        documentNum,
        zoneId,
        serviceType: wish.serviceType ?? '1',
        firstFlag: !wish.serviceType,
        resultMap: { buy: cards(1), lease: cards(2) },
      })
    },
    'POST /assistive/saleOrder/appendAssistive': does<Body>(({ params }) => {
      // Each entry repeats the order number, the customer and the service type beside its device.
      // The first entry speaks for the whole list.
      const lines = readList<
        { saleOrderNum: string; custId: string; serviceType: string } & Parameters<typeof toLine>[0]
      >(params)
      const [first] = lines
      const wish = draftOf(first?.saleOrderNum).wishes.find((one) => one.custId === String(first?.custId))
      // An empty list ends here too: it names no order, so no wish is found and the earlier choice
      // stays.
      if (!wish) return '该客户不在申请中'
      wish.serviceType = String(first!.serviceType)
      // Replaces the earlier choice rather than adding to it, so the body has to carry the full
      // list.
      wish.lines = lines.map((line) => toLine(line as Parameters<typeof toLine>[0]))
    }),

    'POST /assistive/saleOrder/createSampleSaleOrder': does<Body>(({ deliveryPointId = '', params }) =>
      book.request({
        custId: '',
        serviceType: '6',
        deliveryPointId,
        lines: readList<Parameters<typeof toLine>[0]>(params).map((line) =>
          toLine(line as Parameters<typeof toLine>[0]),
        ),
      }),
    ),

    'POST /assistive/saleOrder/receiveDetail': showSale((order) => saleOrderView(book, order)),
    'POST /assistive/saleOrder/spsReceive': onSale((order) => book.collect(order)),
    'POST /assistive/saleOrder/checkSaleOrder': onSale((order) => book.returnRefusal(order)),
    'POST /assistive/saleOrder/getSaleInfoByOrderNum': showSale((order) => ({
      ...saleOrderView(book, order),
      fallbackLimitTime: at(7, '23:59:59'),
      sysSaleAssistives: book.linesLeft(order).map((line) => saleLine(book, line)),
    })),
    'POST /assistive/saleOrder/fallbackOrder': onSale<Body>(
      (order, { sysSaleAssistives = [], fallbackReason = '' }) =>
        book.returnDevices(order, sysSaleAssistives.map(toLine), fallbackReason),
    ),
    'POST /assistive/saleOrder/spsConfirmArrival': onSale<Body>(
      (order, { signBizId = '', signBase64 = '' }) => {
        // Checked before the book is touched, so an unsigned confirmation changes nothing.
        if (!signBase64) return '签名不能为空！'
        const refusal = book.arriveBack(order)
        // The signature is stored after the book has accepted the arrival; a refused one leaves no
        // file behind.
        if (!refusal) files.addDataUrl(signBizId, 'sign', signBase64)
        return refusal
      },
    ),
  }
}
