/*
 * Draws QR codes as SVG pictures and serves them in two ways: one picture for a single code, and
 * one page that lists the book's units. The page draws no codes itself. Its images point to the
 * relative address `label/…`, so the browser asks for each picture on its own, and that address
 * has to lead to the handler of the single picture.
 */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer'
import { open } from '../core.ts'
import type { Book } from './events.ts'
import { nameOf, warehouse } from './places.ts'
import { product } from './products.ts'
import type { Unit } from './tables.ts'

const STATES: Record<string, string> = {
  1: '入库待用',
  2: '租赁中',
  5: '回收中',
  7: '已出库',
  8: '消毒完成',
  9: '消毒完成回退中',
  14: '待消毒',
}

let isReady = false

/** The QR code of a text, as a picture. */
async function draw(text: string): Promise<string> {
  // The library gets its wasm as bytes from the installed package. Nothing awaits between the test
  // and the flag, so drawings that start together still prepare it once.
  if (!isReady) {
    const file = createRequire(import.meta.url).resolve('zxing-wasm/writer/zxing_writer.wasm')
    prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(readFileSync(file)).buffer } })
    isReady = true
  }
  return (await writeBarcode(text, { format: 'QRCode', scale: 5 })).svg
}

export const labelText = (id: string) => JSON.stringify({ id, type: 1 })

/** The label of a unit, or of any text that is no label: `/assistive/label/hello?text`. */
export const labelPicture = open(async ({ params, query }) => {
  const id = params.nuiqueCode!
  // Only the presence of `text` counts, not its value: `hello?text` draws "hello", while plain
  // `hello` draws `{"id":"hello","type":1}`.
  const picture = await draw('text' in query ? id : labelText(id))
  return new Response(picture, { headers: { 'content-type': 'image/svg+xml' } })
})

function whereabouts(book: Book, unit: Unit) {
  const place = warehouse(unit.warehouseId)
  // The customer's name wins over the warehouse; a unit with neither is shown as on its way.
  return (unit.custId && book.customer(unit.custId)?.info.custName) || (place ? nameOf(place) : '途中')
}

/** All labels on one page, to hold before a phone: what each unit is, its state and where it is. */
export const labelPage = (book: Book) =>
  open(() => {
    // Sorting works in place, so a copy keeps the order of the book's own units.
    const rows = [...book.units]
      .sort((a, b) => Number(a.operateStatus) - Number(b.operateStatus))
      .map((unit) => {
        const { astName, brand, model, spec } = product(unit.astProductId)!
        return `<figure><img src="label/${unit.nuiqueCode}" width="165" height="165" loading="lazy" alt="">
<figcaption><b>${astName}</b> ${brand} ${model} ${spec}<br>${STATES[unit.operateStatus] ?? ''} · ${whereabouts(book, unit)}
<br><small>${unit.nuiqueCode}</small></figcaption></figure>`
      })
    const style = `body{font:15px system-ui;margin:24px;display:grid;gap:56px 24px;
grid-template-columns:repeat(auto-fill,minmax(220px,1fr))}figure{margin:0;text-align:center}`
    const page = `<!doctype html><meta charset="utf-8"><title>辅具二维码</title><style>${style}</style>${rows.join('')}`
    return new Response(page, { headers: { 'content-type': 'text/html; charset=utf-8' } })
  })
