/** Login, home and the tabs. */
import { openScreens } from './phone'

openScreens({
  '/pages/login/index': {},
  '/pages/login/userPrivacyAgreement': { startsEmpty: true },
  '/pages/index/index': { as: 0 },
  '/pages/home/dataBoard': {
    startsEmpty: true,
    as: 0,
    query: {
      menu: [{ menuId: 1, menuName: '总经理', icon: '', path: '', perms: 'ast_zjl', query: 'type=longcare' }],
    },
    shows: ['长护看板'],
  },
  '/pages/mine/index': { as: 1 },
  '/pages/workBench/index': { as: 1, startsEmpty: true },
  '/pages/task/index': { as: 1, startsEmpty: true },
})
