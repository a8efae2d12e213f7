import { notice } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { $storage } from '@/platform/storage'
import { useContact } from './useContact'

/**
 * Calls whose recording is handed in later. A phone records them only once it has been set up for that, so the first tap on
 * a number tells how, on whatever page it is.
 *
 *   const guide = useCallRecordingGuide()
 *   <button class="link" @click="guide.call(customer.phone)">
 *   <button aria-label="通话录音设置" @click="guide.show()">
 */
export function useCallRecordingGuide() {
  const page = usePage()
  const contact = useContact()

  async function show() {
    const message = '为确保录音正常，请在设置中点击"通话录音"进行录音权限设置'
    if (await page.ask({ title: '操作指引', message, only: true, confirm: '确定' }))
      void notice('无法跳转，请手动设置', { ms: 4000 })
  }

  function call(number?: string) {
    if ($storage.get('isRemindRecording')) return contact.call(number)
    $storage.set('isRemindRecording', true)
    void show()
  }
  return { call, show }
}
