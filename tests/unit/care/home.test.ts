import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { api } from '@/api'
import { config } from '@/config'
import { useFigures } from '../../../src/flows/useFigures'
import { orderRoad, type OpenedOrder } from '@/flows/care/useOrderRoads'
import { placeOrStandIn } from '@/flows/sign/checkedPlace'
import { useTrainingSignIn, type OrderStart, type TrainingSignIn } from '@/flows/sign/useTrainingSignIn'
import { pageKey, questions } from '@/platform/pages/page'
import type { PageEntry } from '@/platform/pages'
import { $storage } from '@/platform/storage'
import { moveRange, openingDay, planMonth } from '@/records/care/appointment'
import { formatDate } from '@/utils/date'
import { RequestFailure } from '@/utils/request'

/** "page?disabled", 'sign-in', or nothing. */
function road(start: OrderStart, order: Partial<OpenedOrder>, view: boolean, nursing: boolean) {
  const found = orderRoad(start, { careOrderId: 7, custId: 9, ...order }, { view, nursing })
  return typeof found === 'object'
    ? `${found.route.split('/').at(-1)}?${String(found.query.disabled)}`
    : found
}

test.each<[OrderStart, Partial<OpenedOrder>, nursing: boolean, execute?: string, view?: string]>([
  ['day', {}, true, 'vitalSignsDetection?0', 'vitalSignsDetection?1'],
  ['day', { careOrderSignStatus: '1' }, true, 'planList?0', 'planList?1'],
  ['day', { careOrderSignStatus: '2' }, true, 'execute?0', 'execute?1'],
  ['day', { careOrderSignStatus: '9' }, true, undefined, undefined],
  ['day', { careOrderType: '1' }, false, 'sign-in', 'executeInfo?1'],
  ['workOrders', { careOrderType: '1' }, false, 'vitalSignsDetection?0', 'execute?1'],
  ['workOrders', { careOrderType: '2' }, true, 'sign-in', 'executeInfo?1'],
  ['customerCards', { implStatus: '2', careOrderSignStatus: '1' }, true, 'execute?0'],
  ['customerCards', { implStatus: 1, careOrderSignStatus: '1' }, true, 'planList?0'],
  ['customer', { implStatus: 2 }, true, 'execute?0', 'execute?1'],
])(
  'from "%s" the order %o leads a nurse (%s) to %s, and to %s for viewing',
  (start, order, nursing, ...to) => {
    expect(road(start, order, false, nursing)).toBe(to[0])
    if (to.length > 1) expect(road(start, order, true, nursing)).toBe(to[1])
  },
)

test.each([undefined, '', null])(
  'an order whose plan is %o takes one instead of booking a visit',
  (carePlanId) => {
    const order = { careOrderId: 7, custId: 9, careOrderSignStatus: '1', carePlanId } as OpenedOrder
    const found = orderRoad('day', order, { view: false, nursing: true })
    expect(found).toMatchObject({ query: { carePlanId: null } })
  },
)

const days = ({ min, max }: { min: Date; max: Date }) => [min, max].map((date) => formatDate(date))

test.each([
  ['2026-12-30 09:00:00', ['2026-12-28 10:00:00', '2026-12-31 23:59:59']],
  ['2026-12-01', ['2026-12-28 10:00:00', '2026-12-31 23:59:59']],
  ['2027-01-04', ['2027-01-01 00:00:00', '2027-01-31 23:59:59']],
  ['2026-11-30', ['2026-12-28 10:00:00', '2026-12-31 23:59:59']],
  ['2027-12-30', ['2027-01-01 00:00:00', '2027-01-31 23:59:59']],
  ['', ['2027-01-01 00:00:00', '2027-01-31 23:59:59']],
])('a visit of "%s" can be moved within %o', (month, range) => {
  expect(days(moveRange(month, new Date(2026, 11, 28, 10)))).toEqual(range)
})

test.each([
  [{ month: '1' }, '2026-12-30', '2026-12-28'],
  [{ month: '2' }, '2026-12-30', '2027-01-01'],
  [{ month: '1', homeJoin: '1' }, '2026-12-30', '2026-12-30'],
  [{ month: '2', homeJoin: '1' }, '2027-01-05', '2027-01-05'],
  [{ month: '1', homeJoin: '1' }, '2026-12-20', '2026-12-28'],
  [{ month: '1', homeJoin: '1' }, '', '2026-12-28'],
])('the booking %o after the day "%s" opens on %s', (item, chosen, day) => {
  expect(openingDay(item, chosen, new Date(2026, 11, 28))).toBe(day)
})

test('the marks of a plan for the next month are those of January', () => {
  expect(planMonth({ month: '2' }, new Date(2026, 11, 28))).toBe('2027-01-01')
})

const found = (location: unknown) => ({
  infocode: '10000',
  regeocode: { formatted_address: '康宁路18号', addressComponent: { streetNumber: { location } } },
})
const map = (answer: unknown) =>
  vi
    .spyOn(api.execute, 'getRegeo')
    .mockResolvedValue({ code: 200, msg: JSON.stringify(answer), data: undefined })

/** The phone tells this position, or none. */
const phoneAt = (coords?: { longitude: number; latitude: number }) =>
  vi.stubGlobal('navigator', {
    userAgent: '',
    geolocation: {
      getCurrentPosition: (done: (fix: object) => void, failed: () => void) =>
        coords ? done({ coords }) : failed(),
    },
  })

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(api.common, 'postLog').mockResolvedValue({ code: 200, data: undefined })
  $storage.remove('lonLat')
  phoneAt({ longitude: 121.4737, latitude: 31.2304 })
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

async function later<T>(result: Promise<T>): Promise<T> {
  await vi.advanceTimersByTimeAsync(5000)
  return result
}

const standIn = { signInAddr: '失败', signInLnglat: config.signInFallback, positioningSign: true }

test.each([
  ['the street number', found('121.5,31.2'), { signInLnglat: '121.5,31.2' }],
  [
    'the fix where there is none',
    found([]),
    { signInLnglat: expect.stringMatching(/^121\.47\d+,31\.22\d+$/) },
  ],
  ['a stand-in for an unreadable answer', 'busy', standIn],
  ['nothing while the map service is overloaded', { infocode: '10021' }, { kind: 'refused' }],
])('a sign-in from a list tells %s', async (_, answer, place) => {
  map(answer)
  expect(await later(placeOrStandIn(() => {}))).toMatchObject(place)
})

test('without a fix the last stored position serves, however old; without one a stand-in says so', async () => {
  phoneAt()
  const geocode = map(found(''))
  expect(await later(placeOrStandIn(() => {}))).toEqual(standIn)
  expect(geocode).not.toHaveBeenCalled()
  $storage.set('lonLat', JSON.stringify({ location: '121.4,31.2', date: 0 }))
  expect(await later(placeOrStandIn(() => {}))).toMatchObject({ signInAddr: '康宁路18号' })
})

test('a stand-in never becomes the position of the customer', async () => {
  phoneAt()
  vi.spyOn(api.trainDropIn, 'checkPosition').mockResolvedValue({
    code: 500,
    msg: '检测到当前用户的位置和系统位置不一致，是否需要核定位置？',
    data: null,
  })
  let signIn: TrainingSignIn
  const app = createApp(() => void (signIn ??= useTrainingSignIn('workOrders')))
  app.provide(pageKey, { id: 1, backKey: [] } as unknown as PageEntry)
  app.mount(document.createElement('div'))
  await later(signIn!.begin({ careOrderId: 7, careCustId: 9, implStatus: '0' }))
  expect(signIn!.relocating).toBe(true)
  expect(questions.size).toBe(0)
})

test('figures that did not come are asked for again, alone, and never those of an earlier choice', async () => {
  const { figures, fill, lost, again } = useFigures(() => ({ points: 0, orders: 0 }))
  const ask = (data: number) =>
    vi.fn(() => Promise.resolve({ code: 200, data })).mockRejectedValueOnce(new RequestFailure('网络异常'))
  const [earlier, points, orders] = [ask(1), ask(2), ask(3)]
  await fill('points', earlier)
  await Promise.all([fill('points', points), fill('orders', orders)])
  await fill('orders', orders)
  expect([...lost.keys()]).toEqual(['points'])
  again()
  await vi.waitFor(() => expect(figures).toEqual({ points: 2, orders: 3 }))
  expect([lost.size, earlier.mock.calls.length, orders.mock.calls.length]).toEqual([0, 1, 2])
})
