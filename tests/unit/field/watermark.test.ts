import { expect, test, vi } from 'vitest'
import { drawWatermarkAndSave } from '@/utils/watermark'
import { drawCard } from '@/utils/watermarkCard'

vi.mock('@/platform/photo', () => ({
  LONG_EDGE: 2560,
  readPhoto: async () => ({ width: 1200, height: 1600 }),
  fit: (size: object) => size,
  writePhoto: async () => new File([], 'stamped.jpg'),
}))
vi.mock('@/utils/watermarkCard', () => ({ drawCard: vi.fn(), heightOf: () => 343 }))

test('what a record does not have leaves its line on the card empty', async () => {
  vi.stubGlobal('createImageBitmap', async () => ({}))
  const given = { timeDate: '2024-03-05 08:07:09', person: undefined, location: undefined }
  await drawWatermarkAndSave(new File([], 'photo.jpg'), given)
  const [, card] = vi.mocked(drawCard).mock.calls[0]!
  expect(card.texts.map(({ text }) => text)).toEqual(['08:07', '周二', '2024.03.05', '', '地点'])
  expect(card.location.text).toBe('')
  vi.unstubAllGlobals()
})
