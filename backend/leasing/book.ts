import type { World } from '../core.ts'
import { emptyBook, type Book } from './events.ts'
import { fillBook } from './sample.ts'

/**
 * The one book of the leasing business, which all roles see: `world.use(leasingBook)`. Its tables are in `tables.ts`; what
 * happens to them is told by the files that `events.ts` puts together. An event answers why it cannot be, or nothing once
 * it is: `leasingHandlers` make endpoints of events.
 */
export const leasingBook = (world: World): Book => {
  const book = emptyBook()
  fillBook(book, world)
  return book
}
