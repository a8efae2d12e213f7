import { api } from '@/api'
import { hasReached } from '@/flows/care/hasReached'
import { findPlace } from '@/flows/sign/locate'
import { doorPlatePhoto, useSignStep } from '@/flows/sign/useSignStep'
import { tellOutcome } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { SIGNED_IN } from '@/records/care/careOrder'
import type { Id } from '@/records/codes'
import { readSignIn } from '@/records/signAnswers'

/** Signs the nurse in before the vital signs are taken. */
export function useVisitSignIn({
  careOrderId,
  careCustId,
  isBooked,
  signedIn,
}: {
  careOrderId: Id
  careCustId: Id
  /** A list that was older can have led here to sign in once more. */
  isBooked: () => boolean
  signedIn: () => void
}) {
  const page = usePage()
  return useSignStep({
    maskText: '发起签到中',
    locate: findPlace,
    check: ({ address: signInAddr, lnglat: signInLnglat }) =>
      api.execute.checkPosition({
        careCustId,
        careOrderId,
        implStatus: SIGNED_IN,
        signInAddr,
        signInLnglat,
        positioningSign: false,
      }),
    photo: (base64) => api.execute.addSignInPng(doorPlatePhoto(careOrderId, base64)),
    read: readSignIn,
    holds: () => hasReached(careOrderId, SIGNED_IN),
    accepted(by) {
      void tellOutcome(by === 'position' ? '签到成功' : '照片上传成功')
      signedIn()
    },
    refused: (by) => by === 'position' && isBooked() && page.back(),
  })
}
