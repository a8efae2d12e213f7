import type { World } from '../core.ts'
import { deliveries } from './deliveries.ts'
import { sales } from './sales.ts'
import { fillBook } from './sample.ts'
import { stock } from './stock.ts'
import { Tables } from './tables.ts'
import { visits } from './visits.ts'

/**
 * The one book of the leasing business, which all roles see: `world.use(leasingBook)`. Its tables are in `tables.ts`; what
 * happens to them is told by the files that it is put together from. An event answers why it cannot be, or nothing once it
 * is: `leasingHandlers` make endpoints of events.
 */
export const leasingBook = (world: World): Book => {
  const tables = new Tables()
  const book: Book = Object.assign(tables, visits(tables), sales(tables), stock(tables), deliveries(tables))
  fillBook(book, world)
  return book
}

export type Book = Tables &
  ReturnType<typeof visits> &
  ReturnType<typeof sales> &
  ReturnType<typeof stock> &
  ReturnType<typeof deliveries>
