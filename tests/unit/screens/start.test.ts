/** Login, home and the tabs. */
import { openScreens } from './phone'

openScreens({
  '/pages/login/index': {},
  '/pages/login/userPrivacyAgreement': { startsEmpty: true },
  '/pages/index/index': { as: 0 },
  '/pages/home/dataBoard': {
    startsEmpty: true,
    as: 6,
    query: { menu: [{ menuId: 1, menuName: '排行榜', icon: '', path: '/pages/ranking/ranking' }] },
  },
  '/pages/mine/index': { as: 1 },
  '/pages/workBench/index': { as: 1, startsEmpty: true },
  '/pages/task/index': { as: 1, startsEmpty: true },
})
