import { api } from '@/api'
import { masked, notice } from '@/platform/feedback'
import type { Page } from '@/platform/pages'
import type { Id } from '@/records/codes'

/**
 * Asks whether the position just checked shall become the customer's, after the back end found the stored one
 * different. Once it is changed the page goes back: the order is opened again to sign in. False when the user declines.
 */
export async function correctAddress(
  page: Page,
  { text, lnglat, careOrderId }: { text: string; lnglat: string; careOrderId: Id },
): Promise<boolean> {
  while (await page.ask({ message: text, confirm: '确认', cancel: '取消' })) {
    const answer = await masked('加载中', () => api.common.changeAddr({ lnglat, careOrderId })).catch(
      () => undefined, // the request client has shown its notice; the question stays
    )
    if (answer?.code === 200) {
      void notice('地址修改成功').then(() => page.back())
      return true
    }
    if (answer) notice(answer.msg)
  }
  return false
}
