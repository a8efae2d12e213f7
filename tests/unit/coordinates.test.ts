import { expect, test } from 'vitest'
import { gcj02towgs84, wgs84togcj02 } from '@/utils/coordinates'

test('positions agree with the map service in China and stay as they are elsewhere', () => {
  const [lng, lat] = wgs84togcj02(116.404, 39.915)
  expect(lng).toBeCloseTo(116.410244, 5)
  expect(lat).toBeCloseTo(39.916404, 5)
  const [backLng, backLat] = gcj02towgs84(lng, lat)
  expect(Math.hypot(backLng - 116.404, backLat - 39.915)).toBeLessThan(0.00002)
  expect(wgs84togcj02(2.35, 48.85)).toEqual([2.35, 48.85])
})
