import { api } from '@/api'
import { hasReached } from '@/flows/care/hasReached'
import { correctAddress } from '@/flows/sign/correctAddress'
import { findPlace, type Place } from '@/flows/sign/locate'
import { surveyAfterSignOut } from '@/flows/sign/surveyAfterSignOut'
import { phoneModel, trace } from '@/flows/sign/trace'
import { doorPlatePhoto, useSignStep } from '@/flows/sign/useSignStep'
import { tellOutcome } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { $storage } from '@/platform/storage'
import { BOOKED, SIGNED_IN, SIGNED_OUT } from '@/records/care/careOrder'
import { readSignIn, readSignOut } from '@/records/signAnswers'
import type { Visit } from './useVisit'

/** Signs the nurse in when the order opens, and out when the service is submitted. */
export function useSigning(visit: Visit) {
  const page = usePage()
  const { careOrderId, careCustId } = visit
  const log = (line: string) => trace('[护理执行] ', line, `工单:${careOrderId}`, phoneModel())

  function locate(step: string, failure: string) {
    log(`[${step}] 获取GPS 默认超时3秒`)
    return findPlace().catch((error) => {
      log(`[${step}] ${failure}`)
      throw error
    })
  }

  const send = (implStatus: 1 | 3, { address, lnglat }: Place) =>
    api.execute.checkPosition({
      careCustId,
      careOrderId,
      implStatus,
      signInAddr: address,
      signInLnglat: lnglat,
      positioningSign: false,
    })

  const signIn = useSignStep({
    maskText: '发起签到中',
    locate: () => locate('签到', '高德返回失败状态码:'),
    check(place) {
      log(`[签到] 调用高德API GPS: ${place.lnglat} 转 高德`)
      log(`[签到] 开始调用CheckPositionIn 定位: 成功 ,高德经纬度: ${place.lnglat}`)
      return send(SIGNED_IN, place)
    },
    photo: (base64) => api.execute.addSignInPng(doorPlatePhoto(careOrderId, base64)),
    read: readSignIn,
    holds: () => hasReached(careOrderId, SIGNED_IN),
    accepted(by) {
      visit.reached(SIGNED_IN)
      if (by === 'photo') void tellOutcome('照片上传成功')
      void visit.load()
    },
    // a list that was older can have led here to sign in once more
    refused: (by) => void (by === 'position' && visit.status === BOOKED && page.back()),
    mismatch: (text, { lnglat }) => correctAddress(page, { text, lnglat, careOrderId }),
  })

  const surveyed = () => ({
    kind: 'care' as const,
    orderId: careOrderId,
    custId: visit.order?.careCustId || careCustId,
  })
  const signOut = useSignStep({
    maskText: '发起签退中',
    surveyed,
    locate: () => locate('签退', '定位失败，无法获取GPS'),
    check(place) {
      log(`[签退] 开始调用CheckPositionOut 定位: 成功 ,高德经纬度: ${place.lnglat}`)
      return send(SIGNED_OUT, place)
    },
    photo: (base64) => api.execute.addSignOutPng(doorPlatePhoto(careOrderId, base64)),
    read: readSignOut,
    holds: () => hasReached(careOrderId, SIGNED_OUT),
    accepted() {
      visit.reached(SIGNED_OUT)
      $storage.remove('lonLat')
      void surveyAfterSignOut(page, surveyed())
    },
    refused: () => void (signOut.relocating = false),
  })

  return { signIn, signOut }
}
