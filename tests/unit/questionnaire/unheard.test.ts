import { expect, test, vi } from 'vitest'
import { askingFirst } from '@/pages/evaluate/shared/questionnaire/unheard'

test('answers that may have arrived are asked for before they are sent again, also after a login', async () => {
  const replies = [() => Promise.reject(new Error('lost')), () => ({ code: 401 }), () => ({ code: 200 })]
  const send = vi.fn(async () => replies.shift()!())
  const holds = vi.fn<() => Promise<boolean | undefined>>()
  const submission = askingFirst({ send, holds })
  await expect(submission.send()).rejects.toThrow('lost')

  holds.mockResolvedValueOnce(undefined)
  expect((await submission.send()).code).toBe(500)
  expect(send).toHaveBeenCalledTimes(1)

  holds.mockResolvedValue(false)
  await submission.send()
  await submission.send()
  expect(holds).toHaveBeenCalledTimes(3)
  expect(send).toHaveBeenCalledTimes(3)
})
