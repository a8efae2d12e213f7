import { del, get, part, post } from '@/api/endpoint'

/** Rankings of stores and counties, and the companies behind them. */
export const rank = {
  addCompany: post<unknown, object>('/system/sysCompany/add'),
  checkDeptHasThirdCompanyData: post<unknown, object>('/system/sysDeptExt/checkDeptHasThirdCompanyData'),
  copyLastMonthData: post<unknown, object>('/system/sysDeptExt/copyLastMonthData'),
  deleteCompany: del.path((companyId) => `/system/sysCompany/delete/${part(companyId)}`),
  editCompany: post<unknown, object>('/system/sysCompany/edit'),
  getCompanyList: post<unknown, object>('/system/sysCompany/getList'),
  getCountyRank: post<unknown, object>('/system/sysDeptExt/getCountyRank'),
  getRankDeptData: post<unknown, object>('/system/sysDeptExt/list'),
  getRankDeptList: get('/system/sysDeptExt/getList'),
  getStoreRank: post<unknown, object>('/system/sysDeptExt/selectRank'),
  submitRankDeptData: post<unknown, object>('/system/sysDeptExt/submit'),
}
