import type { World } from '../core.ts'
import { fillBook } from './sample.ts'
import { tables, type Tables } from './tables.ts'

export type { EvaluationOrder, Person, Refusal } from './tables.ts'

/** What all evaluators pass on to each other: `world.use(evaluationBook)`. */
export const evaluationBook = (_world: World): Tables => {
  const book = tables()
  fillBook(book)
  return book
}
