import { afterEach, expect, test, vi } from 'vitest'
import { parseIDCard } from '@/utils/idCard'
import { digitText, numberText } from '@/utils/numberText'
import { maskDigits, maskName, maskPhone, maskSensitiveInfo } from '@/utils/texts'
import { whichWeek, type YearDay } from '@/utils/weeks'
import { getCascader } from '@/utils/zones'

afterEach(() => vi.useRealTimers())

test.each([
  ['12.5', digitText, '125'],
  ['1.2.3元', numberText, '1.23'],
  ['36,5', numberText, '36.5'],
  ['２6。5', numberText, '26.5'],
  ['ab', numberText, ''],
])('of %s remains a number', (typed, keep, text) => {
  expect(keep(typed)).toBe(text)
})

test.each([
  ['13812345678', {}, '138****5678'],
  ['62580011', {}, '****0011'],
  ['021-62580011', {}, '021-****0011'],
  ['12345', {}, '****5'],
  ['1381234567', { short: 'show' }, '1381234567'],
  ['1381234567', { short: 'hide' }, ''],
  [undefined, {}, ''],
  ['', { missing: '****' }, '****'],
] as const)('phone %s with %o shows as "%s"', (phone, options, shown) => {
  expect(maskPhone(phone, options)).toBe(shown)
})

test.each([
  ['138-1234-5678', '138****5678'],
  ['62580011', '6258****'],
  ['123456789', '12****789'],
  ['123456789012', '123******012'],
  ['12-345', '12-345'],
  [undefined, ''],
])('any number %s shows as "%s"', (phone, shown) => {
  expect(maskDigits(phone)).toBe(shown)
})

test.each([
  ['13812345678', 3, 7, '138****5678'],
  ['12345', 3, 7, '123****'],
  ['12345', 3, 3, '12345'],
  [undefined, 3, 7, ''],
])('%s masked from %i to %i', (text, head, tail, shown) => {
  expect(maskSensitiveInfo(text, head, tail)).toBe(shown)
})

test.each([
  ['王', '王'],
  ['王芳', '王*'],
  ['欧阳', '欧*'],
  ['欧阳小红花', '欧***花'],
  ['𠮷田红', '𠮷*红'],
  [undefined, ''],
])('the name %s shows as "%s"', (name, shown) => {
  expect(maskName(name)).toBe(shown)
})

test('zones become a tree by identical ids; those without a parent in the list are dropped', () => {
  const zone = (zoneId: string, zoneGrade: number | string, parentId: string | number) => ({
    zoneId,
    zoneName: `zone ${zoneId}`,
    zoneGrade,
    parentId,
  })
  const zones = [zone('31011', 3, '3101'), zone('31', '1', 0), zone('3101', 2, '31'), zone('3102', 2, 31)]
  const node = (id: string, parentId: string | number) => ({
    value: id,
    text: `zone ${id}`,
    zoneId: id,
    parentId,
  })
  expect(getCascader(zones, 'zoneId', 'zoneName', 'zoneGrade', 'zoneId', 'parentId')).toEqual([
    { ...node('31', 0), children: [{ ...node('3101', '31'), children: [node('31011', '3101')] }] },
  ])
  expect(getCascader([] as typeof zones, 'zoneId', 'zoneName', 'zoneGrade', 'zoneId', 'parentId')).toEqual([])
})

test('an ID number tells birthday, full years and gender', () => {
  vi.useFakeTimers({ now: new Date(2026, 2, 8) })
  expect(parseIDCard('31010119460308001x')).toEqual({ birthday: '1946-03-08', age: 80, gender: '男' })
  expect(parseIDCard('310101194603090029')).toEqual({ birthday: '1946-03-09', age: 79, gender: '女' })
  expect(() => parseIDCard('31010119460308001')).toThrow('身份证号码格式不正确')
})

const text = ({ year, month, date }: YearDay) => `${year}-${month}-${date}`
test.each([
  [2018, 53, '2018-01-01 2018-01-07', '2018-12-31 2018-12-31'], // begins on a Monday
  [2019, 53, '2019-01-01 2019-01-06', '2019-12-30 2019-12-31'], // first Monday is the 7th
  [2022, 53, '2022-01-01 2022-01-02', '2022-12-26 2022-12-31'], // its last Sunday lies in the next year
])('%i has %i weeks', (year, count, first, last) => {
  const weeks = whichWeek(year)
  const ends = [weeks[0]!, weeks.at(-1)!].map((week) => `${text(week)} ${text(week.last)}`)
  expect([weeks.length, ...ends]).toEqual([count, first, last])
})
