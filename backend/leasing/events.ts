import { deliveries } from './deliveries.ts'
import { sales } from './sales.ts'
import { stock } from './stock.ts'
import { Tables } from './tables.ts'
import { visits } from './visits.ts'

export type Book = Tables &
  ReturnType<typeof visits> &
  ReturnType<typeof sales> &
  ReturnType<typeof stock> &
  ReturnType<typeof deliveries>

/** An empty book, with all that can happen to its records. */
export function emptyBook(): Book {
  const tables = new Tables()
  return Object.assign(tables, visits(tables), sales(tables), stock(tables), deliveries(tables))
}
