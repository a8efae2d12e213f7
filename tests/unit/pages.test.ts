import { beforeEach, expect, test, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import { useRecord } from '@/flows/useRecord'
import { useSubmitLock } from '@/flows/useSubmitLock'
import { mask } from '@/platform/feedback'
import { toUrl, usePage } from '@/platform/pages'
import { leave, lossOf, pageKey, questions } from '@/platform/pages/page'
import { back, handBack, installStack, NoSuchPage, open, stack, topPage } from '@/platform/pages/stack'
import { readJson, readUrl } from '@/platform/query'
import type { Route } from '@/routes'
import { inPage } from './inPage'

const routes = () => stack.map((page) => page.route)

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  installStack(
    (path) => async () => {
      if (!/^\/[a-d]$/.test(path)) throw new NoSuchPage()
      return { default: {} }
    },
    () => {},
  )
  await open('/a', 'relaunch')
})

test('steps asked for at once happen one after another', async () => {
  await Promise.all([open('/b'), open('/c', 'replace'), open('/b'), back()])
  expect(routes()).toEqual(['a', 'c'])
})

test('a page that is no longer on top leads nowhere', async () => {
  const left = topPage()
  await Promise.all([open('/b', 'push', left), open('/c', 'push', left), back(1, left)])
  expect(routes()).toEqual(['a', 'b'])
})

test('a delayed way back has no effect once a newer step runs', async () => {
  vi.useFakeTimers()
  await open('/b')
  const page = createApp({}).provide(pageKey, topPage()!).runWithContext(usePage)
  page.later(() => page.back(), 1000)
  const uncover = mask('发起签到中')
  await vi.advanceTimersByTimeAsync(1000)
  expect(routes()).toEqual(['a', 'b'])
  uncover()
  page.later(() => page.back(), 1000)
  await vi.advanceTimersByTimeAsync(1000)
  expect(routes()).toEqual(['a'])
  vi.useRealTimers()
})

test('a record that comes when its page has been left begins nothing', async () => {
  let arrive = (_: { code: number; data: object }) => {}
  const asked = () => new Promise<{ code: number; data: object }>((resolve) => (arrive = resolve))
  const loaded = vi.fn()
  const { leave } = inPage(() => useRecord(asked, { loaded }))
  leave()
  arrive({ code: 200, data: {} })
  await new Promise((resolve) => setTimeout(resolve))
  expect(loaded).not.toHaveBeenCalled()
})

test('of two searches the newer one decides, whichever is answered last', async () => {
  const arrive: ((answer: { code: number; data: string }) => void)[] = []
  const asked = () => new Promise<{ code: number; data: string }>((resolve) => arrive.push(resolve))
  const { result, leave } = inPage(() => useRecord(asked))
  void result.load()
  for (const index of [1, 0]) arrive[index]!({ code: 200, data: `search ${index}` })
  await vi.waitFor(() => expect(result.record.value).toBe('search 1'))
  await new Promise((resolve) => setTimeout(resolve))
  expect(result.record.value).toBe('search 1')
  leave()
})

test('going back ends at the first page, and each closed page is told while it still stands', async () => {
  await open('/b')
  await open('/b')
  const seen: string[] = []
  stack.forEach((page) =>
    page.hooks.unload.add(() => seen.push(`${page.id - stack[0]!.id} of ${stack.length}`)),
  )
  await back(100)
  expect(routes()).toEqual(['a'])
  expect(seen).toEqual(['2 of 3', '1 of 2'])
  expect(await back()).toBe(false)
})

test('whoever goes back is asked first while there is something to lose', async () => {
  await open('/b')
  const page = topPage()!
  let photos = 1
  page.losses.add(() => (photos ? '照片会丢失' : undefined))
  const goBack = () => leave(page, () => back(1, page))

  for (const yes of [false, true]) {
    const left = goBack()
    expect(questions.get(page.id)?.message).toBe('照片会丢失')
    expect(routes()).toEqual(['a', 'b'])
    questions.get(page.id)!.answer(yes)
    await left
  }
  expect(routes()).toEqual(['a'])

  photos = 0
  await open('/b')
  await leave(topPage()!, () => back())
  expect(routes()).toEqual(['a'])
})

test('whoever comes back from where a submission has led can enter more, and is asked again', async () => {
  const { result: submission, page } = inPage(() => {
    usePage().onLeave('照片', () => true)
    return useSubmitLock()
  })
  await submission.run(() => open('/b'))
  await back()
  await nextTick()
  expect(lossOf(page)).toBe('照片还没有提交，离开会丢失')
})

test('the back key confirms a statement, so that what it leads to comes', async () => {
  const { result, page, leave } = inPage(usePage)
  const question = { message: '用户还未进行需求调研', confirm: '进入' }
  for (const only of [true, false]) {
    const answer = result.ask({ ...question, only })
    expect(page.backKey.at(-1)!()).toBe(true)
    expect(await answer).toBe(only)
  }
  leave()
})

test('an unknown route opens nothing', async () => {
  expect(await open('/nowhere?x=1', 'relaunch')).toBe(false)
  expect(routes()).toEqual(['a'])
})

test('a method is called on the nearest matching page below the caller, never on its own', async () => {
  await open('/b')
  await open('/b')
  const calls: string[] = []
  stack.forEach((page, index) => (page.exposed.reload = (text: string) => calls.push(`${index} ${text}`)))
  const top = topPage()!
  const [a, b] = ['/a', '/b'] as string[] as Route[]
  handBack(top, b!, 'reload', ['x'])
  handBack(top, a!, 'reload', ['too deep'])
  handBack(top, a!, 'reload', ['deep'], 2)
  handBack(top, '*', 'reload', ['any'])
  handBack(top, '*', 'missing')
  expect(calls).toEqual(['1 x', '0 deep', '1 any'])
})

test('a query arrives as it was given', async () => {
  const values = { name: '100% & #1=?', list: [{ a: '%25' }], none: null, left: undefined }
  await open(toUrl('/b', values))
  const { query } = topPage()!
  expect(query).toEqual({ name: values.name, list: '[{"a":"%25"}]', none: 'null' })
  expect(readJson(query.list)).toEqual(values.list)
  // texts of the server's menus, encoded or not
  expect(readUrl('/b?rate=50%&x&&y=%E4%BD%A0').query).toEqual({ rate: '50%', x: '', y: '你' })
})
