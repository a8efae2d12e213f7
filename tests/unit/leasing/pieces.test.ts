import { beforeEach, expect, test, vi } from 'vitest'
import { useProductCards } from '@/flows/leasing/useProductCards'
import { useUnitScan } from '@/flows/leasing/useUnitScan'
import { feedback } from '@/platform/feedback'
import { lossOf } from '@/platform/pages/page'
import { scanCode } from '@/platform/scanner'
import type { LeaseDevice } from '@/records/leasing/leaseDevice'
import type { ProductCard } from '@/records/leasing/productCard'
import { inPage } from '../inPage'

vi.mock('@/platform/scanner', () => ({ scanCode: vi.fn() }))

const told = () => feedback.notice?.text

beforeEach(() => {
  vi.useFakeTimers()
  return () => vi.runAllTimers()
})

test('scanned units are listed once, the newest first; what is no label asks nothing', async () => {
  const find = vi.fn(async (nuiqueCode: string) =>
    nuiqueCode === 'gone'
      ? { code: 500, msg: '没有找到该辅具' }
      : { code: 200, data: { nuiqueCode, operateStatus: nuiqueCode === 'c' ? 2 : 1 } as LeaseDevice },
  )
  const { result, page } = inPage(() =>
    useUnitScan({
      badText: '二维码不正确',
      find,
      refusal: ({ operateStatus }) => operateStatus === 2 && '该辅具在租赁中',
    }),
  )
  const { units, scan, remove } = result
  const hold = async (text: string) => {
    vi.mocked(scanCode).mockResolvedValueOnce({ result: text })
    await scan()
    return told()
  }
  expect(await hold('6901234567892')).toBe('二维码不正确')
  expect(find).not.toHaveBeenCalled()

  await hold('{"id":"a","type":1}')
  await hold('{"id":"b"}')
  expect(await hold('{"id":"a"}')).toBe('请勿重复添加')
  expect(await hold('{"id":"c"}')).toBe('该辅具在租赁中')
  expect(await hold('{"id":"gone"}')).toBe('没有找到该辅具')
  expect(units.value.map(({ nuiqueCode }) => nuiqueCode)).toEqual(['b', 'a'])
  expect(lossOf(page)).toContain('还没有提交')
  remove(units.value[0]!)
  expect(units.value).toHaveLength(1)

  vi.mocked(scanCode).mockRejectedValueOnce(new Error('cancelled'))
  await scan()
  expect(units.value).toHaveLength(1)
})

test('a category can stand on two cards to buy, which change apart, but is leased once', async () => {
  const chair: ProductCard = {
    astId: 1,
    astName: '轮椅',
    price: 4,
    unit: '台',
    brands: [{ id: 1, label: '一' }],
    models: [{ id: 11, label: '十一', parentId: 1 }],
    specs: [{ id: 111, label: '百', parentId: 11 }],
  }
  const load = vi.fn(async (astId) => ({ code: 200, data: astId === 1 ? [chair] : [] }))
  const buy = useProductCards({ load })
  await buy.add(chair)
  await buy.add(chair)
  buy.change({ ...buy.cards[1]!, number: '2' })
  expect(buy.cards.map(({ number }) => number)).toEqual([undefined, '2'])
  await buy.add({ astId: 2, astName: '防滑垫' })
  expect(told()).toBe('该辅具类别下无产品')

  const lease = useProductCards({ load, once: true })
  await lease.add(chair)
  await lease.add(chair)
  expect([lease.cards.length, told()]).toEqual([1, '请勿重复添加'])
})
