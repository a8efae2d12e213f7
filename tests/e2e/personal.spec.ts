import { expect, loseAnswer, openPages, openRoute, shown, test } from './app'

test('an account is added and switched to; nothing of the one before is left', async ({ page }) => {
  await page.evaluate(() => localStorage.setItem('AiChatData', JSON.stringify('[]')))
  await openRoute(page, '/pages/accountManagement/index')
  await shown(page).getByRole('button', { name: '新增账号' }).tap()
  await shown(page).getByPlaceholder('请输入账号').fill('13800000002')
  await shown(page).getByPlaceholder('请输入密码').fill('Orvanta2027')
  await shown(page).getByRole('button', { name: '登 录' }).tap()
  await shown(page).getByRole('button', { name: '何静' }).tap()
  await expect(page.getByText('切换账号成功')).toBeVisible()
  expect(await openPages(page)).toEqual(['pages/index/index'])
  const kept = await page.evaluate(() => ({ ...localStorage }))
  expect(kept).toMatchObject({ uid: '"1002"', nickName: '"何静"', roleKey: '"care_hlpxs"' })
  expect(kept.AiChatData).toBeUndefined()
  expect(Object.keys(JSON.parse(kept.accountManagement!))).toEqual(['1001', '1002'])
})

test.describe('nobody is logged in', () => {
  test.use({ account: '' })

  test('a forgotten password is replaced, also where a phone number has two accounts', async ({ page }) => {
    const field = (hint: string) => shown(page).getByPlaceholder(hint)
    await page.evaluate(() => localStorage.setItem('tenantId', '"4"')) // the phone knows whose staff it serves
    await page.getByText('忘记密码?').tap()
    await field('请输入手机号').fill('13800000018')
    await page.getByText('获取验证码').tap()
    await expect(page.getByText('验证码发送成功')).toBeVisible()
    await field('请输入验证码').fill('246810')
    for (const [index, text] of ['Neu12345', 'Neu12345'].entries())
      await field('请输入密码').nth(index).fill(text)
    await shown(page).getByRole('button', { name: '修改密码' }).tap()
    await field('请输入账号').fill('13800000019')
    const sent = page.waitForRequest('**/center/updatePwd')
    await shown(page).getByRole('button', { name: '修改密码' }).tap()
    expect((await sent).postDataJSON()).toMatchObject({ userName: '13800000019', tenantId: '4' })
    await page.locator('[data-route="pages/login/index"]:not([inert])').waitFor()
    await field('请输入账号').fill('13800000019')
    await field('请输入密码').fill('Neu12345')
    await page.getByText('已阅读并同意').tap()
    await page.getByRole('button', { name: '登 录' }).tap()
    await page.locator('[data-route="pages/index/index"]').waitFor()
  })
})

test('a skill whose answer was lost is neither stored twice nor taken for the next entry', async ({
  page,
}) => {
  const write = async (section: number, name: string) => {
    await shown(page).getByText('添加', { exact: true }).nth(section).tap()
    await shown(page).getByPlaceholder('请输入').first().fill(name)
  }
  const save = shown(page).getByRole('button', { name: '保存' })
  await openRoute(page, '/pages/mine/myFiles/index')
  await page.route(
    '**/sysUserProfileDetail/saveOrUpdate',
    async (route) => {
      await page.route('**/queryMyProfile', (reading) => reading.abort())
      await loseAnswer(route)
    },
    { times: 1 },
  )
  await write(0, '导尿护理')
  await save.tap()
  await expect(page.getByText('还不知道是否成功')).toBeVisible({ timeout: 15_000 })
  await page.unroute('**/queryMyProfile')
  await page.goBack()
  await page.getByRole('button', { name: '离开' }).tap()

  await write(2, '护士执业证')
  await save.tap()
  await expect(shown(page).getByText('护士执业证')).toBeVisible()
  await write(0, '导尿护理')
  await expect(page.getByText('上一次已经提交成功')).toBeVisible()
  await page.getByRole('button', { name: '返回', exact: true }).last().tap()
  await expect(shown(page).getByText('导尿护理')).toHaveCount(1)
})
