import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { uploadForm } from '@/utils/upload'

const request = vi.fn()
beforeEach(() => {
  vi.stubGlobal('fetch', request)
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  vi.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

const photo = new File(['a'], 'a')

test('an upload without the id of its file group is not sent, and does not blame the line', async () => {
  const answer = await uploadForm({ path: '/file/upload', file: photo, fields: { bizId: undefined } })
  expect(answer.msg).toContain('没有照片编号')
  expect(request).not.toHaveBeenCalled()
})

test.each([
  ['a page of a proxy', () => Promise.resolve(new Response('<html>'))],
  ['an answer without a code', () => Promise.resolve(Response.json(null))],
  ['a lost connection', () => Promise.reject(new TypeError('Failed to fetch'))],
])('%s is a failed upload', async (_, answer) => {
  request.mockImplementation(answer)
  const result = await uploadForm({ path: '/file/upload', file: photo, delay: 0 })
  expect(result).toMatchObject({ code: 404, msg: '文件上传失败' })
})
