import { reactive } from 'vue'
import { expect, test } from 'vitest'
import { outdate, usePanel, type Part } from '@/flows/board/parts'

type Shown = { month: string; total: number }

/** A panel whose answers come when the test gives them. */
function slowPanel() {
  const shown: Shown = reactive({ month: '', total: 0 })
  const answers: ((part?: Partial<Shown>) => void)[] = []
  const panel = usePanel<Shown>(shown, () => [
    new Promise<Awaited<Part<Shown>>>((resolve) => answers.push(resolve)),
  ])
  return { shown, panel, answers }
}

test('what an overtaken choice brings is not shown, however late it comes', async () => {
  const { shown, panel, answers } = slowPanel()
  const loads = [panel.load(), panel.load()]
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
  answers[1]!(undefined)
  await second
  expect(panel.failed).toBe(true)
  expect(shown).toEqual({ month: 'May', total: 7 })
  const third = panel.load()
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
  expect(panel.stale).toBe(true)
  expect(await choose({ total: 7 })).toBe(false)
  expect(await choose(undefined)).toBe(false) // the same choice, asked for again
  outdate(panel)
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
  expect(panel.busy).toBe(true)
})
