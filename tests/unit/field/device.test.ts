import { expect, test, vi } from 'vitest'
import { useHealthDevice } from '@/pages/longCareDropIn/careDropIn/vitalSignsDetection/useHealthDevice'
import { newestValues } from '@/utils/thirdpartUtils'

const at = (time: string, values: object) => ({ measureTime: `2024-03-05 ${time}`, ...values })
const pressure = { tw: '0', pul: '72', sys: '126', dia: '78' }

test.each([
  [
    'the newest temperature wins',
    [at('10:20:00', { tw: '36.8' }), at('10:05:00', { tw: '36.2' })],
    { tw: '36.8' },
  ],
  ['in any order', [at('10:05:00', { tw: '36.2' }), at('10:20:00', { tw: '36.8' })], { tw: '36.8' }],
  ['a thermometer off the body is ignored', [at('10:20:00', { tw: '35.4' })], {}],
  [
    'unless it came with a blood pressure',
    [at('10:20:00', { ...pressure, tw: '34.0' })],
    { tw: '34.0', pul: '72', sys: '126', dia: '78' },
  ],
  [
    'temperature and pressure come together',
    [at('10:20:00', { tw: '36.6', sys: '0' }), at('10:10:00', pressure)],
    { tw: '36.6', pul: '72', sys: '126', dia: '78', measureTime: '2024-03-05 10:20:00' },
  ],
  [
    'what was measured before the visit is none of it',
    [at('10:00:00', { tw: '36.6' }), at('09:00:00', pressure)],
    {},
  ],
])('%s', (_, readings, expected) => {
  const values = newestValues(readings, '2024-03-05 10:00:00')
  expect(values).toMatchObject(expected)
  if (!Object.keys(expected).length) expect(values).toEqual({})
})

test('nothing counts for a visit that has not begun', () => {
  expect(newestValues([at('10:20:00', pressure)], undefined)).toEqual({})
})

test('what the device has not measured stays as the nurse has typed it', async () => {
  const reading = at('10:20:00', { ...pressure, sys: '0', tw: '36.8' })
  vi.stubGlobal('fetch', async (url: string) =>
    Response.json(
      url.includes('health-device') ? { status: 200, data: [reading] } : { code: 200, data: '86' },
    ),
  )
  expect(await useHealthDevice().read('2024-03-05 10:00:00')).toEqual({ temperature: 36.8 })
  vi.unstubAllGlobals()
})
