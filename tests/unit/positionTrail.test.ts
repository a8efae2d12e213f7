import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { extGetLoaction, extGetLocationNew } from '@/flows/sign/extGetLocation'
import { $storage } from '@/platform/storage'
import { keepSample } from '@/utils/positionSample'
import { positionLine, startPositionTrail } from '@/utils/positionTrail'

const fix = { longitude: 121.4737, latitude: 31.2304, accuracy: 20 }
const locate = vi.fn<(found: PositionCallback) => void>()
const write = vi.fn<typeof fetch>()

beforeEach(() => {
  vi.useFakeTimers()
  localStorage.clear()
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.stubGlobal('fetch', write.mockReset().mockResolvedValue(new Response()))
  locate.mockReset()
  Object.defineProperty(navigator, 'geolocation', {
    value: { getCurrentPosition: locate },
    configurable: true,
  })
})
afterEach(() => vi.useRealTimers())

test('what a user is called cannot break the line, and a missing role leaves no empty tag', () => {
  $storage.set('uid', 7)
  $storage.set('nickName', 'a "b" \\ c\nd')
  const line = positionLine(121.5, 31.2, 1000)
  expect(line).toBe('gps-distribution-map,userId=7 param="a \\"b\\" \\\\ c d||7||121.5||31.2" 1000000000')
  $storage.set('roleKey', 'x, y=1')
  expect(positionLine(1, 2, 1)).toContain(',roleKey=x\\,\\ y\\=1 param=')
})

test('the trail is written while the application is in front and a user is logged in', async () => {
  locate.mockImplementation((found) => found({ coords: fix } as GeolocationPosition))
  const inFront = vi.spyOn(document, 'visibilityState', 'get')
  const turn = (state: DocumentVisibilityState) => {
    inFront.mockReturnValue(state)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  $storage.set('token', 'T')
  turn('hidden')
  startPositionTrail()
  await vi.advanceTimersByTimeAsync(5000)
  turn('visible')
  await vi.advanceTimersByTimeAsync(5000)
  $storage.set('uid', '1')
  expect(locate).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(10_000)
  expect(write).toHaveBeenCalledTimes(2)

  turn('hidden')
  await vi.advanceTimersByTimeAsync(60_000)
  turn('visible')
  await vi.advanceTimersByTimeAsync(4999)
  expect(write).toHaveBeenCalledTimes(2)
  await vi.advanceTimersByTimeAsync(1)
  expect(write).toHaveBeenCalledTimes(3)
  turn('hidden')
})

test('without a fix in time a sample of the last hour serves, and the answer comes once', () => {
  const answers: unknown[] = []
  const ask = () => extGetLoaction(3000, ({ errMsg, longitude }) => answers.push([errMsg, longitude]))
  keepSample(fix)
  ask()
  vi.advanceTimersByTime(3000)
  locate.mock.calls[0]![0]({ coords: fix } as GeolocationPosition)
  vi.advanceTimersByTime(3_600_000)
  ask()
  vi.advanceTimersByTime(3000)
  expect(answers).toEqual([
    ['getLocation:ok', '121.4737'],
    ['getLocation:fail', ''],
  ])
})

test.each([
  [{ infocode: 10000, regeocode: { formatted_address: '康宁路18号' } }, { address: '康宁路18号' }],
  [{ infocode: '10000', regeocode: { formatted_address: [] } }, { address: '' }],
  [{ infocode: '10021' }, { errorMessage: '高德地图调用失败' }],
  [undefined, { errorMessage: '高德地图调用失败' }],
])('the map service answers %j: %j', async (map, expected) => {
  keepSample(fix)
  write.mockResolvedValue(Response.json({ code: 200, msg: JSON.stringify(map) }))
  expect(await extGetLocationNew().catch((failure: unknown) => failure)).toMatchObject(expected)
})
