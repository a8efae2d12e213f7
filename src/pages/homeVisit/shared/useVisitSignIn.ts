import { api } from '@/api'
import type { ProjectSignIn } from '@/api/modules/homeVisitHlyHomePage'
import { NoPlace } from '@/flows/sign/locate'
import { phoneModel, trace } from '@/flows/sign/trace'
import { useSignStep, type SignStep } from '@/flows/sign/useSignStep'
import { PROJECT, type ProjectOrderRow } from '@/records/care/projectOrder'
import type { Id } from '@/records/codes'
import { mapPlace } from './mapPlace'
import { hasReached } from './orderState'
import { readVisitCheck } from './readVisitCheck'

export interface VisitSignIn extends SignStep {
  begin(order: Pick<ProjectOrderRow, 'careOrderId' | 'address'>): Promise<void>
}

/** Signs the staff in to a visit; `<RelocatePopup :step="signIn" />` is its pop-up. */
export function useVisitSignIn(accepted: (careOrderId: Id) => void): VisitSignIn {
  let careOrderId: Id
  let home: string
  /** The customer's address, unless the map tells another: each attempt begins with it anew. */
  let signInAddr: string

  const send = (proof: Partial<ProjectSignIn>) =>
    api.homeVisitHlyHomePage.checkPosition({
      careOrderId,
      careOrderStatus: PROJECT.signedIn,
      signInAddr,
      ...proof,
    })

  const step = useSignStep({
    maskText: '发起签到中',
    async locate() {
      signInAddr = home
      const place = await mapPlace()
      if (place.kind === 'no fix') throw new NoPlace('手机没有找到当前位置')
      if (place.kind === 'found') {
        signInAddr = place.address
        return { signInLnglat: place.lnglat, positioningSign: false as const }
      }
      trace('', '[签到] 签到高德地图调用失败', String(careOrderId), phoneModel())
      return { signInLnglat: '' }
    },
    check: (place) => send({ implStatus: 1, ...place }),
    photo: (signInPng) => send({ signInPng }),
    read: readVisitCheck,
    holds: () => hasReached(careOrderId, PROJECT.signedIn),
    accepted: () => accepted(careOrderId),
  })

  function begin(order: Parameters<VisitSignIn['begin']>[0]) {
    careOrderId = order.careOrderId!
    home = order.address ?? ''
    return step.start()
  }

  return Object.assign(step, { begin })
}
