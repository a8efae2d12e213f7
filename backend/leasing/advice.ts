/*
 * Keeps what an adapter advises on devices and shows it again, split into buying and leasing. Both
 * ways of submitting go through record, which finds the order, stores signature and voice, and
 * prepares the change; the book then applies it. A visit at home needs an existing order and
 * several proofs, whereas a telephone call can book its own order first. Handlers under does
 * return a text when they refuse.
 */
import type { AdaptAdvice } from '../../src/records/leasing/adaptAdvice.ts'
import { missing, ok, type Area } from '../core.ts'
import { fileStore } from '../files.ts'
import { leasingHandlers, readList } from './handlers.ts'
import { categories, deviceOffer } from './products.ts'
import type { WorkOrder } from './tables.ts'

interface Body {
  /** The advice lines as JSON text; each names the order. */
  param?: string
  base64?: string
  voice?: string
  evaluateScore?: number
  appointTime?: string
  receivingOrderId?: string | null
}

/** What is advised unless the adapter knows better. */
const USUAL: Record<string, string> = {
  成人纸尿裤: '建议夜间使用',
  护理床: '卧床客户建议配置',
  轮椅: '外出时使用',
  防压疮气垫: '长期卧床需配合翻身',
}

/** Adaptations: what an adapter advises on devices, at the customer's home or by telephone. */
export const advice: Area = (world) => {
  const { book, does, showOrder } = leasingHandlers(world)
  const store = world.use(fileStore)

  function record({ param, base64 = '', voice = '', evaluateScore }: Body) {
    const rows = readList<{ workOrderId: string; astId: string; msg: string; choose: number }>(param)
    // The first line names the order for all of them; without lines there is no id to look up.
    const order = book.workOrder(rows[0]?.workOrderId)
    // An empty text is returned as it is and stores no file.
    const proof = (name: string, text: string) =>
      text && store.addDataUrl(`${order?.workOrderId}6`, name, text)
    // A line without a choice gets 1, which does not count as advised.
    const change: Partial<WorkOrder> = {
      advice: rows.map(({ astId = '', msg = '', choose = 1 }) => ({ astId, msg, choose })),
      sign: proof('sign', base64),
      evaluateFile: proof('voice', voice),
      evaluateScore,
    }
    return { order, change }
  }

  /** 0 is ticked. */
  const isAdvised = ({ choose }: WorkOrder['advice'][number]) => Number(choose) === 0

  // Keeps the categories that have a line in the order's advice, ticked or not. The advice is
  // spread last, so its fields win over the category's; of two lines for one device the first
  // counts.
  const rowsOf = (order: WorkOrder, half: 'buy' | 'lease') =>
    deviceOffer()
      [half].filter(({ astId }) => order.advice.some((one) => one.astId === astId))
      .map((category) => ({ ...category, ...order.advice.find(({ astId }) => astId === category.astId)! }))

  return {
    'POST /assistive/adapt/getAdaptAdviceList': showOrder(
      (order): { buy: AdaptAdvice[]; lease: AdaptAdvice[]; sign?: string } => ({
        buy: rowsOf(order, 'buy'),
        lease: rowsOf(order, 'lease'),
        sign: order.sign,
      }),
    ),
    'POST /assistive/bizApdatAdvanceRule/listSimple': () =>
      ok(categories.map(({ astId, astName }) => ({ astId, astAdvance: USUAL[astName] ?? '按需配置' }))),
    'POST /assistive/adapt/addAdaptAdvice': does<Body>((body) => {
      const { order, change } = record(body)
      if (!order) return '请勾选至少一个辅具！'
      // Checks come before carryOut, so a refused submission does not change the order.
      const fault = missing(
        [body.base64, '签名不能为空！'],
        [store.group(order.workOrderId).length, '需上传服务等相关照片后提交！'],
        [change.advice!.some(isAdvised), '请勾选至少一个辅具！'],
        [body.evaluateScore, '服务评价不能为空'],
      )
      return fault ?? book.carryOut(order, change)
    }),
    /** Without a visit booked before, the call is the visit. */
    'POST /assistive/adapt/appPhoneAdapt': does<Body & { custId?: string }>((body) => {
      const { order, change } = record(body)
      // With no lines at all this refuses too, since some is false for an empty list.
      if (!change.advice!.some(isAdvised)) return '请勾选至少一个辅具！'
      const { appointTime = '', receivingOrderId } = body
      // An empty time spreads nothing, so the order keeps the appointment it has.
      if (order) return book.adaptByPhone(order, { ...change, ...(appointTime && { appointTime }) })
      // Without an order the customer must be known. bookVisit returns a text if it refuses, and
      // that ends the call; otherwise the order it opened is fetched and adapted at once.
      const customer = book.customer(body.custId)
      if (!customer) return '客户不存在'
      return (
        book.bookVisit(customer, '1', appointTime, { receivingOrderId: receivingOrderId ?? undefined }) ??
        book.adaptByPhone(book.openOrder(customer.info.custId, '1')!, change)
      )
    }),
  }
}
