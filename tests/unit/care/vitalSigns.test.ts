import { expect, test } from 'vitest'
import {
  abnormalNames,
  checkVitals,
  clampTemperature,
  cutDecimals,
  SERVICE_RECORD_RULES,
} from '@/records/care/vitalSigns'

const normal = { temperature: 37.3, pulse: 100, breathing: 20, highPressure: '139', lowPressure: '89' }

test.each([
  [{}, undefined],
  [{ breathing: '' }, '呼吸次数不能为空'],
  [{ temperature: '.' }, '体温不能为空'],
  [{ pulse: 0 }, undefined],
  [{ highPressure: '95', lowPressure: '120' }, '高压需高于低压'],
  [{ highPressure: '120', lowPressure: '90' }, undefined],
  [{ pulse: '72.5', lowPressure: '139' }, '高压需高于低压'],
  [{ pulse: '72.5' }, '只有体温可以输入小数'],
  [{ pulse: '72.' }, undefined],
])('vital signs with %o are checked in order', (change, fault) => {
  expect(checkVitals({ ...normal, ...change })).toBe(fault)
})

test('a service record may hold decimals', () => {
  expect(checkVitals({ ...normal, pulse: '72.5' }, SERVICE_RECORD_RULES)).toBeUndefined()
})

test('values outside their normal range are named', () => {
  expect(abnormalNames(normal)).toBe('')
  expect(abnormalNames({ ...normal, temperature: '37.4', lowPressure: 59 })).toBe('体温、低压')
})

test('typed numbers keep so many decimals, and a temperature what a living body can have', () => {
  expect(['36.55', '.58', '18.7'].map((text) => cutDecimals(text, 1))).toEqual(['36.5', '.58', '18.7'])
  expect(cutDecimals('18.7', 0)).toBe('18')
  expect(['43', '34.9', '', '36.5'].map(clampTemperature)).toEqual(['42', '35', '', '36.5'])
})
