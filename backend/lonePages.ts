/*
 * Builds one menu folder whose children lead straight to screens, with the query parameters those
 * screens are opened with. Most paths are fixed text; the one for changing a device takes its ids
 * from a work order in the leasing book.
 */
import type { MenuItem } from '../src/records/menuItem.ts'
import type { World } from './core.ts'
import { leasingBook } from './leasing/book.ts'

const CARE = 'pages/longCareDropIn/longCareManege'
const LEASE = 'pages/assistiveLease/assistiveLeaseManage'

/** Screens that no other one opens: the service may name them in its menus, and the sample account with every menu has them. */
export function lonePages(world: World): MenuItem[] {
  // Takes the first order of type 2 with status 3. The optional reads in the path below let the
  // menu be built even when no order matches.
  const executed = world
    .use(leasingBook)
    .workOrders.find(({ workOrderType, implStatus }) => workOrderType === '2' && implStatus === '3')
  const pages: [menuName: string, path: string][] = [
    ['客户搜索', `${CARE}/longCareDropIn-hly/customerPage/components/customer-search`],
    ['未开始客户', `${CARE}/longCareDropIn-zjl/noStart/index?city=上海市&cityId=310000&tabCurrent=1`],
    ['本月新增', `${LEASE}/components/searchQuery?type=1`],
    ['本月取消', `${LEASE}/components/searchQuery?type=2`],
    ['逾期用户', `${LEASE}/components/searchQuery?type=3`],
    ['异常用户', `${LEASE}/components/searchQuery?type=4`],
    ['逾期客户', `${LEASE}/assistiveLease-zjl/over-customers/index`],
    ['城市门店', `${LEASE}/assistiveLease-csfzr/goToList?tmpZoneId=320500`],
    ['逾期说明', `${LEASE}/assistiveLease-sps/overdueWarning/overdueExplain?custId=50002&workOrderType=1`],
    [
      '更换辅具',
      `pages/configurationManage/workOder/changeAssistive?workOrderId=${executed?.workOrderId}&custId=${executed?.custId}`,
    ],
    ['工作台', 'pages/workBench/index'],
    ['待审核', 'pages/workBench/taskReview/index'],
    ['个人信息', 'pages/mine/index'],
    ['任务', 'pages/task/index'],
  ]
  const icon = '/api/image/report'
  // Ids follow the position in the list, from 9501 to 9514 for the fourteen pages, next to 9500
  // for the folder. Inserting a page in the middle shifts the ids of those after it, so add new
  // ones at the end to keep them stable.
  const children = pages.map(([menuName, path], index) => ({ menuId: 9501 + index, menuName, path, icon }))
  return [{ menuId: 9500, menuName: '没有入口的页面', path: '', icon, children }]
}
