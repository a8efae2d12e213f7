import { expect, test, vi } from 'vitest'
import { breakLines } from '@/utils/canvasText'
import { drawWatermarkAndSave, timeTexts } from '@/utils/watermark'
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

test('lines break between any two characters and none is lost', () => {
  const width = (line: string) => [...line].length * 28
  const address = '一二三四五六七八九十'.repeat(3)
  const lines = breakLines(address, 334, width)
  expect(lines.map((line) => line.length)).toEqual([11, 11, 8])
  expect(lines.join('')).toBe(address)
  expect(breakLines('𠮷𠮷', 10, width)).toEqual(['𠮷', '𠮷'])
  expect(breakLines('', 334, width)).toEqual([])
})

test('the card names the moment given, and now for what is none', () => {
  expect(timeTexts('2024-03-05 08:07:09')).toEqual({ time: '08:07', date: '2024.03.05', weekday: '周二' })
  vi.setSystemTime('2024-03-10T08:00:00')
  expect(timeTexts('soon').weekday).toBe('周日')
  vi.useRealTimers()
})
