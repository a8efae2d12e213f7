import { api } from '@/api'
import { takeStep } from '@/flows/steps/takeStep'
import { findPlace } from '@/flows/sign/locate'
import { PROJECT } from '@/records/care/projectOrder'
import type { Id } from '@/records/codes'
import { hasReached } from './orderState'

/**
 * Signs a visit in where the user stands now. Without a fix the customer's address goes alone, and the back end decides.
 */
export const signInByFix = ({ careOrderId, address = '' }: { careOrderId: Id; address?: string }) =>
  takeStep({
    maskText: '发起签到中',
    async send() {
      const place = await findPlace({ wait: 10_000 }).catch(() => ({ address, lnglat: '' }))
      return api.homeVisitHlyHomePage.checkPosition({
        careOrderId,
        careOrderStatus: PROJECT.signedIn,
        signInAddr: place.address,
        signInLnglat: place.lnglat,
      })
    },
    holds: () => hasReached(careOrderId, PROJECT.signedIn),
  })
