import { del, get, part, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { BusinessType, SysCompany, SysDeptExt } from '@/records/ranking/sysDeptExt'

/** A store's month; `time` is its first day. */
interface StoreMonth {
  deptId: Id
  time: string
}

/** Rankings of stores and counties, and the companies behind them. */
export const rank = {
  addCompany: post<unknown, Omit<SysCompany, 'companyId'>>('/system/sysCompany/add'),
  checkDeptHasThirdCompanyData: post<unknown, StoreMonth & { businessType: BusinessType }>(
    '/system/sysDeptExt/checkDeptHasThirdCompanyData',
  ),
  copyLastMonthData: post<SysDeptExt[], StoreMonth>('/system/sysDeptExt/copyLastMonthData'),
  deleteCompany: del.path((companyId) => `/system/sysCompany/delete/${part(companyId)}`),
  editCompany: post<unknown, SysCompany>('/system/sysCompany/edit'),
  getCompanyList: post<SysCompany[], { deptId: Id }>('/system/sysCompany/getList'),
  getCountyRank: post<SysDeptExt[], { time: string; businessType: BusinessType }>(
    '/system/sysDeptExt/getCountyRank',
  ),
  getRankDeptData: post<SysDeptExt[], StoreMonth>('/system/sysDeptExt/list'),
  getRankDeptList: get<SysDeptExt[]>('/system/sysDeptExt/getList'),
  getStoreRank: post<
    SysDeptExt[],
    StoreMonth & { businessType: string; rankType: string; orderBy: 'asc' | 'desc' }
  >('/system/sysDeptExt/selectRank'),
  submitRankDeptData: post<unknown, StoreMonth & { sysDeptExts: SysDeptExt[] }>('/system/sysDeptExt/submit'),
}
