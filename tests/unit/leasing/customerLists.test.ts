import { expect, test, vi } from 'vitest'
import type { AssistiveCustomerRow } from '@/records/leasing/customerRow'
import { noFilters, type CustomerFilters } from '@/records/leasing/customerFilters'
import { cardBoxes } from '@/pages/assistiveLease/shared/customers/cardBoxes'
import {
  allCustomers,
  buySuspend,
  excavate,
  lastMonthBuy,
  leaseWarning,
  noPurchaseThisMonth,
  type CustomerList,
} from '@/pages/assistiveLease/shared/customers/customerList'

const devices = (names: string) =>
  [...names].map((astName) => ({ astId: astName, astName, existsAdapt: true }))
const visit = { followUpTime: '2026-12-20 15:00:00', nextFollowUpTime: '2027-01-03 10:00:00' }

test.each<[string, CustomerList, Partial<AssistiveCustomerRow>, string[]]>([
  [
    'four of many devices',
    lastMonthBuy,
    { recommendList: devices('甲乙丙丁戊'), astInfo: devices('己') },
    ['该用户还可享受 甲 乙 丙 丁 ......', '上次配置辅具情况 己'],
  ],
  [
    'all that can be enjoyed, and the last visit in place of devices',
    excavate('1'),
    { recommend: devices('甲乙丙丁戊'), astInfo: [], followUpTime: visit.followUpTime },
    ['该用户还可享受 甲 乙 丙 丁 戊 ......', '回访备注 2026-12-20 15:00:00 暂无数据'],
  ],
  [
    'the days of visits',
    leaseWarning,
    { ...visit, nextFollowUpMark: '问用量' },
    ['该用户还可享受 暂无数据', '回访备注 2026-12-20 暂无数据 2027-01-03回访 问用量'],
  ],
  [
    'all stopped purchases',
    buySuspend({ reportType: '', isThisMonthConfigured: '' }),
    { interruptedPurchaseAssistiveList: devices('甲乙丙丁戊') },
    ['该用户还可享受 暂无数据', '回访备注 暂无数据', '购买中断产品 甲 乙 丙 丁 戊 ......'],
  ],
  [
    'what is known of last month',
    noPurchaseThisMonth,
    { lastMonthConfiguredAssistiveList: [{ astId: '1', astName: '甲', spec: 'M码' }] } as object,
    ['上月配置辅具情况 甲 M码'],
  ],
  ['nothing of last month', noPurchaseThisMonth, { astInfo: devices('甲') }, ['上月配置辅具情况 暂无数据']],
])('a card names %s', (_, list, row, boxes) => {
  const shown = cardBoxes(row as AssistiveCustomerRow, list)
  expect(shown.map(({ heading, lines }) => [heading, ...lines.map(({ text }) => text)].join(' '))).toEqual(
    boxes,
  )
})

test('filters travel under the names of each list', async () => {
  vi.spyOn(console, 'log').mockReturnValue()
  const fetched = vi.fn(async (_url: string, _options: { body: string }) => Response.json({ code: 200 }))
  vi.stubGlobal('fetch', fetched)
  const bodyOf = async (list: CustomerList) => {
    await list.load({ text: '王', intention: 2, name: '李', phone: '138' }, { pageNum: 2, pageSize: 5 })
    return JSON.parse(fetched.mock.lastCall![1].body)
  }
  const page = { pageNum: 2, pageSize: 5 }

  const filters: CustomerFilters = { ...noFilters(), configured: false, bought: ['101'], enjoyable: ['202'] }
  expect(await bodyOf(allCustomers(() => filters))).toMatchObject({
    nameOrPhone: '王',
    isConfig: false,
    isContinuousPurchase: null,
    buyAstIdList: ['101'],
    enableAstIdList: ['202'],
    loginRoleKey: null,
    ...page,
  })
  const person = { intention: 2, custName: '李', familyMemberPhone: '138', ...page }
  expect(await bodyOf(excavate('3'))).toEqual({ ...person, disabilityGrade: '3' })
  for (const [isThisMonthConfigured, sent] of [
    ['', ''],
    ['yes', true],
    ['no', false],
  ] as const) {
    const body = await bodyOf(buySuspend({ reportType: '-1', isThisMonthConfigured }))
    expect(body).toEqual({ nameOrPhone: '王', reportType: '-1', isThisMonthConfigured: sent, ...page })
  }
})
