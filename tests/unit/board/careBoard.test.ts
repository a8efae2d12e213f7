/*
 * Tests how the care board keeps counts, labels and region together when the choice changes or a
 * load fails. The tests queue answers for a replaced fetch, and openBoard brings a board to its
 * first loaded state.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { BY_REGION, NURSING, TRAINING } from '@/records/care/board'
import { useCareBoard } from '@/pages/longCareDropIn/shared/board/useCareBoard'

const everywhere = {
  queryRegionName: '上海市',
  queryRegionId: '310000',
  topSummary: { allCustomerCount: 213 },
}
const answers: object[] = []

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue()
  answers.length = 0
  // Only addresses ending in Above take an answer from the queue. Other calls, and any made while
  // it is empty, get code 500.
  vi.stubGlobal('fetch', async (url: string) =>
    Response.json((url.endsWith('Above') && answers.shift()) || { code: 500, msg: '操作失败' }),
  )
})

async function openBoard() {
  answers.push({ code: 200, data: everywhere })
  const board = useCareBoard(BY_REGION, () => ({ zoneIdList: [], storeIdList: [] }))
  board.load()
  await vi.waitUntil(() => !board.upper.busy)
  return board
}

test('the counts of one line never stand under the labels of the other', async () => {
  const board = await openBoard()
  expect(board.chosen.line).toBe(NURSING)
  expect(board.shown.figures.allCustomerCount).toBe(213)
  board.chooseLine(TRAINING)
  // Checked right after the change, before an answer can have come.
  expect(board.shown.figures).toEqual({})
})

test('a picked region keeps its name and pages where its counts fail, or come without them', async () => {
  const board = await openBoard()
  board.pickRegion('静安区', '310106')
  // With undefined nothing is queued, so that load fails; the second one succeeds without counts.
  for (const answer of [undefined, { code: 200, data: { topSummary: null } }]) {
    if (answer) answers.push(answer)
    await board.upper.load()
    expect(board.shown).toMatchObject({ regionName: '静安区', regionId: '310106' })
  }
  expect(board.shown.figures).toEqual({})
})
