/*
 * Tests the gate that asks for six characters before the boards open, and the pass it stores for a
 * while. Time is faked and fetch replaced, so a test decides when a pass ends and when an answer
 * arrives.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { useIdGate } from '@/flows/board/useIdGate'
import { $storage } from '@/platform/storage'

const asked = vi.fn()

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2027, 4, 12) })
  vi.spyOn(console, 'log').mockReturnValue()
  asked.mockReset().mockImplementation(async () => Response.json({ code: 200 }))
  vi.stubGlobal('fetch', asked)
  localStorage.clear()
  $storage.set('uid', '1010')
  // Vitest runs a function returned from beforeEach as the cleanup after the test.
  return () => vi.useRealTimers()
})

test('a pass opens the boards of its area and user without a question, until the moment it ends', () => {
  // The key joins the area and the uid, so a pass holds for one user in one area.
  $storage.set('longCare1010', { curDate: 0, expireDate: Date.now() + 1 })
  const passed = vi.fn()
  const gate = useIdGate('longCare', passed)
  gate.check()
  expect(gate.passed).toBe(true)
  expect(passed).toHaveBeenCalledOnce()
  expect(asked).not.toHaveBeenCalled()

  // A pass ends at its expireDate, not after it: at exactly that millisecond it is removed and the
  // server is asked.
  vi.setSystemTime(Date.now() + 1)
  gate.check()
  expect(gate.passed).toBe(false)
  expect($storage.get('longCare1010')).toBeUndefined()
  expect(asked).toHaveBeenCalledOnce()

  $storage.set('longCare1010', { curDate: 0, expireDate: Date.now() + 1000 })
  useIdGate('assistive', passed).check()
  expect(passed).toHaveBeenCalledOnce()
})

test('nothing is sent before all six characters are there, and more are not taken', async () => {
  const gate = useIdGate('longCare')
  for (const character of '27001') gate.type(character)
  await gate.submit()
  expect(asked).not.toHaveBeenCalled()
  // The X is the sixth character and is taken; the 9 would be the seventh and is dropped.
  for (const character of 'X9') gate.type(character)
  expect(gate.entry).toBe('27001X')
  asked.mockImplementation(async () => Response.json({ code: 200, data: { documentNum: '27001X' } }))
  await gate.submit()
  expect(gate).toMatchObject({ passed: true, open: false, entry: '' })
  // A new pass lasts 24 hours from the moment it is given.
  expect($storage.get('longCare1010')!.expireDate).toBe(Date.now() + 24 * 60 * 60 * 1000)
})

test('a page that shows again while it asks does not ask twice, and a pass in between keeps the gate shut', async () => {
  let answer!: (response: Response) => void
  asked.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)))
  const gate = useIdGate('longCare')
  gate.check()
  gate.check()
  expect(asked).toHaveBeenCalledOnce()

  $storage.set('longCare1010', { curDate: 0, expireDate: Date.now() + 1000 })
  gate.check()
  answer(Response.json({ code: 200 }))
  // Lets the pending promises run while the timers are faked; without it the late answer would not
  // have been handled yet.
  await vi.advanceTimersByTimeAsync(0)
  expect(gate).toMatchObject({ passed: true, open: false })
})
