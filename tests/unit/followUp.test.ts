import { expect, test } from 'vitest'
import { clusterMarkers, createSVGIcon, pointsOf } from '@/records/followUp/markerCluster'
import { scoreFault } from '@/records/followUp/kpiScore'
import { isPassed, nextPage, pageOfTask } from '@/records/followUp/taskFollow'

const ZOOM = 14
const REACH = (10 * 360) / (256 * 2 ** ZOOM)
/** Points on a line, so many reaches from its beginning. */
const line = (...places: [name: string, reaches: number][]) =>
  places.map(([name, reaches]) => ({ name, latitude: 0, longitude: reaches * REACH }))
const gathered = (points: ReturnType<typeof line>) =>
  clusterMarkers(points, ZOOM).map(({ points }) => points.map(({ name }) => name).join(''))

test.each([
  ['points a reach apart', line(['A', 0], ['B', 1]), ['A', 'B']],
  ['points nearer than that', line(['A', 0], ['B', 0.999]), ['AB']],
  ['a neighbour of a neighbour', line(['A', 0], ['B', 0.8], ['C', 1.6]), ['AB', 'C']],
  ['neighbours on both sides', line(['B', 0.8], ['A', 0], ['C', 1.6]), ['BAC']],
])('%s', (_, points, expected) => expect(gathered(points)).toEqual(expected))

test('finds what comparing each with each finds', () => {
  let seed = 7
  const random = () => (seed = (seed * 16807) % 2147483647) / 2147483647
  const points = Array.from({ length: 600 }, (_, id) => ({
    id,
    latitude: -0.02 + random() * 0.04,
    longitude: 121 + random() * 0.04,
  }))
  const left = [...points]
  const plain: number[][] = []
  while (left.length) {
    const first = left[0]!
    const own = left.filter(
      (one) => Math.hypot(one.latitude - first.latitude, one.longitude - first.longitude) < REACH,
    )
    plain.push(own.map(({ id }) => id))
    own.forEach((one) => left.splice(left.indexOf(one), 1))
  }
  expect(clusterMarkers(points, ZOOM).map(({ points }) => points.map(({ id }) => id))).toEqual(plain)
})

test.each([
  [9, '#2979ff', 14],
  [10, '#ff9800', 14],
  [99, '#f44336', 14],
  [100, '#f44336', 12],
])('a disc of %i', (count, colour, size) => {
  const svg = atob(createSVGIcon(count).split(',')[1]!)
  expect(svg).toContain(`r="18" fill="${colour}"`)
  expect(svg).toContain(`font-size="${size}">${count}</text>`)
})

test('colleagues without a place are left off the map', () =>
  expect(
    pointsOf([{ userId: 1, lat: '31.2', lng: '121.4' }, { userId: 2, lat: '', lng: '121.4' }, { userId: 3 }]),
  ).toMatchObject([{ userId: 1, latitude: 31.2 }]))

test.each([
  [{ status: '10', taskFollowKpiTempId: 1 }, 'listDetail', 'listDetail'],
  [{ status: '20', taskFollowKpiTempId: 1 }, 'score', 'listDetail'],
  [{ status: '10' }, 'follow', 'follow'],
  [{ status: '20' }, 'follow', 'follow'],
  [{ status: '21', taskFollowKpiTempId: 1 }, 'follow', 'follow'],
  [{ status: '30', taskFollowKpiTempId: 1 }, 'followDetail', 'follow'],
])('%o goes on from the list at %s, from a task at %s', (row, list, task) => {
  const follow = { taskFollowId: 5, ...row }
  expect([nextPage(follow), pageOfTask(follow)].map((page) => page.split('/').pop())).toEqual([list, task])
})

test('a score beats the mark as a number', () => {
  expect(isPassed({ taskFollowId: 1, status: '21', actualScore: '9', targetScore: '10' })).toBe(false)
  expect(isPassed({ taskFollowId: 1, status: '21', actualScore: 80, targetScore: 80 })).toBe(false)
  expect(isPassed({ taskFollowId: 1, status: '21', actualScore: '100', targetScore: '80' })).toBe(true)
  expect(isPassed({ taskFollowId: 1, status: '21', actualScore: 1 })).toBe(true)
})

test.each([
  [' ', 10, '请为手卫生打分'],
  ['10', 10, undefined],
  ['11', 10, '手卫生的分数必须是0-10之间的数字'],
  ['-1', 10, '手卫生的分数必须是0-10之间的数字'],
  ['7.0', 10, undefined],
  ['7.5', 10, '手卫生的分数必须是整数'],
  ['7', undefined, undefined],
  ['7', null, undefined],
])('"%s" points of %s', (actualScore, score, fault) =>
  expect(scoreFault({ taskFollowKpiResultId: 1, kpiName: '手卫生', score, actualScore })).toBe(fault),
)
