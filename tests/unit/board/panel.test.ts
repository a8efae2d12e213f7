import { reactive } from 'vue'
import { expect, test } from 'vitest'
import { usePanel, type Part } from '@/flows/board/parts'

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
