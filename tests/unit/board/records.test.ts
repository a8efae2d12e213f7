/*
 * Tests the pure helpers that turn choices into queries and records into what the boards show. No
 * server or page is involved: a table or a small record goes in and the exact result is compared.
 * The cases gather at the limits, such as mixed ids, a leap February, a rate just below 100
 * percent and an ID number too short to mask in part.
 */
import { expect, test } from 'vitest'
import { openRows, treeRows } from '@/components/board/treeRows'
import { marksOf } from '../../../src/components/charts/scale'
import { boardPeriod, placeOf, pointsChart, type BoardSummary } from '@/records/care/board'
import { customerCard } from '@/pages/assistiveLease/shared/board/cards'
import { cellsOf, hiddenFigure } from '@/records/figures'
import { periodQuery } from '@/records/periodQuery'
import { maskId } from '@/utils/texts'

// Ids are not sorted by kind. The first one decides for the whole list, so a store id followed by
// a region id makes both go into storeIdList.
test.each([
  ['310000', { zoneIdList: ['310000'], storeIdList: [] }],
  ['3101060501,310000', { zoneIdList: [], storeIdList: ['3101060501', '310000'] }],
  ['310000,3101060501', { zoneIdList: ['310000', '3101060501'], storeIdList: [] }],
  ['', { zoneIdList: [], storeIdList: [] }],
  [undefined, { zoneIdList: [], storeIdList: [] }],
])('the first id tells what "%s" names', (ids, place) => {
  expect(placeOf(ids)).toEqual(place)
})

// The three named periods are told by timeType alone; a written month has type 3 and travels in
// time.
test.each([
  ['本周', { timeType: 0, time: '' }],
  ['本月', { timeType: 1, time: '' }],
  ['本年', { timeType: 2, time: '' }],
  ['2026-03', { timeType: 3, time: '2026-03' }],
])('a board asks for %s', (told, period) => {
  expect(boardPeriod(told)).toEqual(period)
})

// A month is turned into its first and last day, hence the 29th in February 2024. The flag moves
// the end of the last day from 00:00:00 to 23:59:59.
test.each([
  ['本年', false, ['3', '', '']],
  ['2024-02', false, ['', '2024-02-01 00:00:00', '2024-02-29 00:00:00']],
  ['2026', true, ['', '2026-01-01 00:00:00', '2026-12-31 23:59:59']],
  ['', false, ['', '', '']],
])('a leasing board asks for "%s"', (told, wholeLastDay, fields) => {
  // Compares by position, so the order in which periodQuery sets its fields matters here.
  expect(Object.values(periodQuery(told, wholeLastDay))).toEqual(fields)
})

test('the points chart leaves out the running month and pairs the rates from the start', () => {
  const months = ['05', '06', '07'].map((statisticalUnit) => ({ statisticalUnit, statisticalValue: 3 }))
  const rates = [-0.05, 0.8765, 1].map((statisticalRate) => ({ statisticalRate }))
  const summary = {
    performanceStatisticsMonthList: months,
    performanceStatisticsMonthRateList: rates,
  } as BoardSummary
  // The last month, 07, is left out and its rate with it. The others pair by index and lose their
  // sign: -0.05 becomes 5 and 0.8765 becomes 87.65.
  const { categories, series } = pointsChart(summary, true)
  expect(categories).toEqual(['05', '06'])
  expect(series[1]!.values).toEqual([5, 87.65])
  expect(pointsChart(summary, false).series).toHaveLength(1)
  expect(pointsChart({} as BoardSummary, true).categories).toEqual([])
  const nameless = [{ statisticalValue: 3 }, { statisticalValue: 4 }]
  expect(pointsChart({ performanceStatisticsMonthList: nameless }, true).categories).toEqual([''])
})

// One star stands for each character, the percent sign included, so the length of a figure still
// shows.
test.each([
  [1234, '****'],
  ['85%', '***'],
  [0, ''],
  [null, ''],
])('before the gate %s shows as "%s"', (figure, shown) => {
  expect(hiddenFigure(figure)).toBe(shown)
})

// Nothing is rounded up: 99.5% is still bad, and so is a missing figure.
test('a completion is green from 100 percent on', () => {
  const tones = ['100%', '99.5%', null].map(
    (done) => cellsOf([{ label: '', field: 'done', rate: true }], { done })[0]!.tone,
  )
  expect(tones).toEqual(['good', 'bad', 'bad'])
})

test('a folded region hides all that lies below it, and a store knows the names above it', () => {
  const tree = [
    {
      showName: '江苏',
      zoneId: 1,
      children: [{ showName: '苏州', zoneId: 2, children: [{ storeName: '平江站' }] }],
    },
    { showName: '浙江', zoneId: 3, children: null },
  ]
  const all = treeRows(tree)
  const open = openRows(all, new Set())
  expect(open.map(({ path }) => path.join('/'))).toEqual(['江苏', '江苏/苏州', '江苏/苏州/平江站', '浙江'])
  // Folding goes by the row's key. With 江苏 folded its city and the store below that vanish too,
  // while 浙江 beside it stays.
  expect(openRows(all, new Set([open[0]!.key])).map(({ name }) => name)).toEqual(['江苏', '浙江'])
})

// Zero is on the axis even where the values lie away from it: 3 and 7 give 0 to 8 in steps of 2.
// The ends are rounded outwards to a full step, so -30 and 50 give -40 and 60.
test.each([
  [[0], [0, 1]],
  [
    [3, 7],
    [0, 2, 4, 6, 8],
  ],
  [[2918], [0, 1000, 2000, 3000]],
  [
    [-30, 50],
    [-40, -20, 0, 20, 40, 60],
  ],
])('an axis for %j is marked %j', (values, marks) => {
  expect(marksOf(values)).toEqual(marks)
})

// The first six and last four characters stay. Between them 18 characters leave eight stars and 15
// leave five, unless a number of stars is given. Ten characters would all stay readable that way,
// so they are hidden entirely.
test.each([
  ['310115194207155713', undefined, '310115********5713'],
  ['310115420715571', undefined, '310115*****5571'],
  ['310115420715571', 8, '310115********5571'],
  ['3101154207', undefined, '**********'],
  [null, undefined, ''],
])('the ID number %s shows as %s', (id, stars, shown) => {
  expect(maskId(id, stars)).toBe(shown)
})

test('what a customer bought and was advised is told along with what can be had again, or not at all', () => {
  const labelsOf = (customer: object) =>
    customerCard({ ...customer }, ['canRepurchaseableProducts']).facts.map(({ label }) => label)
  expect(labelsOf({ purchasedProducts: '轮椅' })).toEqual([])
  // The field's presence decides, not its content, and it brings all three labels.
  expect(labelsOf({ canRepurchaseableProducts: '' })).toEqual([
    '可复购产品：',
    '已购买产品：',
    '已适配产品：',
  ])
})
