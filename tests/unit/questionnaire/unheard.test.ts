import { expect, test, vi } from 'vitest'
import { askingFirst } from '@/pages/evaluate/shared/questionnaire/unheard'
import type { ApiResult } from '@/utils/request'

test('answers that may have arrived are asked for before they are sent again, also after a login', async () => {
  const replies = [() => Promise.reject(new Error('lost')), () => ({ code: 401 }), () => ({ code: 200 })]
  const send = vi.fn(async () => replies.shift()!())
  const ask = vi.fn<() => Promise<ApiResult<string>>>()
  const submission = askingFirst({ send, ask, isSent: (stored) => stored === 'sent' })
  await expect(submission.send()).rejects.toThrow('lost')

  const refusal = { code: 500, msg: '工单已移交' }
  ask.mockResolvedValueOnce(refusal)
  expect(await submission.send()).toBe(refusal)
  expect(send).toHaveBeenCalledTimes(1)

  ask.mockResolvedValue({ code: 200, data: 'older' })
  await submission.send()
  await submission.send()
  expect(ask).toHaveBeenCalledTimes(3)
  expect(send).toHaveBeenCalledTimes(3)
})
