import { onScopeDispose } from 'vue'
import { keepDisplayOn } from '@/platform/display'
import { notice } from '@/platform/feedback'
import { messaging, type QuitReason } from '@/platform/messaging'
import { usePage } from '@/platform/pages'

/** What the user reads when a call has ended, behind the name of who left it. */
export type Farewells = Partial<Record<QuitReason, (name: string) => string>>

export const DISCONNECTED = (name: string) => `${name}网络异常`

/**
 * The call that a screen is about, and its two sides. The screen closes once the service tells that somebody has left;
 * without a call it has nothing to stay for.
 */
export function useCall(farewells: Farewells) {
  const page = usePage()
  const call = messaging.currentCall()
  const isOwn = ({ id }: { id: string }) => id === messaging.user?.id
  const sides = () => (call ? [call.caller, call.callees[0]!] : [])

  onScopeDispose(
    messaging.onQuit(({ user, reason }) => {
      void notice(farewells[reason]?.(isOwn(user) ? '' : user.name))
      void page.back()
    }),
  )
  onScopeDispose(keepDisplayOn())
  if (!call) void page.back()

  return {
    call,
    self: () => sides().find(isOwn),
    friend: () => sides().find((side) => !isOwn(side)),
  }
}
