/*
 * Lists, searches and adds a staff member's clues, which live in that person's caseload. Name and
 * phone match on any part, the intention must be equal, and an empty filter lets everything
 * through.
 */
import { fail, ok, paged, timeText, type Area } from '../core.ts'
import type { Clue } from './caseload.ts'
import { careHandlers } from './data.ts'

interface ClueFilter {
  intention?: string
  custName?: string
  phone?: string
  pageNum?: number
  pageSize?: number
}

/** People who may become customers of long-term care. */
export const clues: Area = (world) => {
  const { onWork } = careHandlers(world)
  return {
    'POST /careorder/careCustomerClue/queryClueList': onWork<ClueFilter>((work, filter) =>
      paged(
        work.clues.filter(
          (clue) =>
            clue.custName.includes(filter.custName ?? '') &&
            clue.phone.includes(filter.phone ?? '') &&
            (!filter.intention || clue.intention === String(filter.intention)),
        ),
        filter,
      ),
    ),
    'POST /careorder/careCustomerClue/queryHistory': onWork<ClueFilter>((work, page) =>
      paged(work.clues, page),
    ),
    'POST /careorder/careCustomerClue/add': onWork<Partial<Clue>>((work, clue) => {
      if (!clue.custName || !clue.phone) return fail('请填写必填项')
      if (work.clues.some(({ phone }) => phone === clue.phone)) return fail('该电话已登记需求')
      // The newest goes first. Sent fields replace the default intention and time, but `clueId`
      // comes after them, so a sent id never counts.
      work.clues.unshift({ intention: '0', createTime: timeText(), ...clue, clueId: work.newId() } as Clue)
      return ok()
    }),
  }
}
