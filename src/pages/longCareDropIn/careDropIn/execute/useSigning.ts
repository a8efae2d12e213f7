import { api } from '@/api'
import { correctAddress } from '@/flows/sign/correctAddress'
import { locate, type Place } from '@/flows/sign/locate'
import { surveyAfterSignOut } from '@/flows/sign/surveyAfterSignOut'
import { phoneModel, trace } from '@/flows/sign/trace'
import { doorPlatePhoto, useSignStep } from '@/flows/sign/useSignStep'
import { notice } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { $storage } from '@/platform/storage'
import { SIGNED_IN, SIGNED_OUT } from '@/records/care/careOrder'
import { encouragement, readSignIn, readSignOut } from '@/records/signAnswers'
import type { Visit } from './useVisit'

/** Signs the nurse in when the order opens, and out when the service is submitted. */
export function useSigning(visit: Visit) {
  const page = usePage()
  const { careOrderId, careCustId } = visit
  const log = (line: string) => trace('[护理执行] ', line, `工单:${careOrderId}`, phoneModel())
  let place: Place | undefined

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
    async check() {
      log('[签到] 获取GPS 默认超时3秒')
      place = await locate()
      if (!place) return void log('[签到] 高德返回失败状态码:')
      log(`[签到] 调用高德API GPS: ${place.lnglat} 转 高德`)
      log(`[签到] 开始调用CheckPositionIn 定位: 成功 ,高德经纬度: ${place.lnglat}`)
      return send(SIGNED_IN, place)
    },
    photo: (base64) => api.execute.addSignInPng(doorPlatePhoto(careOrderId, base64)),
    read: readSignIn,
    accepted(by) {
      visit.status = SIGNED_IN
      if (by === 'photo') notice('照片上传成功')
      void visit.load()
    },
    refused: (by) => void (by === 'position' && page.back()),
    mismatch: (text) => correctAddress(page, { text, lnglat: place!.lnglat, careOrderId }),
  })

  const signOut = useSignStep({
    maskText: '发起签退中',
    async check() {
      log('[签退] 获取GPS 默认超时3秒')
      const here = await locate()
      if (!here) return void log('[签退] 定位失败，无法获取GPS')
      log(`[签退] 开始调用CheckPositionOut 定位: 成功 ,高德经纬度: ${here.lnglat}`)
      return send(SIGNED_OUT, here)
    },
    photo: (base64) => api.execute.addSignOutPng(doorPlatePhoto(careOrderId, base64)),
    read: readSignOut,
    accepted() {
      visit.status = SIGNED_OUT
      $storage.remove('lonLat')
      const thanks = notice(encouragement(), { ms: 3000 })
      void surveyAfterSignOut(page, visit.order?.careCustId ?? careCustId, thanks)
    },
    refused: () => void (signOut.relocating = false),
  })

  return { signIn, signOut }
}
