/*
 * Builds the menus of sales people, managers and warehouse staff, and the numbers of open work
 * that go with them. Most entries are made once, when the module loads, and are shared by all
 * users; the functions choose among them by role or add figures from the leasing book. Ids come
 * from one counter, so they depend on the order in which the entries are made.
 */
import type { MenuItem } from '../../src/records/menuItem.ts'
import type { World } from '../core.ts'
import type { SampleUser } from '../users.ts'
import { leasingBook } from './book.ts'
import { openMaterials } from './materials.ts'
import { workToDo } from './workLists.ts'

/**
 * The first entry gets 8001. The board group is built anew for each call of `leasingMenu`, so its
 * ids grow with every call, while those of the shared entries stay.
 */
let lastId = 8000

const entry = (menuName: string, path: string, icon: string): MenuItem => ({
  menuId: ++lastId,
  menuName,
  path: `pages/${path}`,
  icon: `/api/image/${icon}`,
})

/**
 * The group itself leads to no page of its own: its path is just `pages/`. Its children take over
 * its icon.
 */
const group = (menuName: string, icon: string, entries: Record<string, string>): MenuItem => ({
  ...entry(menuName, '', icon),
  children: Object.entries(entries).map(([name, path]) => entry(name, path, icon)),
})

const SALES = 'assistiveLease/assistiveLeaseManage/assistiveLease-sps'
const REQUESTS = 'assistiveManage/saleRequest'

const requests = group('销售申请', 'report', {
  销售申请清单: `${REQUESTS}/saleRequestList`,
  新建申请: `${REQUESTS}/saleRequest?type=1`,
  样品申请: 'assistiveManage/sampleRequest',
})

/**
 * Shared by all users, so `salesMenu` puts the figure on a copy.
 */
const unbooked = entry('未预约客户', `${SALES}/reservation/index`, 'calendar')
const lastMonth = entry('上月购买', `${SALES}/lastMonthBuy/index`, 'customer')

/** How much of the work list is to be done. */
export const salesToDo = (world: World) =>
  ['0', '1', '2', '3', '4'].reduce((sum, type) => sum + workToDo(world.use(leasingBook), type).length, 0)

/** How many devices and materials a driver still has to bring somewhere. */
export function driverToDo(world: World) {
  // Both calls come before the deliveries are read, so that whatever they change in the book is in
  // the count. Returns picked up together count as one.
  const book = world.use(leasingBook)
  book.officeReviews()
  book.warehousePacks()
  return book.deliveries.filter(({ status }) => status < 3).length + openMaterials(world).length
}

/** Below the figures of the sales person's home. */
export const salesMenu = (_: SampleUser, world: World): MenuItem[] => [
  { ...unbooked, undoNum: world.use(leasingBook).waitingForVisit().length },
  lastMonth,
]

const visits = [
  group('适配管理', 'customer', {
    任务预约: 'aptamerManage/taskReservation',
    任务执行: 'aptamerManage/taskExecute',
  }),
  group('配置管理', 'lease', {
    任务预约: 'configurationManage/taskReservation',
    任务执行: 'configurationManage/taskExecute',
  }),
  group('回收管理', 'calendar', { 任务执行: 'recovery/index' }),
  requests,
]

/**
 * The keys are role keys, and the part after `ast_` also names the page: `ast_dz` leads to
 * `assistiveLease-dz/index`. A new role needs both an entry here and a page of that name.
 */
const BOARDS: Record<string, string> = {
  ast_dz: '站长看板',
  ast_qyjl: '区域经理看板',
  ast_sqjl: '省区经理看板',
  ast_csfzr: '城市负责人看板',
  ast_zjl: '总经理看板',
}

/** Who can choose among areas finds a way to the boards below the own one. */
const CHOOSERS = ['ast_sqjl', 'ast_zjl']

/** The sales person's visits, and the board of a manager's highest role. */
export function leasingMenu({ roles, maxRoleKey }: SampleUser): MenuItem[] {
  const board = BOARDS[maxRoleKey]
  const pages = 'assistiveLease/assistiveLeaseManage'
  // Without a board the key is an empty text, but then the whole object is dropped below.
  const boards = {
    [board ?? '']: `${pages}/assistiveLease-${maxRoleKey.replace('ast_', '')}/index`,
    ...(CHOOSERS.includes(maxRoleKey) && { 直达入口: `${pages}/components/throughEntry` }),
  }
  return [
    ...(board ? [group('辅具看板', 'data-board', boards)] : []),
    ...(roles.some(({ roleKey }) => roleKey === 'sps') ? visits : []),
  ]
}

/**
 * `requests` is the same object as in `visits`, so its ids are equal in both menus.
 */
export const warehouseMenu = [
  group('配送点', 'warehouse', {
    领用操作: 'assistiveManage/outbound',
    领用清单: 'assistiveManage/outboundList',
    操作明细: 'assistiveManage/operationDetails',
  }),
  group('消洗中心', 'disinfection', {
    消毒辅具列表: 'assistiveManage/warehouseList',
    消毒辅具接收: 'assistiveManage/warehousing',
  }),
  requests,
]
