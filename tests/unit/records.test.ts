import { expect, test } from 'vitest'
import { labelOf, sameCode, SEXES } from '@/records/codes'

test('a code is the same as a number and as a text, and absent codes are no codes', () => {
  expect(sameCode(1, '1')).toBe(true)
  expect(sameCode(undefined, undefined)).toBe(false)
  expect([0, '1', 2, null, 'toString'].map((sex) => labelOf(SEXES, sex, '未知'))).toEqual([
    '男',
    '女',
    '未知',
    '未知',
    '未知',
  ])
})
