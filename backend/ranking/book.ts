import { RANK_FIGURES, type SysCompany, type SysDeptExt } from '../../src/records/ranking/sysDeptExt.ts'
import type { World } from '../core.ts'
import { stores, type Store } from '../regions.ts'

/** The first days of the last twelve months, the newest first. */
export const months = () => {
  const now = new Date()
  return Array.from({ length: 12 }, (_, index) => {
    const month = new Date(now.getFullYear(), now.getMonth() - 1 - index, 1)
    return `${month.getFullYear()}-${String(month.getMonth() + 1).padStart(2, '0')}-01`
  })
}

const LINES = [1, 2] as const

/** What the service counts of a store in a month: a little more each month, nothing in the line that it does not have. */
function ownFigures({ storeId }: Store, time: string): SysDeptExt {
  const index = stores.findIndex((store) => store.storeId === storeId)
  const [year, month] = time.split('-').map(Number)
  const growth = (year! - 2025) * 12 + month!
  const care = 42 + index * 7 + growth
  const biz = index % 4 === 3 ? 0 : 30 + index * 5 + growth
  return {
    careCustomerNum: care,
    careAmount: care * 1860.5,
    addCareCustomerNum: 3 + (index % 3),
    bizCustomerNum: biz,
    bizAmount: biz * 412.25,
    addBizCustomerNum: biz && 2 + (index % 4),
  }
}

/** `world.use(rankingBook)`: the stores' months, with the competitors that their staff enter. */
export const rankingBook = (_world: World) => {
  const companies: SysCompany[] = [
    { companyId: '801', companyName: '安康居家护理', deptId: stores[0]!.storeId },
    { companyId: '802', companyName: '福寿养老服务中心', deptId: stores[0]!.storeId },
  ]
  const competitors = new Map<string, SysDeptExt[]>()
  const key = (deptId: unknown, time: unknown) => `${deptId} ${String(time).slice(0, 7)}`
  /** With the names that the companies have now. */
  const entered = (store: Store, time: string) =>
    (competitors.get(key(store.storeId, time)) ?? []).map((row) => ({
      ...row,
      ...companies.find(({ companyId }) => companyId === row.companyId),
    }))

  const sample = { type: '20', zoneId: stores[0]!.zoneId, deptId: stores[0]!.storeId, remark: '' }
  competitors.set(key(stores[0]!.storeId, months()[1]), [
    {
      ...sample,
      companyId: '801',
      companyName: '安康居家护理',
      careCustomerNum: 71,
      careAmount: 98000,
      bizCustomerNum: 20,
      bizAmount: 9000,
    },
    {
      ...sample,
      companyId: '802',
      companyName: '福寿养老服务中心',
      careCustomerNum: 35,
      careAmount: 61000,
      bizCustomerNum: 64,
      bizAmount: 31000,
    },
  ])

  /** A store's month: its own row first, each with its place among them; none while it stands alone. */
  function month(store: Store, time: string): SysDeptExt[] {
    const own = {
      deptId: store.storeId,
      deptName: store.storeName,
      companyName: store.storeName,
      zoneId: store.zoneId,
      time,
      type: '10',
    }
    const rows: SysDeptExt[] = [
      { ...own, ...ownFigures(store, time) },
      ...entered(store, time).map((row) => ({ ...row, time })),
    ]
    for (const { figures, ranks } of RANK_FIGURES)
      for (const line of LINES) {
        const valueOf = (row: SysDeptExt) => Number(row[figures[line]] || 0)
        const place = (row: SysDeptExt) => 1 + rows.filter((other) => valueOf(other) > valueOf(row)).length
        rows.forEach((row) => Object.assign(row, { [ranks[line]]: rows.length > 1 ? place(row) : 0 }))
      }
    return rows
  }

  return {
    companies,
    month,
    store: (deptId: unknown) => stores.find(({ storeId }) => storeId === String(deptId)),
    enter: (deptId: unknown, time: unknown, rows: SysDeptExt[]) => competitors.set(key(deptId, time), rows),
  }
}
