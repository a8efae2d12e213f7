/*
 * Lays out an outbound order as one page for `writePdf`: the heading and both ends, the goods
 * between two rules, and room for two names.
 */
import { writePdf, type PdfLine } from './pdf.ts'

/** The electronic outbound order: what leaves where, and for whom. */
export const outboundSheet = (order: {
  number: string
  from: string
  to: string
  time?: string
  /**
   * The texts of a line start 120 points apart: 0, 120, 240, 360.
   */
  lines: string[][]
}) =>
  writePdf([
    [
      { size: 20, texts: [[190, '电子出库单']] },
      { texts: [] },
      { texts: [[0, `出库单号：${order.number}`]] },
      {
        texts: [
          [0, `出库：${order.from}`],
          [250, `送达：${order.to}`],
        ],
      },
      { texts: [[0, `出库时间：${order.time ?? ''}`]] },
      'rule',
      ...order.lines.map((texts): PdfLine => ({ texts: texts.map((text, at) => [at * 120, text]) })),
      'rule',
      {
        texts: [
          [0, '送货员：'],
          [250, '收货人：'],
        ],
      },
    ],
  ])
