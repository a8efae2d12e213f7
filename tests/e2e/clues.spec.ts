/** A sales person's clue, from the first call to the correction of what was entered. */
import type { Page } from '@playwright/test'
import { expect, loseAnswer, openRoute, shown, test } from './app'
import { choose, doubleTap, phonePhoto } from './hands'

const CLUES = '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/clue'

/**
 * Looks in the top page alone, as the pages underneath stay in the document and can have buttons
 * of the same name.
 */
const button = (page: Page, name: string) => shown(page).getByRole('button', { name })

/** The step before has led to a page. */
const arrives = (page: Page, name: string) =>
  expect(shown(page)).toHaveAttribute('data-route', new RegExp(`clue/${name}$`))

/** Chooses in the fields named, one after another. */
async function select(page: Page, choices: [field: string | number, choice: string][]) {
  for (const [field, choice] of choices) {
    // A text finds a field by what it shows at the moment, such as its placeholder, which is gone
    // once something is chosen. A field that is chosen again, or one of several with the same
    // placeholder, is therefore named by its position, counted from 0.
    const fields = shown(page).locator('.box .text')
    await (typeof field === 'number' ? fields.nth(field) : fields.filter({ hasText: field })).tap()
    await shown(page).getByRole('button', { name: choice, exact: true }).tap()
    await expect(shown(page).locator('.van-popup').filter({ visible: true })).toHaveCount(0)
  }
}

async function enter(page: Page, facts: Record<string, string>) {
  for (const [label, text] of Object.entries(facts)) await shown(page).getByLabel(label).fill(text)
}

test.describe('of leasing', () => {
  test.use({ account: '13800000005' })

  test('is entered, assigned, followed up with a photo, corrected and found in the history', async ({
    page,
  }) => {
    await openRoute(page, `${CLUES}/clueList`)
    await button(page, '新增需求').tap()
    await arrives(page, 'addClue')
    // Two things are wrong at once: the sex is missing and the telephone number has ten digits
    // instead of eleven. The missing field has to be reported first, the number after that is
    // mended.
    await enter(page, { 姓名: '成秀英', 联系电话: '1391234567', 年龄: '79', 居住地址: '康宁路2号' })
    await button(page, '提交并分配').tap()
    await expect(page.getByText('请填写必填项')).toBeVisible()
    await select(page, [['请选择性别', '女']])
    await button(page, '提交并分配').tap()
    await expect(page.getByText('请输入正确的手机号')).toBeVisible()
    await enter(page, { 联系电话: '13912345678' })
    await button(page, '提交并分配').tap()

    await arrives(page, 'consultantAssignment')
    const road: [number, string][] = [
      [0, '上海市'],
      [1, '市辖区'],
      [2, '静安区'],
      [3, '静安康宁站'],
      [4, '陈立'],
    ]
    await select(page, road)
    // Another station has to clear the person chosen before, which the message about the missing
    // person proves. `road.slice(3)` then repeats just the last two steps, station and person,
    // since the region still stands.
    await select(page, [[3, '静安福寿站']])
    await button(page, '确认').tap()
    await expect(page.getByText('请选择人员！！')).toBeVisible()
    await select(page, road.slice(3))
    await page.route('**/bizCustomerClue/add', loseAnswer)
    // Tapped twice, and with the first answer handled by `loseAnswer`, the clue may still be
    // entered just once. The count of one article in the history further down checks that.
    await doubleTap(button(page, '确认'))
    await expect(page.getByText('新增需求成功')).toBeVisible()
    // What was entered is kept in local storage on the way to the assignment and has to be gone
    // after success.
    expect(await page.evaluate(() => localStorage.getItem('addClueInfo'))).toBeNull()

    await arrives(page, 'addClue')
    await expect(shown(page).getByLabel('姓名')).toHaveValue('成秀英')
    await page.goBack()

    // A locator searches anew at each use, so the same constant shows the entry before the
    // follow-up and, after it, the new grade and remark.
    const clue = shown(page).getByRole('article').filter({ hasText: '成秀英' })
    await expect(clue).toContainText(/未设置回访时间.*暂无回访记录/s)
    await clue.getByRole('button', { name: '回访记录' }).tap()
    await arrives(page, 'clueVisitRegistration')
    await shown(page).getByPlaceholder('请输入本次回访备注').fill('想先试用坐便椅')
    await select(page, [['请选择', 'B']])
    await button(page, '设置提醒').tap()
    await button(page, '设置提醒时间').tap()
    await button(page, '确定').tap()
    await button(page, '确认').tap()
    const photo = await phonePhoto(page)
    await choose(page, () => button(page, '添加照片').tap(), photo)
    // Comes right after the choice of the photo, while it is still uploading, and has to be
    // refused. The next try waits until no 上传中 is left.
    await button(page, '提交').tap()
    await expect(page.getByText('请等待照片上传完成！！')).toBeVisible()
    await expect(shown(page).getByText('上传中')).toHaveCount(0)
    await page.route('**/followUpAdd', loseAnswer)
    await button(page, '提交').tap()
    await expect(page.getByText('提交成功')).toBeVisible()
    await expect(clue).toContainText(/B.*\d回访.*想先试用坐便椅/s)

    await button(page, '新增需求').tap()
    await button(page, '新增历史').tap()
    await arrives(page, 'addHistory')
    const entered = shown(page).getByRole('article').filter({ hasText: '成秀英' })
    await expect(entered).toHaveCount(1)
    await entered.getByText('成秀英').tap()
    await expect(shown(page).getByLabel('联系电话')).toBeDisabled()
    await enter(page, { 姓名: '程秀英' })
    // Going back with an unsaved change brings up a question; 留下 keeps the form and the new name,
    // which is then submitted.
    await page.goBack()
    await shown(page).getByRole('button', { name: '留下' }).tap()
    await page.route('**/bizCustomerClue/edit', loseAnswer)
    await button(page, '提交').tap()
    await expect(page.getByText('修改成功')).toBeVisible()
    await page.goBack()
    await expect(shown(page).getByRole('article').first()).toContainText(/程秀英女79岁/)
  })

  test('is left in doubt, and the next one is not taken for it', async ({ page }) => {
    // While it is true, the history cannot be read. It turns true as soon as the answer to the
    // first clue is lost, so the app has no way to find out whether that clue arrived and has to
    // say so.
    let isLineDown = false
    await page.route('**/queryHistory', (route) => (isLineDown ? route.abort() : route.continue()))
    await openRoute(page, `${CLUES}/addClue`)
    await enter(page, { 姓名: '成秀英', 联系电话: '13912345678', 年龄: '79' })
    await select(page, [['请选择性别', '女']])
    // With this tapped a station is enough in the assignment, and no person has to be chosen.
    await shown(page).getByText('是否本人跟进').tap()
    const assign = async () => {
      await button(page, '提交并分配').tap()
      await arrives(page, 'consultantAssignment')
      await select(page, [['请选择', '静安康宁站']])
      await button(page, '确认').tap()
    }
    await page.route('**/bizCustomerClue/add', (route) => loseAnswer(route).then(() => (isLineDown = true)), {
      times: 1,
    })
    await assign()
    await expect(page.getByText('还不知道是否成功')).toBeVisible({ timeout: 20_000 })
    await page.goBack()
    await button(page, '离开').tap()
    isLineDown = false

    // Age and sex are still in the form from the first clue. A different name and number make this
    // a new one, which must be sent and not be taken for the one in doubt.
    await enter(page, { 姓名: '程大明', 联系电话: '13912345679' })
    await assign()
    await expect(page.getByText('新增需求成功')).toBeVisible()
  })
})

// Sets no account of its own, so it runs with the default one and starts from another list than
// the clues of leasing.
test('a nurse’s clue goes to long-term care, and nobody else’s is mended in its place', async ({ page }) => {
  await openRoute(page, '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/newAddList/clueList')
  await button(page, '新增需求').tap()
  await arrives(page, 'addClue')
  await enter(page, { 姓名: '成秀英', 联系电话: '13912345678', 年龄: '79' })
  await select(page, [['请选择性别', '女']])
  await shown(page).getByText('是否本人跟进').tap()
  await button(page, '提交并分配').tap()
  await arrives(page, 'consultantAssignment')
  await select(page, [['请选择', '静安康宁站']])
  await button(page, '确认').tap()
  await arrives(page, 'addClue')

  await button(page, '新增历史').tap()
  await arrives(page, 'addHistory')
  await shown(page).getByText('成秀英').tap()
  // The age shows that the facts of the nurse's own clue were loaded. The entry opened next
  // belongs to somebody else and has to come without a button to submit.
  await expect(shown(page).getByLabel('年龄')).toHaveValue('79')
  await page.goBack()
  await shown(page).getByText('潘翠芬').tap()
  await expect(shown(page).getByText('不能在这里修改')).toBeVisible()
  await expect(button(page, '提交')).toHaveCount(0)
})
