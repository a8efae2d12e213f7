import { api } from '@/api'
import { takeStep } from '@/flows/steps/takeStep'
import { notice } from '@/platform/feedback'
import type { Page } from '@/platform/pages'
import type { Id } from '@/records/codes'

/**
 * Asks whether the position just checked shall become the customer's, after the back end found the stored one
 * different. True once it is changed and the user has read so: the order is opened again to sign in. False when the user
 * declines.
 */
export async function correctAddress(
  page: Page,
  { text, ...address }: { text: string; lnglat: string; careOrderId: Id },
): Promise<boolean> {
  while (await page.ask({ message: text, confirm: '确认', cancel: '取消' })) {
    const outcome = await takeStep({ send: () => api.common.changeAddr(address), maskText: '加载中' })
    if (outcome !== 'done') continue
    await notice('地址修改成功')
    return true
  }
  return false
}
