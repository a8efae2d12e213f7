import { api } from '@/api'
import type { ProjectSignIn } from '@/api/modules/homeVisitHlyHomePage'
import { findPlace, NoPlace, NOT_FOUND } from '@/flows/sign/locate'
import { phoneModel, trace } from '@/flows/sign/trace'
import { useSignStep, type Proof, type SignStep } from '@/flows/sign/useSignStep'
import { PROJECT, type ProjectOrderRow } from '@/records/care/projectOrder'
import type { Id } from '@/records/codes'
import { readDistance } from '@/records/signAnswers'
import { mapPlace } from './mapPlace'
import { hasReached } from './orderState'

export interface VisitSignIn extends SignStep {
  begin(order: Pick<ProjectOrderRow, 'careOrderId' | 'address'>): Promise<void>
}

interface Ways {
  /** Where nothing tells the place, the customer's address goes alone, and the back end decides. */
  onTrust?: boolean
  /** It cannot be signed in now, and the user has read why. */
  refused?: () => void
}

/** Signs the staff in to a visit; `<RelocatePopup :step="signIn" />` is its pop-up. */
export function useVisitSignIn(
  accepted: (careOrderId: Id, by: Proof) => void,
  { onTrust, refused }: Ways = {},
): VisitSignIn {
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

  async function placeOnTrust(): Promise<Partial<ProjectSignIn>> {
    const place = await findPlace({ wait: 10_000 }).catch(() => undefined)
    signInAddr = place?.address || home
    return { signInLnglat: place?.lnglat ?? '' }
  }

  async function placeOnMap(): Promise<Partial<ProjectSignIn>> {
    signInAddr = home
    const place = await mapPlace()
    if (place.kind === 'no fix') throw new NoPlace(NOT_FOUND)
    if (place.kind === 'found') {
      signInAddr = place.address || home
      return { implStatus: 1, signInLnglat: place.lnglat, positioningSign: false }
    }
    trace('', '[签到] 签到高德地图调用失败', String(careOrderId), phoneModel())
    return { implStatus: 1, signInLnglat: '' }
  }

  const step = useSignStep({
    maskText: '发起签到中',
    locate: onTrust ? placeOnTrust : placeOnMap,
    isStandIn: ({ signInLnglat }) => !signInLnglat,
    check: send,
    photo: (signInPng) => send({ signInPng }),
    read: readDistance,
    holds: () => hasReached(careOrderId, PROJECT.signedIn),
    accepted: (by) => accepted(careOrderId, by),
    refused() {
      step.relocating = false
      refused?.()
    },
  })

  function begin(order: Parameters<VisitSignIn['begin']>[0]) {
    careOrderId = order.careOrderId!
    home = order.address ?? ''
    return step.start()
  }

  return Object.assign(step, { begin })
}
