/*
 * Builds the home menu for a user, answers what an entry leads to, and serves the pictures both
 * need. One ordered list describes all entries, and isFor cuts it down to those a user may see.
 * The ids sent out are positions in that cut list, so the request for child menus must filter in
 * the same way to find the entry again. Counts of open work are computed at each request from the
 * world.
 */
import { readFileSync } from 'node:fs'
import type { MenuItem } from '../src/records/menuItem.ts'
import { careToDo, projectToDo } from './care/menu.ts'
import { ok, open, type Area, type World } from './core.ts'
import { evaluationMenu, evaluationToDo } from './evaluation/menu.ts'
import { lonePages } from './lonePages.ts'
import { driverToDo, leasingMenu, salesMenu, salesToDo, warehouseMenu } from './leasing/menu.ts'
import type { SampleUser } from './users.ts'

interface Menu {
  /**
   * Not unique: entries for different roles share a key, and a user's menus list names keys.
   * Allowing "data-board" therefore admits both the boards and the staff map.
   */
  key: string
  menuName: string
  path: string
  icon: string
  /**
   * Either a role key, which the user must have, or a permission with a colon, which isFor lets
   * through and the answer merely passes on.
   */
  perms?: string
  query?: string
  /**
   * A function is called for each answer, so the number follows the current state of the world. It
   * takes the world first, whereas leadsTo takes the user first.
   */
  undoNum?: number | ((world: World, user: SampleUser) => number)
  /**
   * Sent along with the entry itself, without passing isFor; each child's perms goes into the
   * answer.
   */
  children?: Menu[]
  /** What its page offers next. */
  leadsTo?: (user: SampleUser, world: World) => MenuItem[]
}

const CARE = '/pages/longCareDropIn/longCareManege'
const LEASE = '/pages/assistiveLease/assistiveLeaseManage'

/**
 * The key joins area and role, as in "longcare-ast_dz", because one role can have a board in both
 * areas.
 */
const board = (perms: string, area: string, path: string, icon: string): Menu => ({
  key: `${area}-${perms}`,
  menuName: area === 'longcare' ? '长护看板' : '辅具看板',
  path,
  icon,
  perms,
  query: `type=${area}`,
})

/** The home menu in its order. A user's roles choose between entries of one key. */
const menus: Menu[] = [
  {
    key: 'long-care',
    menuName: '长护上门',
    path: `${CARE}/longCareDropIn-hly/index`,
    icon: 'long-care',
    perms: 'care_hly',
    query: 'careOrderType=1',
    undoNum: careToDo('1'),
  },
  {
    key: 'long-care',
    menuName: '长护培训',
    path: `${CARE}/longCareDropIn-hly/index`,
    icon: 'training',
    perms: 'care_hlpxs',
    query: 'careOrderType=2',
    undoNum: careToDo('2'),
  },
  {
    key: 'long-care',
    menuName: '护理上门（旧）',
    path: '/pages/longCareDropIn/careDropIn/careDropIn',
    icon: 'long-care',
    perms: 'care_hly',
    query: 'careOrderType=1',
  },
  {
    key: 'long-care',
    menuName: '培训上门（旧）',
    path: '/pages/longCareDropIn/trainDropIn/trainDropIn',
    icon: 'training',
    perms: 'care_hlpxs',
    query: 'careOrderType=2',
  },
  {
    key: 'long-care',
    menuName: '我的积分',
    path: `${CARE}/longCareDropIn-hly/integrate/integrate`,
    icon: 'points',
  },
  // to neither nurse nor trainer the home also counts the people to be won as customers
  {
    key: 'long-care',
    menuName: '长护客户',
    path: `${CARE}/longCareDropIn-hly/index`,
    icon: 'customer',
    perms: 'ast_dz',
    query: 'careOrderType=1',
  },
  {
    key: 'home-visit',
    menuName: '居家上门',
    path: '/pages/homeVisit/homeVisitManege/homeVisit-hly/index',
    icon: 'home-visit',
    perms: 'project_hly',
    query: 'careOrderType=1',
    undoNum: projectToDo('1'),
  },
  {
    key: 'home-visit',
    menuName: '居家培训',
    path: '/pages/homeVisit/homeVisitManege/homeVisit-hly/index',
    icon: 'training',
    perms: 'project_hlpxs',
    query: 'careOrderType=2',
    undoNum: projectToDo('2'),
  },
  {
    key: 'home-visit',
    menuName: '居家培训（旧）',
    path: '/pages/homeVisit/trainDropIn/trainDropIn',
    icon: 'training',
    perms: 'project_hlpxs',
    query: 'careOrderType=2',
  },
  {
    key: 'lease',
    menuName: '辅具租赁',
    path: `${LEASE}/assistiveLease-sps/index`,
    icon: 'lease',
    perms: 'sps',
    undoNum: salesToDo,
    leadsTo: salesMenu,
  },
  {
    key: 'lease',
    menuName: '辅具管理',
    path: '/pages/assistiveLease/index',
    icon: 'calendar',
    leadsTo: leasingMenu,
  },
  {
    key: 'warehouse',
    menuName: '仓库管理',
    path: '/pages/assistiveLease/index',
    icon: 'warehouse',
    leadsTo: () => warehouseMenu,
  },
  {
    key: 'driver',
    menuName: '司机管理',
    path: '/pages/driverManage/index',
    icon: 'driver',
    undoNum: driverToDo,
  },
  {
    key: 'evaluate',
    menuName: '失能评估',
    path: '/pages/evaluate/index',
    icon: 'evaluate',
    undoNum: evaluationToDo,
    leadsTo: evaluationMenu,
  },
  // these older lists belong to one project, which only an entry of a menu can name
  {
    key: 'evaluate-older',
    menuName: '项目评估执行',
    path: '/pages/evaluate/evaluateTaskProjectBased/evaluateExecuteProjectBased/index',
    icon: 'evaluate',
    query: 'projectId=6001&groupId=610&templateId=6101',
  },
  {
    key: 'evaluate-older',
    menuName: '项目已评估',
    path: '/pages/evaluate/evaluateTaskProjectBased/evaluatedTaskDetail/index',
    icon: 'report',
    query: 'projectId=6001',
  },
  { key: 'crm', menuName: 'CRM管理', path: '/pages/crmManage/index', icon: 'crm' },
  { key: 'crm-general', menuName: '客户管理', path: '/pages/crmManageGeneral/index', icon: 'customer' },
  {
    key: 'data-board',
    menuName: '数据看板',
    path: '/pages/home/dataBoard',
    icon: 'data-board',
    children: [
      board('ast_dz', 'assistive', `${LEASE}/assistiveLease-dz/index`, 'data-board'),
      board('ast_qyjl', 'assistive', `${LEASE}/assistiveLease-qyjl/index`, 'data-board'),
      board('ast_sqjl', 'assistive', `${LEASE}/assistiveLease-sqjl/index`, 'data-board'),
      board('ast_csfzr', 'assistive', `${LEASE}/assistiveLease-csfzr/index`, 'data-board'),
      board('ast_zjl', 'assistive', `${LEASE}/assistiveLease-zjl/index`, 'data-board'),
      board('ast_dz', 'longcare', `${CARE}/longCareDropIn-dz/index`, 'report'),
      board('ast_zjl', 'longcare', `${CARE}/longCareDropIn-zjl/index`, 'report'),
      { key: 'ranking', menuName: '排行榜', path: '/pages/ranking/ranking', icon: 'ranking' },
    ],
  },
  {
    key: 'assistant',
    menuName: '智能问答',
    path: '/pages/IntelligentQA/index',
    icon: 'clue',
    perms: 'IntelligentQA:query',
  },
  {
    key: 'lone-pages',
    menuName: '其他页面',
    path: '/pages/assistiveLease/index',
    icon: 'report',
    // These pages depend on the world alone, so the user is skipped.
    leadsTo: (_, world) => lonePages(world),
  },
  // behind the others, for managers: where the staff is
  {
    key: 'data-board',
    menuName: '智慧监管',
    path: '/pages/workBench/taskFollowUp/addNewFollowUpList',
    icon: 'watch',
    query: 'isWatch=1',
  },
]

/**
 * Two tests must hold. A user without a menus list passes the first for every key. For the second,
 * an entry without perms is open to all, and otherwise one of the user's roles has to equal it.
 */
const isFor = (user: SampleUser) => (menu: Menu) =>
  (!user.menus || user.menus.includes(menu.key)) &&
  (menu.perms === undefined ||
    menu.perms.includes(':') ||
    user.roles.some((role) => role.roleKey === menu.perms))

/**
 * Added when ids are given out and subtracted when one comes back; both places must use the same
 * number.
 */
const FIRST_ID = 2001

/**
 * Calls itself for children. The default parent is 2000, so the first entry becomes 2001. The
 * fourth is 2004, and its children start from 200400 and become 200401, 200402 and so on. Ids stay
 * distinct as long as an entry has fewer than 100 children.
 */
function answer(world: World, user: SampleUser, menu: Menu, index: number, parent = FIRST_ID - 1): object {
  const { undoNum = 0 } = menu
  const menuId = parent + index + 1
  // An entry with children is sent as "M", any other as "C". Absent texts go out as empty strings
  // and absent children as an empty list, so the fields are there for every entry.
  return {
    menuId,
    menuName: menu.menuName,
    icon: `/api/image/${menu.icon}`,
    path: menu.path,
    query: menu.query ?? '',
    perms: menu.perms ?? '',
    menuType: menu.children ? 'M' : 'C',
    undoNum: typeof undoNum === 'number' ? undoNum : undoNum(world, user),
    children: menu.children?.map((child, at) => answer(world, user, child, at, menuId * 100)) ?? [],
  }
}

export const home: Area = (world) => ({
  'POST /app/menu/homePage': ({ user }) =>
    ok(menus.filter(isFor(user)).map((menu, index) => answer(world, user, menu, index))),
  'POST /app/menu/getChildMenuList': ({ user, body }) => {
    // The id may arrive as a number or as text.
    const { menuId } = body as { menuId?: number | string }
    // For "2003" the index is 2, the third entry this user sees. An id that is missing, out of
    // range or belongs to a child finds no entry, and an entry may have no leadsTo; each case
    // gives an empty list. If the user's roles or menus change between the two requests, the same
    // id can mean another entry.
    return ok(menus.filter(isFor(user))[Number(menuId) - FIRST_ID]?.leadsTo?.(user, world) ?? [])
  },

  'GET /assistive/bizFile/getCarouselPng': () =>
    ok([1, 2, 3].map((number) => `/api/image/carousel-${number}`)),

  'GET /image/:name': open(({ params }) => {
    // The name becomes part of a file path, and the router decodes it after matching, so it could
    // contain a slash or dots. Only letters, digits, underscores and hyphens pass.
    if (!/^[\w-]+$/.test(params.name!)) return new Response('', { status: 404 })
    try {
      // The path is relative to the working directory, so the process has to start in the
      // project's root. The picture is read anew for each request that reaches this handler.
      const picture = readFileSync(`backend/icons/${params.name}.svg`)
      // 86400 seconds let a browser keep the picture for one day, so a changed icon may show late.
      return new Response(picture, {
        headers: { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' },
      })
    } catch {
      // A picture that cannot be read gets the same answer as a name that is not allowed.
      return new Response('', { status: 404 })
    }
  }),
  'GET /common/app/home/web_default_head.png': open(
    () =>
      new Response(readFileSync('public/static/navbar/assistant.png'), {
        headers: { 'content-type': 'image/png', 'cache-control': 'max-age=86400' },
      }),
  ),
})
