import { api } from '@/api'
import { useSubmitLock } from '@/flows/useSubmitLock'
import { masked, notice, tellOutcome } from '@/platform/feedback'
import { usePage, type Page } from '@/platform/pages'
import { getFix } from '@/platform/position'
import { BOOKED, SIGNED_IN } from '@/records/care/careOrder'
import type { VisitRow } from '@/records/care/careService'
import { sameCode, type Id } from '@/records/codes'
import { readTrainingSignIn } from '@/records/signAnswers'
import { wgs84togcj02 } from '@/utils/coordinates'
import { RequestFailure } from '@/utils/request'
import { hasTrainingReached } from '@/flows/care/hasReached'
import type { Place } from './locate'
import { useSignStep } from './useSignStep'

const EXECUTION = '/pages/longCareDropIn/trainDropIn/executeInfo'

/** A stand-in says that nothing tells where the trainer is: the back end decides on it. */
export type TrainingPlace = Place & { isStandIn?: true }

/**
 * Signs a trainer in to a row of the older lists, and opens the visit. What the back end refuses leaves the list open,
 * and a wrong position is corrected by a new fix.
 */
export function useOlderTrainingSignIn(locate: () => Promise<TrainingPlace>) {
  const page = usePage()
  const { busy: leaving, run } = useSubmitLock()
  /** The visit being signed in. */
  let row: VisitRow

  const open = () => run(() => page.openPage(EXECUTION, { careOrderId: row.careOrderId }))

  const signIn = useSignStep({
    maskText: '发起签到中',
    locate,
    isStandIn: (place) => place.isStandIn,
    check: ({ address, lnglat, isStandIn = false }) =>
      api.trainDropIn.checkPosition({
        careCustId: row.careCustId,
        careOrderId: row.careOrderId!,
        appointTime: row.appointTime,
        implStatus: SIGNED_IN,
        signInAddr: address,
        signInLnglat: lnglat,
        positioningSign: isStandIn,
      }),
    photo: (base64, place) =>
      api.trainDropIn.addSignInPng({
        base64,
        bizId: row.careOrderId!,
        param: JSON.stringify({ lnglat: (!place?.isStandIn && place?.lnglat) || '' }),
      }),
    read: readTrainingSignIn,
    holds: () => hasTrainingReached(row.careOrderId!, SIGNED_IN),
    accepted() {
      row.implStatus = SIGNED_IN // the list loads anew only on return
      void tellOutcome('签到成功')
      void open()
    },
    mismatch: (text) => correctPosition(page, text, row.careOrderId!),
  })

  async function execute(chosen: VisitRow) {
    row = chosen
    await (sameCode(row.implStatus, BOOKED) ? signIn.start() : open())
  }

  return { signIn, execute, leaving }
}

/** Makes where the trainer stands the customer's position; false when declined. The visit is signed in anew after it. */
async function correctPosition(page: Page, message: string, careOrderId: Id): Promise<boolean> {
  while (await page.ask({ message, confirm: '确定', cancel: '取消', warn: true })) {
    const answer = await masked('修改位置中', async () => {
      const { longitude, latitude } = await getFix({ timeout: 10_000, precise: true })
      // as the map has it, like every position check: the phone's own lies half a kilometre beside it
      return api.common.changeAddr({ lnglat: wgs84togcj02(longitude, latitude).join(','), careOrderId })
    }).catch((error) => {
      if (!(error instanceof RequestFailure)) return notice('手机没有找到当前位置') // the question comes up again after it
    })
    if (!answer) continue
    notice(answer.code === 200 ? '修改位置成功！' : '修改位置失败！')
    return true
  }
  return false
}
