/*
 * Opens the listed screens of each account, on a deliberately slow line, and checks two things:
 * that axe finds no faults, and that the layout hardly shifts while answers arrive. Every account
 * gets its own test, which injects axe once and then goes through its screens one after another.
 * For each screen a fresh counter is put on the window before the route is opened, read together
 * with axe's findings once the page has settled, and left behind by going back. Axe and the
 * counter both live in the window, so opening a route must not load a new document.
 */
import { createRequire } from 'node:module'
import type { AxeResults } from 'axe-core'
import { expect, openRoute, shown, test } from './app'

/** The screens on which each role spends its day. */
const SCREENS = {
  '13800000001': [
    '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/index?careOrderType=1',
    '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/myCustomer/myCustomer?item={"type":"1"}',
    '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/workOrder/workOrder?item={"type":"1"}',
    '/pages/mine/index',
    '/pages/workBench/index',
    '/pages/workBench/taskCalendar/index',
    '/pages/workBench/scoreDetail/index',
  ],
  '13800000003': ['/pages/homeVisit/homeVisitManege/homeVisit-hly/index?careOrderType=1'],
  '13800000005': [
    '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/index',
    '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/workList/index',
    '/pages/assistiveLease/assistiveLeaseManage/components/allCustomer',
    '/pages/myCustomer/myCustomer?custId=50027',
  ],
  '13800000006': [
    '/pages/longCareDropIn/longCareManege/longCareDropIn-dz/index',
    '/pages/workBench/publishTask/index',
    '/pages/workBench/publishTask/indexStandard',
    '/pages/workBench/teamManagement/index',
    '/pages/workBench/teamManagement/userDetail?id=1001&name=林小雅',
  ],
  '13800000007': [
    '/pages/workBench/taskFollowUp/list',
    '/pages/workBench/taskFollowUp/addNewFollowUpList',
    '/pages/workBench/taskFollowUp/addNewFollowUp',
    '/pages/workBench/publishTask/selectStaff',
  ],
  '13800000010': ['/pages/longCareDropIn/longCareManege/longCareDropIn-zjl/index'],
  '13800000011': [
    '/pages/assistiveManage/warehouseList',
    '/pages/assistiveManage/saleRequest/saleRequestList',
  ],
  '13800000012': ['/pages/driverManage/index'],
  '13800000013': [
    '/pages/evaluate/evaluateTaskProjectBased/index',
    '/pages/evaluate/evaluateTaskNoProjectBased/index',
  ],
  '13800000014': [
    '/pages/crmManage/index',
    '/pages/crmManage/crmMyClient/index?type=10',
    '/pages/crmManage/crmAddCustomer/index?type=10',
    '/pages/crmManage/crmDetailCustomer/index?custId=91001',
    '/pages/crmManage/crmFollowUp/index?orderId=91016&type=phoneFollow',
    '/pages/crmManageGeneral/crmTeamManagementGeneral/index',
  ],
}
/**
 * An ES module has no require of its own, so one is made to find the file on disk, whose path the
 * script tag needs.
 */
const axe = createRequire(import.meta.url).resolve('axe-core/axe.min.js')

/** What the kit's own controls lack, and what is only a matter of taste. */
const LEFT_OUT = ['aria-valid-attr-value', 'nested-interactive']

for (const [account, screens] of Object.entries(SCREENS)) {
  test.describe(account, () => {
    // Without the bypass, a content security policy of the page could block the injected script.
    test.use({ account, bypassCSP: true })

    test('screens can be read aloud, and stand still while they load', async ({ page }) => {
      await page.addScriptTag({ path: axe })
      // a line on which answers come one by one
      await page.route('**/api/**', async (route) => {
        // Waits between 100 and 300 ms at random, so answers can overtake each other.
        await new Promise((resolve) => setTimeout(resolve, 100 + Math.random() * 200))
        // Passes the request on to handlers registered earlier, which continuing it would skip.
        await route.fallback()
      })
      for (const screen of screens) {
        await page.evaluate(() => {
          // A new object for each screen: observers of earlier screens keep adding to their own,
          // so a late shift there does not count here.
          const moved = { sum: 0 }
          new PerformanceObserver((list) => {
            for (const entry of list.getEntries() as (PerformanceEntry & { value: number })[])
              moved.sum += entry.value
          }).observe({ type: 'layout-shift' })
          Object.assign(window, { moved })
        })
        await openRoute(page, screen)
        await expect(shown(page).getByText('加载中')).toHaveCount(0)
        // Leaves time for shifts that come just after the last loading text has gone.
        await page.waitForTimeout(1000)
        const { sum, faults } = await page.evaluate(async (disabled) => {
          const { axe, moved } = window as unknown as {
            axe: { run(context: Node, options: object): Promise<AxeResults> }
            moved: { sum: number }
          }
          // Becomes one entry for each rule left out, such as nested-interactive with enabled
          // false. The list is handed over as an argument because this function runs in the
          // browser and cannot see the module's constants.
          const rules = Object.fromEntries(disabled.map((rule) => [rule, { enabled: false }]))
          const { violations } = await axe.run(document, { rules })
          return {
            sum: moved.sum,
            faults: violations.map(
              ({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html.slice(0, 200)).join(' ')}`,
            ),
          }
        }, LEFT_OUT)
        expect(faults, screen).toEqual([])
        // The shifts add up over the whole load: 0.04 and 0.05 make 0.09 and pass, while 0.06 and
        // 0.05 make 0.11 and fail.
        expect(sum, `${screen} moves while it loads`).toBeLessThan(0.1)
        await page.goBack()
      }
    })
  })
}
