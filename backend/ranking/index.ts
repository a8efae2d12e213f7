/*
 * Answers for the monthly figures of stores, the competitors entered beside them, the rankings and
 * the list of competing companies. Figures and ranks are worked out by the ranking book on each
 * request; what is stored are the companies and the competitor rows of a store and month. Routes
 * wrapped in onMonth first check the caller's store and the month. A company has to be in the list
 * before a submit can name it.
 */
import {
  RANK_FIGURES,
  repeatedIn,
  type BusinessType,
  type SysCompany,
  type SysDeptExt,
} from '../../src/records/ranking/sysDeptExt.ts'
import { fail, ok, type Area, type Handler } from '../core.ts'
import { storesFor, type Store } from '../regions.ts'
import { countyTree } from './counties.ts'
import { months, rankingBook } from './book.ts'

interface Body {
  deptId?: string
  time?: string
  businessType?: BusinessType | string
  rankType?: string
  orderBy?: 'asc' | 'desc'
  sysDeptExts?: SysDeptExt[]
}

/**
 * The months run from newest to oldest, so the month before stands one place further on. The
 * oldest, at index 11, has none and gives an empty string.
 */
const monthBefore = (time: string) => months()[months().indexOf(time) + 1] ?? ''

/** The stores' months, their competitors and the rankings. */
export const ranking: Area = (world) => {
  const book = world.use(rankingBook)
  // Added companies get ids from 901 on, clear of the sample's 801 and 802.
  let lastId = 900

  // Wraps a handler so that it runs only for a store the user may see and one of the twelve listed
  // months; it can then use both without checking.
  const onMonth =
    (answer: (store: Store, time: string, body: Body) => unknown): Handler =>
    ({ body, user }) => {
      const asked = body as Body
      const store = storesFor(user).find(({ storeId }) => storeId === String(asked.deptId))
      if (!store) return fail('没有该门店的权限')
      return months().includes(String(asked.time))
        ? answer(store, asked.time!, asked)
        : fail('该月份没有数据')
    }
  const companyFault = ({ companyId, companyName = '', deptId }: Partial<SysCompany>) => {
    if (!companyName || companyName.length > 20) return '公司名称不正确'
    const same = book.companies.find((one) => one.deptId === deptId && one.companyName === companyName)
    // A name may occur once per store. An edit finds its own company and may keep the name, while
    // an addition has no id and so clashes with any match.
    return same && same.companyId !== companyId ? '公司名称已存在' : undefined
  }

  return {
    'GET /system/sysDeptExt/getList': ({ user }) =>
      ok(months().flatMap((time) => storesFor(user).map((store) => book.month(store, time)[0]))),
    'POST /system/sysDeptExt/list': onMonth((store, time) => ok(book.month(store, time))),
    /** This month's own row with the competitors of the month before; nothing is stored. */
    'POST /system/sysDeptExt/copyLastMonthData': onMonth((store, time) => {
      const [own] = book.month(store, time)
      // Drops the earlier month's own row and keeps its competitors. The oldest month falls back
      // to itself.
      const [, ...others] = book.month(store, monthBefore(time) || time)
      return ok([own, ...others.map((row) => ({ ...row, time }))])
    }),
    'POST /system/sysDeptExt/submit': onMonth((store, time, { sysDeptExts = [] }) => {
      const isKnown = ({ companyId }: SysDeptExt) => book.companies.some((one) => one.companyId === companyId)
      if (sysDeptExts.some(({ companyId, type, zoneId }) => !companyId || type !== '20' || !zoneId))
        return fail('公司数据不完整')
      // Only the submitted row still has the name of a company that is no longer listed, so the
      // message takes it from there.
      const deleted = sysDeptExts.find((row) => !isKnown(row))
      if (deleted) return fail(`${deleted.companyName}已从公司列表中删除，请移除或重新选择`)
      const twice = repeatedIn(sysDeptExts)
      if (twice) return fail(`${twice.companyName}重复填写`)
      // Replaces all competitors of that month; an empty list clears them.
      book.enter(store.storeId, time, sysDeptExts)
      return ok()
    }),

    'POST /system/sysDeptExt/getCountyRank': ({ body }) => {
      const { time = '' } = body as Body
      if (!months().includes(time)) return ok([])
      return ok(countyTree((store) => book.month(store, time)[0]!))
    },
    'POST /system/sysDeptExt/checkDeptHasThirdCompanyData': ({ body }) => {
      const { deptId, time = '' } = body as Body
      const store = book.store(deptId)
      // The store's own row is always there, so a second row means that a competitor was entered.
      return store && book.month(store, time).length > 1 ? ok() : fail('该门店当月没有录入第三方公司数据')
    },
    'POST /system/sysDeptExt/selectRank': ({ body }) => {
      const { deptId, time = '', businessType, rankType, orderBy } = body as Body
      const store = book.store(deptId)
      const kind = RANK_FIGURES.find((one) => one.rankType === rankType)
      const line = Number(businessType) as BusinessType
      // A missing or unknown business type finds no rank field and is refused here.
      if (!store || !kind?.ranks[line]) return fail('排名条件不正确')
      const rankOf = (row?: SysDeptExt) => Number(row?.[kind.ranks[line]] || 0)
      const before = monthBefore(time) ? book.month(store, monthBefore(time)) : []
      const rows = book.month(store, time).map((row) => {
        // The store's own row has no companyId, so undefined matches undefined and it is compared
        // with itself.
        const then = rankOf(before.find(({ companyId }) => companyId === row.companyId))
        // Rank 1 is the best: going from 3 to 1 is up, from 1 to 3 is down. A company without an
        // earlier rank has 0 and is neither.
        return { ...row, isUp: then > rankOf(row), isDown: Boolean(then) && then < rankOf(row) }
      })
      // Equal ranks keep their order, so the store's own row stays ahead of competitors it ties
      // with.
      rows.sort((a, b) => (rankOf(a) - rankOf(b)) * (orderBy === 'desc' ? -1 : 1))
      return ok(rows)
    },

    'POST /system/sysCompany/getList': ({ body }) =>
      ok(book.companies.filter(({ deptId }) => deptId === (body as Body).deptId)),
    'POST /system/sysCompany/add': ({ body }) => {
      const { companyName, deptId } = body as SysCompany
      const fault = book.store(deptId) ? companyFault({ companyName, deptId }) : '请选择门店'
      if (fault) return fail(fault)
      book.companies.push({ companyId: String(++lastId), companyName, deptId })
      return ok()
    },
    'POST /system/sysCompany/edit': ({ body }) => {
      const changed = body as SysCompany
      const company = book.companies.find(({ companyId }) => companyId === changed.companyId)
      const fault = company ? companyFault(changed) : '该公司已删除'
      if (fault) return fail(fault)
      // Competitor rows take the company's present name when they are read, so a rename also shows
      // in months entered before.
      Object.assign(company!, changed)
      return ok()
    },
    'DELETE /system/sysCompany/delete/:companyId': ({ params }) => {
      const index = book.companies.findIndex(({ companyId }) => companyId === params.companyId)
      if (index < 0) return fail('该公司已删除')
      book.companies.splice(index, 1)
      return ok()
    },
  }
}
