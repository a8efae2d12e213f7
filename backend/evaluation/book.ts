/*
 * Fills fresh tables with the sample people, then settles each person's address on the map at an
 * offset worked out from their position in the list.
 */
import type { World } from '../core.ts'
import { places } from '../map.ts'
import { fillBook } from './sample.ts'
import { tables, type Tables } from './tables.ts'

export type { EvaluationOrder, Person } from './tables.ts'

/** What all evaluators pass on to each other: `world.use(evaluationBook)`. */
export const evaluationBook = (world: World): Tables => {
  const book = tables()
  fillBook(book)
  // Index 7, for example, lands at [-221, 127].
  const known = world.use(places)
  ;[...book.people.values()].forEach(({ address }, index) =>
    known.settle(address, [((index * 97) % 600) - 300, ((index * 61) % 600) - 300]),
  )
  return book
}
