/*
 * Tests that a store list loaded twice at once does not overwrite a choice made between the two
 * answers. The test holds the answers back and releases them one by one.
 */
import { expect, test, vi } from 'vitest'
import { useOwnStores } from '@/flows/board/useOwnStores'

test('a field that is opened while its stores are still coming does not take the choice back later', async () => {
  const stores = ['1', '2'].map((storeId) => ({ storeId, storeName: storeId, zoneId: '310106' }))
  const answers: ((response: Response) => void)[] = []
  vi.stubGlobal('fetch', () => new Promise<Response>((resolve) => answers.push(resolve)))
  vi.spyOn(console, 'log').mockReturnValue()
  const own = useOwnStores(() => {})
  const opening = own.load()
  const tapped = own.load()
  await vi.waitUntil(() => answers.length)
  answers[0]!(Response.json({ code: 200, data: stores }))
  await opening
  expect(own.chosen()?.storeId).toBe('1')
  own.choose('2')
  // Optional, because the second load may share the first request, in which case there is no
  // second answer to give.
  answers[1]?.(Response.json({ code: 200, data: stores }))
  await tapped
  expect(own.chosen()?.storeId).toBe('2')
})
