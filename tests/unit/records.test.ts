import { expect, test } from 'vitest'
import { labelOf, sameCode, SEXES } from '@/records/codes'
import { pathTo } from '@/records/options'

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

test('a choice that an address names by a text is found under its number', () => {
  const stores = [{ text: '静安区', value: 310106, children: [{ text: '静安康宁站', value: 41 }] }]
  expect(pathTo(stores, '41').map(({ text }) => text)).toEqual(['静安区', '静安康宁站'])
  expect(pathTo(stores, '')).toEqual([])
})
