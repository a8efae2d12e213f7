/** What comes before a nursing service: sign-in, vital signs, photos and the plan. */
import type { Route } from '@playwright/test'
import { expect, test } from './app'
import { enterVitals, openOrder, takePhoto } from './visits'

test('a visit without a plan goes from the vital signs to its execution', async ({ page }) => {
  await openOrder(page, 'vitalSignsDetection', '刘德顺')
  await expect(page.getByText('签到成功')).toBeVisible()
  await enterVitals(page, '25')

  await page.goBack()
  await openOrder(page, 'vitalSignsDetection', '刘德顺')
  await expect(page.locator('input[name=temperature]')).toHaveValue('36.5')

  const next = page.getByRole('button', { name: '下一步' })
  await next.tap()
  await expect(page.getByText('请上传服务前照片').last()).toBeVisible()
  const goOnTooEarly = async (route: Route) => {
    await next.tap()
    await expect(page.getByText('照片还在上传，还不能提交！')).toBeVisible()
    await route.continue()
  }
  await page.route('**/uploadOrderPhoto', goOnTooEarly, { times: 1 })
  await takePhoto(page, page.locator('.card', { hasText: '上传图片' }))
  await next.tap()
  const abnormal = page.locator('.van-popup', { hasText: '客户呼吸值超出正常范围' })
  await takePhoto(page, abnormal)
  await abnormal.getByRole('button', { name: '继续服务' }).tap()

  await page.getByRole('radio', { name: '月计划2' }).tap()
  await page.getByRole('button', { name: '选择该计划' }).tap()
  await expect(page.getByText('护理上门/上门执行')).toBeVisible()
  await expect(page.getByRole('button', { name: '提交' })).toBeVisible()
})
