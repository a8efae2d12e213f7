import { api } from '@/api'
import { NoPlace } from '@/flows/sign/locate'
import { phoneModel, trace } from '@/flows/sign/trace'
import { useSignStep, type SignStep } from '@/flows/sign/useSignStep'
import type { OrderStart } from '@/flows/sign/useTrainingSignIn'
import { usePage } from '@/platform/pages'
import { PROJECT, type ProjectOrderRow } from '@/records/care/projectOrder'
import { mapPlace } from './mapPlace'
import { hasReached } from './orderState'
import { readVisitCheck } from './readVisitCheck'
import { VISIT_PAGES } from './visitPages'
import { signInByFix } from './signInByFix'

/** Signs a trainer in to a visit from a list; `<RelocatePopup :step="signIn" />` is its pop-up. */
export function useVisitSignIn(
  start: OrderStart,
): SignStep & { begin(order: ProjectOrderRow): Promise<unknown> } {
  const page = usePage()
  let careOrderId: ProjectOrderRow['careOrderId'] = ''
  /** The customer's, until the map tells another. */
  let signInAddr = ''

  const send = (proof: object) =>
    api.homeVisitHlyHomePage.checkPosition({
      careOrderId: careOrderId!,
      careOrderStatus: PROJECT.signedIn,
      signInAddr,
      ...proof,
    })

  const step = useSignStep({
    maskText: '发起签到中',
    async locate() {
      const place = await mapPlace()
      if (place.kind === 'no fix') throw new NoPlace('手机没有找到当前位置')
      if (place.kind !== 'found') {
        trace('', '[签到] 签到高德地图调用失败', String(careOrderId), phoneModel())
        return { signInLnglat: '' }
      }
      signInAddr = place.address
      return { signInLnglat: place.lnglat, positioningSign: false }
    },
    check: (place) => send({ implStatus: 1, ...place }),
    photo: (signInPng) => send({ signInPng }),
    read: readVisitCheck,
    holds: () => hasReached(careOrderId!, PROJECT.signedIn)(),
    accepted: () => page.openPage(VISIT_PAGES.choice, { careOrderId }),
  })

  async function begin(order: ProjectOrderRow) {
    careOrderId = order.careOrderId
    signInAddr = order.address ?? ''
    if (start !== 'workOrders') return step.start()
    const outcome = await signInByFix({ careOrderId: careOrderId!, address: signInAddr })
    if (outcome === 'done') page.openPage(VISIT_PAGES.training, { careOrderId, disabled: 0 })
  }

  return Object.assign(step, { begin })
}
