/*
 * Handles the one request by which staff sign in and out of a project's order. The order's status
 * is checked first, then the proof, which is either a photo of the door plate or a position near
 * the customer's home. The first refusal is returned and leaves the order's status and times as
 * they were; otherwise sign-in moves it from 10 to 20 and sign-out from 40 to 50.
 */
import type { ProjectSignIn, ProjectSignOut } from '../../../src/api/modules/homeVisitHlyHomePage.ts'
import { fail, ok, timeText, type Area } from '../../core.ts'
import { fileStore } from '../../files.ts'
import { places, readPoint } from '../../map.ts'
import { photoGroups } from '../caseload.ts'
import { REACH } from '../signing.ts'
import { projectHandlers } from './handlers.ts'
import { clientOf } from './visits.ts'
import type { Client, Visit } from './records.ts'

/**
 * Gives undefined when nothing stands in the way. Statuses 1 and 3 come first to get their own
 * messages, since the third check would tell them that they are signed in already.
 */
function signInRefusal({ careOrderStatus, appointTime }: Visit) {
  if (careOrderStatus === '1') return fail('该工单尚未确认，无法签到')
  if (careOrderStatus === '3') return fail('该工单已取消')
  if (careOrderStatus !== '10') return fail('无法重复签到')
  // Compares the times as text, which works because both have the same form with the largest unit
  // first. The exact minute and second of the appointment is accepted.
  if (appointTime > timeText()) return fail('未到预约时间，无法签到')
}

function signOutRefusal({ careOrderStatus }: Visit) {
  if (careOrderStatus === '50') return fail('无法重复签退')
  if (careOrderStatus !== '40') return fail('服务尚未提交，无法签退')
}

type Check = Partial<ProjectSignIn> & Partial<ProjectSignOut>

/** Signing a project's order in and out, by position or by a photo of the door plate. */
export const projectSigning: Area = (world) => {
  const store = world.use(fileStore)
  const { onVisit } = projectHandlers(world)

  /** Why the proof does not do. Nurses photograph no plate on the way in: a place that is not known is taken on trust. */
  function proofRefusal(visit: Visit, photo: unknown, position: unknown, signsIn: boolean, client: Client) {
    if (photo) {
      const { doorPlatePicture } = photoGroups(visit)
      // A result equal to the input means that nothing was stored. A photo settles the matter
      // alone: the position is not looked at.
      const kept = store.addDataUrl(doorPlatePicture, 'door-plate', String(photo)) !== photo
      return kept ? undefined : fail('没有收到门牌照片')
    }
    const known = world.use(places)
    known.seen(readPoint(position))
    const metres = known.away(position, client.spot)
    if (metres === undefined) return signsIn ? undefined : fail('未获取到定位，签退距离不能超过500米')
    if (metres <= REACH) return undefined
    // Tells kilometres with one decimal, so 1234 metres become 1.2公里.
    const distance = `${(metres / 1000).toFixed(1)}公里`
    return fail(`${signsIn ? '签到' : '签退'}距离不能超过${REACH}米，当前约${distance}`)
  }

  return {
    'POST /projectcareorder/order/checkPosition': onVisit<Check>((visit, body, work) => {
      // Only status 50 asks for a sign-out, as text or as a number; anything else, even a missing
      // status, is taken as a sign-in.
      const signsIn = String(body.careOrderStatus) !== '50'
      const [photo, position] = signsIn
        ? [body.signInPng, body.signInLnglat]
        : [body.signOutPng, body.signOutLnglat]
      // The proof is examined only when the status allows the step, so a refused status stores no
      // photo.
      const refusal =
        (signsIn ? signInRefusal : signOutRefusal)(visit) ??
        proofRefusal(visit, photo, position, signsIn, clientOf(work, visit))
      if (refusal) return refusal
      Object.assign(
        visit,
        signsIn
          ? { careOrderStatus: '20', signInTime: timeText(), signInAddr: body.signInAddr }
          : {
              careOrderStatus: '50',
              signOutTime: timeText(),
              signOutAddr: body.signOutAddr,
              auditStatus: '0',
            },
      )
      return ok()
    }),
  }
}
