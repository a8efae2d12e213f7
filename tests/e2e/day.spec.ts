/** The README's day in the company: one wheelchair goes through everybody's hands. */
import type { Page } from '@playwright/test'
import { card, expect, openRoute, shown, test } from './app'
import { choose, holdCode, phonePhoto } from './hands'
import { drawSignature, scanUnits } from './visits'

test.use({ account: '13800000005' })

const WORK_LIST = '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/workList/index'
const CUSTOMER = '严福根'

const button = (page: Page, name: string | RegExp) => shown(page).getByRole('button', { name })

async function select(page: Page, field: string | RegExp, option: string) {
  await button(page, field).first().tap()
  await shown(page).getByRole('dialog').getByText(option, { exact: true }).tap()
}

/** A signature and a photo, as every hand-over has them. */
async function prove(page: Page, signer: string) {
  await drawSignature(page, signer)
  await choose(page, () => button(page, '添加照片').first().tap(), await phonePhoto(page))
  await expect(shown(page).getByText('上传中')).toHaveCount(0)
}

async function answerSurvey(page: Page) {
  const answer = (text: string) => shown(page).getByText(text, { exact: true }).tap()
  for (const part of [
    ['子女', '洗澡'],
    ['辅具租赁', '每周一次'],
  ]) {
    for (const text of part) await answer(text)
    await button(page, '下一步').tap()
  }
  for (const [index, text] of ['严立新', '13600250011'].entries())
    await shown(page).getByRole('textbox').nth(index).fill(text)
  await button(page, /请选择/).tap()
  await button(page, '确定').tap()
  await button(page, '提交').tap()
  await expect(page.getByText('提交成功')).toBeVisible()
}

test('a wheelchair is asked for, driven, used, taken back and disinfected', async ({
  page: adapter,
  colleague,
}) => {
  test.slow() // it has five people's work in it
  await openRoute(adapter, `${WORK_LIST}?tagType=2`)
  await card(adapter, CUSTOMER).getByRole('button', { name: '销售申请' }).tap()
  await select(adapter, /请选择配送点/, '康宁路配送点')
  await button(adapter, '提交').tap()
  await shown(adapter).getByRole('radio', { name: '申请中' }).tap()
  await expect(card(adapter, CUSTOMER)).toBeVisible()

  // the office grants it and the warehouse packs it as soon as the driver looks
  const driver = await colleague('13800000012')
  await driver.getByText('司机管理').tap()
  const number = (await card(driver, '康宁路配送点').first().textContent())!.match(/CK\d+/)![0] // the newest one
  await card(driver, number).getByRole('button', { name: '取货' }).tap()
  const [wheelchair] = await scanUnits(driver)
  await button(driver, '取货').tap()
  await shown(driver).getByRole('tab', { name: '配送中' }).tap()
  await card(driver, number).getByRole('button').last().tap()
  await scanUnits(driver)
  await prove(driver, '站长/站长助理签字')
  await button(driver, '确认送达').tap()
  await expect(driver.getByText('确认送达成功')).toBeVisible()

  await shown(adapter).getByRole('radio', { name: '待领用' }).tap()
  await card(adapter, CUSTOMER).getByRole('button', { name: '领用' }).tap()
  await holdCode(adapter, wheelchair!)
  await button(adapter, '扫码添加租赁类辅具').tap()
  await expect(shown(adapter).getByText(wheelchair!)).toBeVisible()
  await button(adapter, '确认领用').tap()

  await shown(adapter).getByRole('radio', { name: '待执行' }).tap()
  await card(adapter, CUSTOMER).getByRole('button', { name: '执行' }).tap()
  await prove(adapter, '用户签字')
  await button(adapter, '提交').tap()
  await expect(adapter.getByText('提交成功')).toBeVisible()
  await button(adapter, '签退').tap()
  await adapter.getByRole('button', { name: '进入' }).tap() // after the first configuration: what else is needed
  await answerSurvey(adapter)

  // months later it is needed no longer
  await openRoute(adapter, '/pages/myCustomer/myCustomer?custId=50011')
  await button(adapter, '回收报备').tap()
  await button(adapter, /请选择时间/).tap()
  await button(adapter, '确定').tap()
  await shown(adapter).getByText('是', { exact: true }).tap()
  await button(adapter, '确认').tap()
  await expect(adapter.getByText('预约时间成功')).toBeVisible()
  await openRoute(adapter, `${WORK_LIST}?tagType=3`)
  await card(adapter, CUSTOMER).getByRole('button', { name: '执行' }).tap()
  await button(adapter, '扫码回收').tap()
  await expect(shown(adapter).locator('.device', { hasText: wheelchair })).toContainText('已扫码')
  await drawSignature(adapter)
  await button(adapter, '提交').tap()
  await expect(adapter.getByText('提交成功')).toBeVisible()
  await button(adapter, '签退').tap()
  await expect(adapter.getByText('签退成功')).toBeVisible()

  await shown(driver).getByRole('tab', { name: /^回收/ }).tap()
  await shown(driver).getByRole('tab', { name: /^待/ }).tap()
  await card(driver, CUSTOMER).getByRole('button', { name: '取货' }).tap()
  await scanUnits(driver)
  await drawSignature(driver, '送货员签字')
  await button(driver, '取货').tap()
  await shown(driver).getByRole('tab', { name: /中/ }).tap()
  await card(driver, CUSTOMER).getByRole('button').last().tap()
  await scanUnits(driver)
  await drawSignature(driver, button(driver, /签字/))
  await button(driver, '确认送达').tap()
  await expect(driver.getByText('确认送达成功')).toBeVisible()

  const keeper = await colleague('13800000011')
  await keeper.getByText('仓库管理').tap()
  await keeper.getByText('消毒辅具列表').tap()
  await expect(shown(keeper).getByText(wheelchair!)).toBeVisible()
  await holdCode(keeper, wheelchair!)
  await button(keeper, '扫码消毒').tap()
  await button(keeper, '扫码添加租赁类辅具').tap()
  await choose(keeper, () => button(keeper, '添加照片').tap(), await phonePhoto(keeper))
  await expect(shown(keeper).getByText('上传中')).toHaveCount(0)
  await button(keeper, '提交').tap()
  await expect(keeper.getByText('提交成功')).toBeVisible()
  await button(keeper, '消毒完成').tap()
  await expect(shown(keeper).getByText(wheelchair!)).toBeVisible()
})
