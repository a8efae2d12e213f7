import { photo } from '../care/samplePictures.ts'
import { at, type World } from '../core.ts'
import { fileStore } from '../files.ts'
import type { Book } from './events.ts'
import { CENTRAL } from './places.ts'
import { products } from './products.ts'
import { fillCustomers } from './sampleCustomers.ts'
import { devices, fillOrders } from './sampleOrders.ts'

/** Units that are not with customers: so many of a product in a state and a place. */
const units: [product: string, count: number, operateStatus: string, warehouseId: string][] = [
  ['20111', 3, '1', CENTRAL],
  ['20112', 2, '1', CENTRAL],
  ['20211', 3, '1', CENTRAL],
  ['20311', 3, '1', CENTRAL],
  ['20211', 2, '1', '601'],
  ['20311', 1, '1', '601'],
  ['20212', 1, '1', '602'],
  ['20111', 1, '1', '603'],
  ['20211', 2, '14', '701'],
  ['20311', 1, '14', '701'],
  ['20112', 1, '14', '702'],
  ['20212', 2, '8', '701'],
  ['20311', 1, '8', '702'],
  ['20111', 2, '5', ''],
]

/** A day's work for the adapter, the warehouse keeper and the driver, and what came before it. */
export function fillBook(book: Book, world: World) {
  fillCustomers(book, world)
  for (const [id, num] of [
    [CENTRAL, 500],
    ['601', 12],
    ['603', 8],
  ] as const) {
    const goods = products
      .filter(({ astId }) => astId < '200')
      .map(({ astProductId }) => ({ astProductId, num }))
    book.move(
      1,
      id,
      goods.map((line) => ({ ...line, astType: 1 })),
      '1',
    )
  }
  for (const [astProductId, count, operateStatus, warehouseId] of units) {
    for (let index = 0; index < count; index++) {
      const { leaseId, updateTime } = book.addUnit(astProductId, { operateStatus, warehouseId })
      if (operateStatus === '8')
        world.use(fileStore).add(leaseId, 'photo.svg', photo('消毒过程', [updateTime], 190))
    }
  }
  fillOrders(book, world)
  book.takeOut('601', devices('10111x3 10211x2'))
  // the history tells movements apart by their time
  for (const movement of book.movements) movement.createTime = at(-1, '17:30:00')
}
