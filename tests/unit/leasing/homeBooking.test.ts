import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { bookAtHome } from '@/flows/leasing/bookAtHome'
import { topPage } from '@/platform/pages'
import { questions } from '@/platform/pages/page'
import { installStack, open } from '@/platform/pages/stack'

beforeEach(async () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.spyOn(console, 'error').mockImplementation(() => {})
  installStack(
    () => async () => ({ default: {} }),
    () => {},
  )
  await open('/pages/index/index', 'relaunch')
})
afterEach(() => vi.useRealTimers())

test('whoever changes the time of a visit after a lost answer learns that it is booked, and decides', async () => {
  const booked: { custId: string; appointTime: string }[] = []
  let isLineDown = true
  vi.stubGlobal('fetch', async (url: string, { body }: { body: string }) => {
    if (url.includes('/adapt/appointment')) booked.push(JSON.parse(body))
    if (isLineDown) throw new TypeError('Failed to fetch')
    return Response.json({ code: 200, data: booked })
  })
  const book = async (appointTime: string) => {
    const ended = bookAtHome({ custId: '50001', custName: '董玉兰' }, appointTime, { text: '预约成功' })
    await vi.advanceTimersByTimeAsync(isLineDown ? 10_000 : 1000)
    questions.get(topPage()!.id)?.answer(false)
    return ended
  }
  expect(await book('2027-01-05 09:00:00')).toBe(false)
  isLineDown = false
  expect(await book('2027-01-06 09:00:00')).toBe(true)
  expect(booked).toMatchObject([{ appointTime: '2027-01-05 09:00:00' }])
})
