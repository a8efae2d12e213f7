import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { createApp, type App, type Component } from 'vue'
import type { CardStatus } from '@/components/care/customers/customerCards'
import CustomerListPage from '@/components/care/customers/CustomerListPage.vue'
import { orderTime } from '@/components/care/orders/orderLists'
import WorkOrderListPage from '@/components/care/orders/WorkOrderListPage.vue'
import { usePagedList } from '@/flows/usePagedList'
import { isCovered } from '@/platform/feedback'
import { pageKey } from '@/platform/pages/page'
import { longCareCards } from '@/pages/longCareDropIn/shared/customerCards'
import { longCareGroups } from '@/pages/longCareDropIn/shared/customerGroups'
import { longCareOrders } from '@/pages/longCareDropIn/shared/workOrders'
import type { CareCustomer } from '@/records/care/careCustomer'
import type { CareOrderRow } from '@/records/care/careOrder'
import { RequestFailure, type ApiResult } from '@/utils/request'

interface Sent {
  path: string
  body: Record<string, unknown>
  answer: (rows: object[], total?: number) => void
}
let sent: Sent[]
let app: App
let root: HTMLElement
const settled = () => new Promise((resolve) => setTimeout(resolve))

beforeEach(() => {
  sent = []
  vi.spyOn(console, 'log').mockReturnValue()
  vi.stubGlobal(
    'fetch',
    (url: string, { body }: { body: string }) =>
      new Promise((resolve) => {
        const answer = (rows: object[], total = rows.length) =>
          resolve(new Response(JSON.stringify({ code: 200, data: {}, rows, total })))
        sent.push({ path: url.split('/').at(-1)!, body: JSON.parse(body), answer })
      }),
  )
})
afterEach(() => {
  app?.unmount()
  vi.unstubAllGlobals()
})

/** Opens a page and shows it; what it asks for waits in `sent`. */
function open(page: Component, props: Record<string, unknown>, item: object) {
  const show = new Set<() => void>()
  const entry = {
    id: 1,
    query: { item: JSON.stringify(item) },
    backKey: [],
    hooks: { show, reachBottom: new Set() },
  }
  root = document.createElement('div')
  app = createApp(page, props)
  app.component('Navbar', () => null)
  app.provide(pageKey, entry as never)
  app.mount(root)
  show.forEach((hook) => hook())
}
const asked = (path: string) => sent.filter((request) => request.path === path)

describe('the groups of customers', () => {
  const filter = { type: '2', careCustName: '陈', disabilityGrade: '', pageNum: 1, pageSize: 5 }
  const more = { ...filter, enjoyAssistiveService: '' }

  test.each([
    ['all', 'allCustList', more],
    ['toBook', 'unAppointedCustList', filter],
    ['abnormal', 'abnormalCustList', more],
    ['newlyAssigned', 'newAllocationCustList', more],
    ['unfinished', 'unFinishedCustList', filter],
    ['planDiffers', 'enjoyWithPlanConsistentList', filter],
  ] as const)('%s is searched at %s', async (group, path, body) => {
    open(CustomerListPage, { group: longCareGroups[group] }, { type: '2', zoneId: '31' })
    const name = root.querySelector('input')!
    name.value = '陈'
    name.dispatchEvent(new Event('input'))
    root.querySelector('form')!.dispatchEvent(new Event('submit'))
    expect(asked(path).at(-1)!.body).toEqual(body)
    expect(asked('listDisabilityGrade')[0]!.body).toEqual({ zoneId: '31' })
  })

  test('disability grades that did not come are asked for again by who opens their list', async () => {
    open(CustomerListPage, { group: longCareGroups.all }, { zoneId: '31' })
    asked('listDisabilityGrade')[0]!.answer([])
    await settled()
    root.querySelector<HTMLElement>('.choice button')!.click()
    expect(asked('listDisabilityGrade')).toHaveLength(2)
  })

  const times = { appointTime: 'booked', medicalPushTime: 'pushed', lastTime: 'seen' }
  test.each<[keyof typeof longCareGroups, Partial<CareCustomer>, tag: string | undefined, time: string]>([
    ['all', { customerStatus: 2, isNewCustomer: 1 }, '待执行', '预约时间：booked'],
    ['all', { customerStatus: '1', isNewCustomer: '1' }, '待预约', '推送时间：pushed'],
    ['all', { customerStatus: 11 }, '复评取消长护险', '最近上门：seen'],
    ['all', { customerStatus: 5 }, '', '最近上门：seen'],
    ['toBook', { customerStatus: 2, isNewCustomer: 0 }, undefined, '最近上门：seen'],
    ['abnormal', { customerStatus: 3, reportType: '5' }, '逝世', '推送时间：pushed'],
    ['abnormal', { reportType: '11' }, '', '推送时间：pushed'],
    ['newlyAssigned', { customerStatus: 2 }, '待执行', '推送时间：pushed'],
    ['unfinished', { customerStatus: 8 }, '', '最近上门：seen'],
  ])('in "%s" %o shows "%s" and "%s"', (group, customer, tag, time) => {
    const row = { careCustId: 7, ...times, ...customer }
    const { tag: tagOf, time: timeOf } = longCareGroups[group] as (typeof longCareGroups)['all']
    expect([tagOf?.(row), timeOf(row)]).toEqual([tag, time])
  })

  test.each<[CareCustomer['customerStatus'], CardStatus, labels: string, reportType?: string]>([
    [undefined, 1, '回访 特殊上报 预约登记'],
    ['2', 2, '操作 执行'],
    [10, 1, '回访 取消特殊上报 (预约登记)'],
    [11, 1, '回访'],
    [2, 4, ''],
    [1, 2, '特殊上报 (预约登记)', '5'],
  ])(
    'a customer in state %s offers on a list of kind %s: %s',
    (customerStatus, status, labels, reportType) => {
      const buttons = longCareCards.buttons({ careCustId: 7, customerStatus, reportType }, status)
      expect(buttons.map(({ label, disabled }) => (disabled ? `(${label})` : label)).join(' ')).toBe(labels)
    },
  )

  test('no second tap reaches a booking that is being checked', async () => {
    const openPage = vi.fn()
    const booked = longCareCards.book({ openPage } as never, { careCustId: 7 })
    await settled()
    expect(isCovered()).toBe(true)
    asked('checkAppointment')[0]!.answer([])
    await booked
    expect(openPage).toHaveBeenCalledOnce()
    expect(isCovered()).toBe(false)
  })
})

describe('the list of all orders', () => {
  const tabs = () => [...root.querySelectorAll<HTMLElement>('[role=tab]')]
  const lists = () => asked('findCareOrderList')
  const filterOf = ({ body }: Sent) =>
    [body.custAppointmentStatus, body.careOrderStatus, body.auditStatus].join('/')

  test('each tab asks for its orders, and never shows those of another', async () => {
    open(WorkOrderListPage, { orders: longCareOrders }, { index: 5 })
    await settled()
    expect(filterOf(lists()[0]!)).toBe('//2')

    const filters = ['//', '0//', '/1/', '//0', '//1', '//2', '/3/']
    for (const [index, filter] of filters.entries()) {
      tabs()[index]!.click()
      await settled()
      expect(filterOf(lists().at(-1)!)).toBe(filter)
    }
    lists()
      .at(-1)!
      .answer([{ careOrderId: 2, careCustName: '新' }])
    lists()[0]!.answer([{ careOrderId: 1, careCustName: '旧' }])
    await settled()
    expect([...root.querySelectorAll('article b')].map((name) => name.textContent)).toEqual(['姓名：新'])
  })

  const [all, toConfirm] = longCareOrders.tabs
  test.each<[Partial<CareOrderRow>, state: string, time: string, actions: string]>([
    [{ careOrderStatus: '1', implStatus: 0 }, '已预约', '预约时间：', 'operate execute'],
    [{ careOrderStatus: 1, implStatus: 2 }, '已服务', '预约时间：', 'operate execute'],
    [{ careOrderStatus: '3', careOrderStatusTableName: '待执行' }, '已取消', '取消时间：', ''],
    [{ careOrderStatus: '2', auditStatus: 0 }, '待审核', '签退时间：', 'view'],
    [{ careOrderStatus: '2', auditStatus: '2' }, '审核拒绝', '签退时间：', 'view operate'],
    [{ careOrderStatus: '2', auditStatus: '2', childrenOrderId: 8 }, '审核拒绝', '签退时间：', 'view'],
  ])('%o reads "%s", "%s" and offers: %s', (order, state, time, actions) => {
    expect([longCareOrders.stateOf(order, all!).label, orderTime(order)]).toEqual([state, time])
    expect(longCareOrders.actionsOf(order, all!).join(' ')).toBe(actions)
  })

  test('what a customer has booked can be confirmed', () => {
    const order = { careOrderStatus: '0', receivingOrderId: 5 }
    expect(longCareOrders.stateOf(order, toConfirm!).label).toBe('待确认')
    expect(longCareOrders.actionsOf(order, toConfirm!)).toEqual(['confirm'])
  })
})

test('a list that shows again is replaced in one go, and asked for again where that fails', async () => {
  let all = Array.from({ length: 12 }, (_, id) => ({ id, state: 'old' }))
  let isLost = (_page: number) => false
  const fetch = vi.fn(async ({ pageNum, pageSize }: { pageNum: number; pageSize: number }) => {
    if (isLost(pageNum)) throw new RequestFailure('no network')
    const rows = all.slice((pageNum - 1) * pageSize, pageNum * pageSize).map((row) => ({ ...row }))
    return { code: 200, rows, total: all.length } as ApiResult<typeof all>
  })
  const list = usePagedList({ fetch, pageSize: 5 })
  await list.refresh()
  await list.next()
  const [first, second] = list.rows

  all[7]!.state = 'new'
  isLost = (page) => page === 2
  await list.refresh()
  expect(list.rows.map(({ state }) => state)).not.toContain('new')
  isLost = () => false
  await list.next()
  expect(fetch.mock.lastCall![0]).toEqual({ pageNum: 2, pageSize: 5 })
  expect(list.rows[7]!.state).toBe('new')
  expect(list.rows[0]).toBe(first) // unchanged: not drawn anew

  await list.next()
  expect(list.rows.map(({ id }) => id)).toEqual(all.map(({ id }) => id))
  expect(list.finished).toBe(true)

  all = all.filter(({ id }) => id !== second!.id)
  isLost = () => true
  await list.drop(second!)
  expect(list.rows.map(({ id }) => id)).toEqual(all.map(({ id }) => id))
})
