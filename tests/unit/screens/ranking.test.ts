/** Stores' months and rankings. */
import { openScreens } from './phone'

const STORE = '3101060501'

openScreens({
  '/pages/workBench/storeRanking/index': {
    as: 6,
    shows: ['长护医保结算排名：1辅具有效人数排名：2辅具医保结算排名：2'],
  },
  '/pages/workBench/storeRanking/addRanking': { as: 6, query: { deptId: STORE, time: '2027-03-01' } },
  '/pages/workBench/storeRanking/companyManage': { as: 6, query: { storeId: STORE } },
  '/pages/ranking/ranking': { as: 6 },
  '/pages/ranking/storeRanking': {
    as: 6,
    query: { deptId: STORE, type: 2, time: '2027-03', custName: '静安康宁站' },
  },
})
