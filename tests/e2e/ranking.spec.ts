/** A store's month: its competitors are entered, and it ranks among them. */
import { monthBefore, type SysCompany } from '../../src/records/ranking/sysDeptExt.ts'
import { stores } from '../../backend/regions.ts'
import { call, expect, loseAnswer, openRoute, shown, test } from './app'
import { doubleTap } from './hands'

test.use({ account: '13800000006' })

test('competitors are named on a weak line, entered, copied from the month before, and rank beside the store', async ({
  page,
}) => {
  const button = (name: string) => shown(page).getByRole('button', { name, exact: true })
  const store = '静安福寿站'
  await openRoute(page, '/pages/workBench/storeRanking/index')
  const card = (name: string) => shown(page).getByRole('button').filter({ hasText: name }).first()
  await card(store).tap()
  await button('一键复制上次数据').tap()
  await page.getByRole('button', { name: '复制', exact: true }).tap()
  await expect(page.getByText('无上月数据')).toBeVisible()

  await shown(page).getByText('添加数据').tap()
  await shown(page).getByText('请选择公司名称').tap()
  const add = async (name: string) => {
    await button('新建公司').tap()
    await shown(page).getByPlaceholder('请输入公司名称').fill(name)
    await button('确定').tap()
  }
  // nobody can tell what has become of the first one: the second is stored all the same
  await page.route('**/sysCompany/add', loseAnswer, { times: 1 })
  await page.route('**/sysCompany/getList', (route) => route.abort())
  await add('同心护理')
  await expect(page.getByText('还不知道是否成功')).toBeVisible({ timeout: 15_000 })
  await page.unroute('**/sysCompany/getList')
  await button('取消').tap()
  await add('长乐护理')
  await expect(shown(page).getByText('同心护理')).toBeVisible()
  await shown(page).getByText('长乐护理').tap()

  await shown(page).getByPlaceholder('请输入长护有效客户（护理上门）数量').last().fill('500')
  await shown(page).getByPlaceholder('请输入长护医保结算金额（元）').last().fill('90000')
  await shown(page).getByText('添加数据').tap()
  await shown(page).getByText('请选择公司名称').tap()
  await shown(page).locator('.choice', { hasText: '长乐护理' }).tap()
  await button('提交').tap()
  await expect(page.getByText('长乐护理填写了两次，请移除一项')).toBeVisible()
  await button('移除').last().tap()
  // another month would take this along
  await shown(page).getByRole('button', { name: store }).tap()
  await shown(page).getByRole('dialog').getByText('静安康宁站', { exact: true }).tap()
  await page.getByRole('button', { name: '取消', exact: true }).last().tap()
  // a colleague has entered the month meanwhile
  const { storeId: deptId, zoneId } = stores.find(({ storeName }) => storeName === store)!
  const { data } = await call<{ data: SysCompany[] }>(page, '/system/sysCompany/getList', { deptId })
  const sysDeptExts = [{ ...data[0], zoneId, type: '20', careCustomerNum: '7' }]
  await call(page, '/system/sysDeptExt/submit', { deptId, time: `${monthBefore()}-01`, sysDeptExts })
  await button('提交').tap()
  await page.getByRole('button', { name: '先不提交' }).tap()
  await doubleTap(button('提交'))
  await page.getByRole('button', { name: '仍然提交' }).tap()
  await expect(card(store)).toContainText('长护有效人数排名：2')

  await openRoute(page, '/pages/ranking/ranking')
  await button('上海市').tap()
  await button('静安区').tap()
  await button(store).tap()
  await expect(shown(page).locator('article')).toContainText(['长乐护理有效人数：500人', store])
  await expect(shown(page)).toContainText(monthBefore())
  await button('医保结算金额排名').tap()
  await expect(shown(page)).toContainText('长乐护理医保结算：90000元')
})
