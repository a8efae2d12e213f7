/*
 * Tests how a panel treats answers that come late, fail or belong to an earlier choice, and how a
 * drill page and a daily reload build on that. Most tests hold the resolvers of slowPanel and so
 * decide the order of answers. The flags busy, failed and stale are checked apart from the
 * figures, since old figures stay on show after a failure.
 */
import { reactive } from 'vue'
import { expect, test, vi } from 'vitest'
import { useDrill } from '@/flows/board/drill'
import { onOtherDay } from '@/flows/onOtherDay'
import { outdate, part, usePanel, type Part } from '@/flows/usePanel'
import type { LoginRecord } from '@/records/loginRecord'
import { $storage } from '@/platform/storage'
import { startSession } from '@/utils/session'
import { inPage } from '../inPage'

type Shown = { month: string; total: number }

/** A panel whose answers come when the test gives them. */
function slowPanel() {
  const shown: Shown = reactive({ month: '', total: 0 })
  // One resolver is added per load, so answers[n] belongs to load number n, counted from 0.
  const answers: ((part?: Partial<Shown>) => void)[] = []
  const panel = usePanel<Shown>(shown, () => [
    new Promise<Awaited<Part<Shown>>>((resolve) => answers.push(resolve)),
  ])
  return { shown, panel, answers }
}

test('what an overtaken choice brings is not shown, however late it comes', async () => {
  const { shown, panel, answers } = slowPanel()
  const loads = [panel.load(), panel.load()]
  // The later load is answered first. May then arrives last, yet June has to stay.
  answers[1]!({ month: 'June' })
  answers[0]!({ month: 'May' })
  await Promise.all(loads)
  expect(shown.month).toBe('June')
  expect(panel.busy).toBe(false)
})

test('a failed load says so and keeps the figures, and another try clears the fault', async () => {
  const { shown, panel, answers } = slowPanel()
  const first = panel.load()
  answers[0]!({ month: 'May', total: 7 })
  await first
  const second = panel.load()
  // A part that resolves to undefined stands for a failed one.
  answers[1]!(undefined)
  await second
  expect(panel.failed).toBe(true)
  expect(shown).toEqual({ month: 'May', total: 7 })
  const third = panel.load()
  // An answer is merged into the figures: the total becomes 8, while the month keeps its May.
  answers[2]!({ total: 8 })
  await third
  expect(panel.failed).toBe(false)
  expect(shown).toEqual({ month: 'May', total: 8 })
})

test('figures of an earlier choice are marked until the answer to the new one has come', async () => {
  const { panel, answers } = slowPanel()
  const choose = async (part?: Partial<Shown>) => {
    const load = panel.load()
    answers.at(-1)!(part)
    await load
    return panel.stale
  }
  // A panel is stale from the start, as nothing has answered its first choice.
  expect(panel.stale).toBe(true)
  expect(await choose({ total: 7 })).toBe(false)
  expect(await choose(undefined)).toBe(false) // the same choice, asked for again
  outdate(panel)
  // After outdate a failed answer leaves the mark on, because the figures still belong to the
  // earlier choice. The next good answer takes it off.
  expect(await choose(undefined)).toBe(true)
  expect(await choose({ total: 8 })).toBe(false)
})

test('a panel that waits for its turn drops what was under way', async () => {
  const { shown, panel, answers } = slowPanel()
  const load = panel.load()
  panel.wait()
  answers[0]!({ month: 'May' })
  await load
  expect(shown.month).toBe('')
  // The dropped answer does not end the waiting; the panel remains busy until it is loaded.
  expect(panel.busy).toBe(true)
})

test('after an ended session the figures are asked for anew, once their user has logged in again', async () => {
  const user = { uid: '5', access_token: 'new' } as LoginRecord
  startSession(user)
  // Without its token the session counts as ended when the 401 arrives.
  $storage.remove('token')
  const shown = reactive({ total: 0 })
  const answers = [{ code: 401 }, { code: 200, data: 8 }]
  const panel = usePanel(shown, () => [
    part(Promise.resolve(answers.shift()!), (total) => ({ total: total ?? 0 })),
  ])
  const load = panel.load()
  // The login happens while the load is still pending. The same load then calls its loader again,
  // which takes the second answer, 8.
  startSession(user)
  await load
  expect(shown.total).toBe(8)
  expect(panel.busy).toBe(false)
})

test('a choice in a field of the page itself marks the figures of the earlier one', async () => {
  const answers = [{ totals: { count: 7 } }, undefined]
  const load = () => [Promise.resolve(answers.shift())]
  const { shown, figures, renew } = useDrill({ title: '', fields: [], totals: [], load }, {})
  // The drill starts its first load by itself, so the test merely waits for it.
  await vi.waitUntil(() => !figures.busy)
  expect(figures.stale).toBe(false)
  // This load gets undefined and fails: the 7 stays on show, marked as stale.
  renew()
  await vi.waitUntil(() => !figures.busy)
  expect(shown.totals).toEqual({ count: 7 })
  expect(figures.stale).toBe(true)
})

test('figures that were left open overnight come anew, once a day', () => {
  vi.setSystemTime('2027-01-31T20:00:00')
  const load = vi.fn()
  const { page, leave } = inPage(() => onOtherDay(load))
  const shownAt = (time: string) => {
    vi.setSystemTime(time)
    page.hooks.show.forEach((hook) => hook())
    return load.mock.calls.length
  }
  // The calendar day decides, not the hours passed: 23:59 is still the first day, 08:00 brings one
  // load, and 09:00 on that same day no further one.
  expect(['2027-01-31T23:59:00', '2027-02-01T08:00:00', '2027-02-01T09:00:00'].map(shownAt)).toEqual([
    0, 1, 1,
  ])
  vi.useRealTimers()
  leave()
})
