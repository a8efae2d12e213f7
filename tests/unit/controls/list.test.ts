import { expect, test, vi } from 'vitest'
import { ref } from 'vue'
import { useDrawnInTurn } from '@/components/list/drawnInTurn'
import { latestOnly } from '@/flows/latestOnly'
import { usePagedList } from '@/flows/usePagedList'
import { RequestFailure, type ApiResult } from '@/utils/request'
import { inPage } from '../inPage'

const TOTAL = 12
const page = (choice: string, pageNum: number, pageSize: number): ApiResult<string[]> => ({
  code: 200,
  total: TOTAL,
  rows: Array.from(
    { length: Math.max(0, Math.min(pageSize, TOTAL - (pageNum - 1) * pageSize)) },
    (_, index) => `${choice}${(pageNum - 1) * pageSize + index + 1}`,
  ),
})

/** Answers wait until the test lets them come, in any order. */
function slow() {
  type Answer = ApiResult<string[]>
  const waiting: { pageNum: number; answer: (result: Answer) => void; fail: (error: Error) => void }[] = []
  const fetch = vi.fn(
    ({ pageNum }: { pageNum: number }) =>
      new Promise<Answer>((answer, fail) => waiting.push({ pageNum, answer, fail })),
  )
  return { waiting, fetch }
}

test('an answer to an earlier choice never shows, whenever it comes', async () => {
  const { waiting, fetch } = slow()
  const list = usePagedList({ fetch, pageSize: 5 })
  const first = list.reset()
  const second = list.reset()
  waiting[0]!.answer(page('old', 1, 5))
  await first
  expect(list.rows).toEqual([])
  expect(list.loading).toBe(true)
  waiting[1]!.answer(page('new', 1, 5))
  await second
  expect(list.rows[0]).toBe('new1')
  expect(list.loading).toBe(false)
})

test('pages come one at a time, a failed one is asked for again, and the last one ends the list', async () => {
  const { waiting, fetch } = slow()
  const list = usePagedList({ fetch, pageSize: 5 })
  await list.next()
  expect(fetch).not.toHaveBeenCalled()

  const loads = [list.reset(), list.next(), list.next()]
  expect(fetch).toHaveBeenCalledTimes(1)
  waiting[0]!.answer(page('', 1, 5))
  await Promise.all(loads)

  for (const failure of ['refused', 'lost']) {
    const load = list.next()
    if (failure === 'lost') waiting.at(-1)!.fail(new RequestFailure('no network'))
    else waiting.at(-1)!.answer({ code: 500, msg: '后端接口异常' })
    await load
    expect(list.failed).toBe(true)
    expect(list.rows).toHaveLength(5)
  }

  for (const expected of [10, 12]) {
    const load = list.next()
    const { pageNum, answer } = waiting.at(-1)!
    answer(page('', pageNum, 5))
    await load
    expect(list.rows).toHaveLength(expected)
  }
  expect(list.rows.at(-1)).toBe('12')
  expect(list.finished).toBe(true)
  const calls = fetch.mock.calls.length
  await list.next()
  expect(fetch).toHaveBeenCalledTimes(calls)
})

test.each([
  ['any size', Infinity, 10],
  ['at most 12 rows', 12, 99],
])(
  'a long list comes anew in few requests, and whole from a back end that gives %s',
  async (_, most, calls) => {
    const all = Array.from({ length: 103 }, (_, index) => index)
    const fetch = vi.fn(async ({ pageNum, pageSize }: { pageNum: number; pageSize: number }) => {
      const size = Math.min(pageSize, most)
      return { code: 200, total: all.length, rows: all.slice((pageNum - 1) * size, pageNum * size) }
    })
    const list = usePagedList<unknown, number>({ fetch, pageSize: 5 })
    await list.reset()
    while (list.rows.length < 75) await list.next()
    fetch.mockClear()
    await list.refresh()
    expect(list.rows.length).toBeGreaterThanOrEqual(75)
    expect(fetch.mock.calls.length).toBeLessThanOrEqual(calls)
    while (!list.finished) await list.next()
    expect(list.rows).toEqual(all)
  },
)

test('what comes anew takes the place of older rows page by page', async () => {
  const { waiting, fetch } = slow()
  const list = usePagedList({ fetch, pageSize: 5 })
  const answer = async (rows: string[]) => {
    waiting.shift()!.answer({ code: 200, total: 8, rows })
    await new Promise(setImmediate)
  }
  void list.reset()
  await answer(['a', 'b', 'c', 'd', 'e'])
  void list.next()
  await answer(['f', 'g', 'h'])

  void list.refresh()
  list.drop('b')
  expect(list.rows.join('')).toBe('acdefgh')
  await answer(['a', 'C', 'd', 'e', 'f'])
  expect(list.rows.join('')).toBe('aCdefgh')
  await answer(['g', 'i', 'j'])
  expect(list.rows.join('')).toBe('aCdefgij')
})

test('what is typed without a search changes neither the next page nor what loads anew', async () => {
  let typed = 'a'
  const fetch = vi.fn(async ({ pageNum }: { pageNum: number }, name: string) => page(name, pageNum, 5))
  const list = usePagedList({ search: () => typed, fetch, pageSize: 5 })
  await list.refresh()
  typed = 'b'
  await list.next()
  await list.refresh()
  expect(list.rows.at(-1)).toBe('a10')
  await list.reset()
  expect(list.rows).toEqual(['b1', 'b2', 'b3', 'b4', 'b5'])
})

test('of repeated requests only the last one answers', async () => {
  const answers: ((value: string) => void)[] = []
  const load = latestOnly((_day: string) => new Promise<string>((resolve) => answers.push(resolve)))
  const [monday, tuesday] = [load('monday'), load('tuesday')]
  answers[1]!('orders of tuesday')
  answers[0]!('orders of monday')
  expect([await monday, await tuesday]).toEqual([undefined, 'orders of tuesday'])
})

test('a column is drawn from its first screenful to its end, whatever comes or goes meanwhile', async () => {
  vi.useFakeTimers({ toFake: ['requestAnimationFrame', 'cancelAnimationFrame'] })
  const groups = ref<number[]>([])
  const { result } = inPage(() => useDrawnInTurn(() => groups.value, 350))
  const have = async (count: number) => {
    groups.value = Array.from({ length: count }, (_, at) => at)
    await Promise.resolve()
    return result.drawn.value.length
  }
  expect(result.complete.value).toBe(true)
  expect(await have(5)).toBe(2)
  vi.advanceTimersToNextFrame()
  expect(await have(6)).toBe(3)
  expect(result.complete.value).toBe(false)
  vi.runAllTimers()
  expect(result.drawn.value).toEqual(groups.value)
  expect(result.complete.value).toBe(true)

  expect(await have(0)).toBe(0)
  expect(await have(4)).toBe(2)
  vi.runAllTimers()
  expect(result.drawn.value).toEqual(groups.value)
  vi.useRealTimers()
})
