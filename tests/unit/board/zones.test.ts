/*
 * Tests that of two overlapping choices in the zone levels the later one wins, even if its options
 * arrive first.
 */
import { expect, test } from 'vitest'
import { useZoneLevels } from '@/flows/useZoneLevels'

test('an overtaken choice fills nothing and says so', async () => {
  const answers: (() => void)[] = []
  const zones = useZoneLevels(['province', 'city'], async (_level, parent) => {
    await new Promise<void>((resolve) => answers.push(resolve))
    return [{ text: `city of ${parent}`, value: 1 }]
  })
  const [first, second] = [zones.choose(0, 'A'), zones.choose(0, 'B')]
  answers[1]!()
  expect(await second).toBe(true)
  answers[0]!()
  // The first choice ends normally, but false tells its caller that it was overtaken.
  expect(await first).toBe(false)
  expect(zones.levels[1]!.options).toEqual([{ text: 'city of B', value: 1 }])
})
