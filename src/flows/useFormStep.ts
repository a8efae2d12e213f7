import type { ApiResult } from '@/utils/request'
import { carryOut } from './carryOut'
import { tellSent } from './sentForm'

/**
 * `carryOut` for a whole form, which can still be changed when no answer came: `holds` gets what was sent, and the closing
 * notice says when that is not what the form says now. `done` leads on after the notice. For the `run` of `useSubmitLock`.
 *
 *   const send = useFormStep({ send: api.appConfig.submit, holds: isBooked, done: () => page.back() })
 *   const submit = () => run(async () => send(order()))
 */
export function useFormStep<Form extends object>({
  send,
  holds,
  done,
  doneText = () => '提交成功',
  maskText = '加载中',
}: {
  send: (form: Form) => Promise<ApiResult>
  holds: (sent: Form) => Promise<boolean | undefined>
  done: () => unknown
  doneText?: (sent: Form) => string
  maskText?: string
}) {
  let sent: Form | undefined
  return async (form: Form) => {
    const outcome = await carryOut({
      maskText,
      send: () => send((sent = form)),
      holds: async () => (sent ? holds(sent) : false), // another step of the page can be in doubt
      byAnyone: true, // a colleague's form can look like this one
    })
    if (outcome !== 'done') return false
    void tellSent(sent!, form, doneText(sent!)).then(done)
    return true
  }
}
