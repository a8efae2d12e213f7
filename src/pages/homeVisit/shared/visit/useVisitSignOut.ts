import { api } from '@/api'
import { MAP_BUSY, NoPlace, NOT_FOUND } from '@/flows/sign/locate'
import { phoneModel, trace } from '@/flows/sign/trace'
import { useSignStep } from '@/flows/sign/useSignStep'
import { notice } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { $storage } from '@/platform/storage'
import { PROJECT } from '@/records/care/projectOrder'
import { encouragement, readDistance } from '@/records/signAnswers'
import { homeVisit } from '../line'
import { mapPlace } from '../mapPlace'
import { hasReached } from '../orderState'
import type { Visit } from './useVisit'

/** Signs a visit out that is submitted, and opens the home. */
export function useVisitSignOut(visit: Visit) {
  const { role, careOrderId } = visit
  const page = usePage()
  const tail = role.remark ? [`工单:${careOrderId}`, phoneModel()] : [careOrderId]
  const log = (line: string) => trace(role.log, `[签退] ${line}`, ...tail)
  const home = () => visit.record!.customer.address ?? ''

  /** Where the map does not know the place, the customer's address stands for it, and says so. */
  async function locate() {
    log('获取GPS 默认超时3秒')
    const place = await mapPlace((lnglat) => log(`调用高德API GPS ${lnglat} 转 高德`))
    if (place.kind === 'found')
      return { signOutAddr: place.address, signOutLnglat: place.lnglat || place.fix, isMap: 1 as const }
    if (place.kind === 'no fix' && !role.signsOutUnlocated) throw new NoPlace(NOT_FOUND)
    if (place.kind === 'failed') log(`调用高德API 失败: ${place.error}`)
    if (place.kind === 'refused') {
      log(`调用高德API,返回失败状态码:${place.infocode}`)
      void notice(MAP_BUSY)
    }
    return { signOutAddr: home(), signOutLnglat: role.unplaced, isMap: 0 as const }
  }

  const send = (proof: object, signOutAddr: string) =>
    api.homeVisitHlyHomePage.checkPosition({
      careOrderId,
      careOrderStatus: PROJECT.signedOut,
      signOutAddr,
      ...proof,
    })

  const step = useSignStep({
    maskText: '发起签退中',
    locate,
    isStandIn: ({ isMap }) => !isMap,
    check({ signOutAddr, ...place }) {
      const told = place.isMap ? `成功 ,高德经纬度: ${place.signOutLnglat}` : '失败 '
      log(`开始调用CheckPositionOut 定位: ${told}`)
      return send(place, signOutAddr)
    },
    photo: (signOutPng, place) => send({ signOutPng }, place?.signOutAddr ?? home()),
    read: readDistance,
    holds: () => hasReached(careOrderId, PROJECT.signedOut),
    accepted(by) {
      if (by === 'position' || role.thanksForPhoto) {
        $storage.remove('lonLat')
        void notice(encouragement(), { ms: 3000 })
      }
      void page.returnTo(homeVisit.pages.home)
    },
    refused: () => void (step.relocating = false),
  })
  return step
}
