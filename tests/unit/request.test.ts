import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import { installStack, open, stack } from '@/platform/pages/stack'
import { $storage } from '@/platform/storage'
import { request } from '@/utils/request'

const server = vi.fn<typeof fetch>()
const answer = (body: unknown, status = 200) =>
  new Response(typeof body === 'string' ? body : JSON.stringify(body), { status })

beforeEach(async () => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', server.mockReset())
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.spyOn(console, 'error').mockImplementation(() => {})
  localStorage.clear()
  installStack(
    () => async () => ({ default: {} }),
    () => {},
  )
  await open('/pages/index/index', 'relaunch')
})
afterEach(() => {
  vi.runAllTimers()
  vi.useRealTimers()
})

test('the stored token and the headers of the service travel; a caller can give its own', async () => {
  $storage.set('token', 'T')
  server.mockImplementation(async () => answer({ code: 200 }))
  await request('POST', 'system/x', undefined, { headers: { na: 'other' } })
  const [url, options] = server.mock.calls[0]!
  expect(url).toBe('/api/system/x')
  expect(options).toMatchObject({ body: '{}', headers: { na: 'other', Authorization: 'T' } })
})

test('a submission repeated at once is refused, and any timer frees the next one', async () => {
  server.mockImplementation(async () => answer({ code: 200 }))
  const submit = (path: string, operIdentification: unknown = 1) =>
    request('POST', path, { operIdentification }).then(
      () => 'sent',
      () => 'refused',
    )
  expect(await submit('/a')).toBe('sent')
  expect(await submit('/a')).toBe('refused')
  expect(feedback.notice?.text).toBe('请勿重复请求')
  expect(await submit('/a', 0)).toBe('sent')
  vi.advanceTimersByTime(1000)
  expect(await submit('/b')).toBe('sent')
  vi.advanceTimersByTime(700)
  expect(await submit('/b')).toBe('sent')
})

test('an ended session opens the login page once and hands every answer to its caller', async () => {
  $storage.set('token', 'T')
  $storage.set('uid', '1')
  server.mockImplementation(async () => answer({ code: 401, msg: 'ended' }))
  const answers = await Promise.all([1, 2, 3].map(() => request('GET', '/x')))
  await vi.advanceTimersByTimeAsync(0)
  expect(answers.map((one) => one.msg)).toEqual(['ended', 'ended', 'ended'])
  expect(stack.map((page) => page.route)).toEqual(['pages/index/index', 'pages/login/index'])
  expect(feedback.notice?.text).toBe('登录失效，请重新登录')
  expect([$storage.get('token'), $storage.get('uid')]).toEqual([undefined, undefined])
})

test('a late answer to an older session leaves the new one alone', async () => {
  $storage.set('token', 'old')
  server.mockImplementation(async () => {
    $storage.set('token', 'new')
    return answer({ code: 401 })
  })
  await request('GET', '/x')
  expect($storage.get('token')).toBe('new')
  expect(stack).toHaveLength(1)
})

const failures: [string, () => Promise<Response>, string][] = [
  ['time-out', () => Promise.reject(new DOMException('', 'TimeoutError')), '请求超时，请重新请求'],
  ['no network', () => Promise.reject(new TypeError('Failed to fetch')), '网络异常，请检查网络连接'],
  ['gateway', async () => answer('<html>', 502), '后端接口异常，请联系管理员'],
  ['a page in place of an answer', async () => answer('<html>'), '网络异常，请检查网络连接'],
  ['an error of the server itself', async () => answer({ status: 404 }, 404), '网络异常，请检查网络连接'],
]
test.each(failures)('%s: the user is told and the caller hears of it', async (_name, fail, text) => {
  server.mockImplementation(fail)
  await expect(request('GET', '/x')).rejects.toThrow()
  expect(feedback.notice?.text).toBe(text)
})

test('a server error without a text gets one', async () => {
  server.mockImplementation(async () => answer({ code: 500 }))
  expect((await request('GET', '/x')).msg).toBe('后端接口异常')
})

test('a form travels with its files, and rejects like any other when no answer comes', async () => {
  const form = new FormData()
  form.append('voice', new File(['x'.repeat(1000)], 'call.mp3'))
  server.mockImplementation(async () => answer({ code: 200 }))
  expect(await request('POST', '/x', form)).toEqual({ code: 200 })
  expect(server.mock.calls[0]![1]).toMatchObject({ body: form })
  expect(server.mock.calls[0]![1]!.headers).not.toHaveProperty('Content-Type')
  server.mockRejectedValue(new TypeError('Failed to fetch'))
  await expect(request('POST', '/x', form)).rejects.toMatchObject({ fate: 'lost' })
})
