/*
 * Lays out a work order as a two-page PDF. The order's devices become table rows while the
 * purchase total is added up, and then both pages go to `writePdf` as lists of positioned texts
 * and rules.
 */
import type { Book } from './events.ts'
import { devicesOf } from './customerViews.ts'
import { writePdf, type PdfLine } from './pdf.ts'
import { product } from './products.ts'
import type { WorkOrder } from './tables.ts'

/**
 * Keyed by the order's service type; a type without an entry leaves the label's value blank.
 */
const SERVICES: Record<string, string> = { 1: '初次配置', 2: '续租', 3: '续买', 4: '恢复服务' }
/**
 * Horizontal starts of the table cells. `row` pairs texts with them by position, so a row can have
 * six texts at most.
 */
const COLUMNS = [0, 90, 210, 300, 370, 430]
const row = (...texts: string[]): PdfLine => ({
  texts: texts.map((text, index) => [COLUMNS[index]!, text]),
})

/** The electronic sales order of a configuration: the devices on one page, the terms on the next. */
export function salesSheet(book: Book, order: WorkOrder) {
  const { info } = book.customer(order.custId)!
  // Filled while the rows are mapped, which therefore has to happen before the total is printed.
  let total = 0
  const lines = devicesOf(book, order).map(({ astProductId, astType, num, nuiqueCode = '' }) => {
    const { astName, brand, model, spec, price, unit } = product(astProductId)!
    // Leased lines show their price but add nothing: two bought pieces at 30 and one leased at 100
    // total 60.
    if (astType === 1) total += price * num
    return row(astName, `${brand} ${model}`, spec, `${num}${unit}`, `${price}元`, nuiqueCode.slice(-6))
  })
  return writePdf([
    [
      { size: 20, texts: [[165, '辅具配置电子销售单']] },
      { texts: [[0, `工单编号：${order.workOrderId}`]] },
      {
        texts: [
          [0, `客户：${info.custName}`],
          [210, `电话：${info.phone}`],
        ],
      },
      { texts: [[0, `地址：${info.address}`]] },
      {
        texts: [
          [0, `服务类别：${SERVICES[order.serviceType] ?? ''}`],
          [210, `预约时间：${order.appointTime}`],
        ],
      },
      'rule',
      row('辅具', '品牌型号', '规格', '数量', '单价', '识别码尾号'),
      'rule',
      ...lines,
      'rule',
      { size: 13, texts: [[300, `购买合计：${total}元`]] },
      {
        texts: [
          [0, '客户签名：'],
          [300, '经办人：'],
        ],
      },
    ],
    [
      { size: 15, texts: [[0, '服务说明']] },
      ...[
        '一、购买类辅具自签收之日起七日内可申请退换，耗材拆封后除外。',
        '二、租赁类辅具按日计费，到期前请预约续租或回收。',
        '三、租赁期间的正常损耗由公司负责维修。',
      ].map((text): PdfLine => ({ texts: [[0, text]] })),
    ],
  ])
}
