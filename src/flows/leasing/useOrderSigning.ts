import type { ServicePhoto, ServicePositionCheck } from '@/api/modules/executeInfo'
import { findDoor, MAP_BUSY, NoPlace, type Place } from '@/flows/sign/locate'
import type { SurveyedVisit } from '@/flows/sign/owedSurveys'
import { useSignStep, type Proof } from '@/flows/sign/useSignStep'
import { notice } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import type { Id } from '@/records/codes'
import { SIGNED_IN, SIGNED_OUT } from '@/records/leasing/serviceWorkOrder'
import { signReader } from '@/records/signAnswers'
import type { ApiResult } from '@/utils/request'
import { hasReached, type OrderKind } from './hasReached'
import { recentFix, textOf } from '@/flows/sign/recentFix'

/** Where the user is; with `positioningSign` nothing tells it, and the back end decides. */
type SignPlace = Place & { positioningSign: boolean }

interface Requests {
  check: (check: ServicePositionCheck) => Promise<ApiResult>
  photo: (photo: ServicePhoto) => Promise<ApiResult>
}

const NO_FIX = '0.0,0.0'
const isStandIn = ({ positioningSign }: SignPlace) => positioningSign
const read = signReader(['该工单已跨月，请删除工单重新预约或者修改时间！'])

/** The lines that a step leaves in the server's log. */
const LINES = {
  [SIGNED_IN]: {
    fix: '[签到] 获取GPS 默认超时3秒',
    map: '[签到] 调用高德API GPS: ',
    refused: '[签到] 高德返回失败状态码:',
    check: '[签到] 开始调用CheckPositionIn 定位: ',
  },
  [SIGNED_OUT]: {
    fix: '[签退] 获取GPS 默认超时3秒',
    map: '[签退] 调用高德API GPS ',
    refused: '[签退] 调用高德API,返回失败状态码:',
    check: '[签退] 开始调用CheckPositionOut 定位: ',
  },
}

/** Signs an adaptation or a configuration in and out: by position, or by a photo of the door plate. */
export function useOrderSigning(options: {
  kind: OrderKind
  custId: Id
  workOrderId: Id
  /** What the sign-in says of an address that nobody knows. */
  noAddress: string
  signIn: Requests
  signOut: Requests
  /** Adaptations name the configuration that belongs to them. */
  related?: () => { alloWorkOrderId?: Id }
  log?: (line: string) => void
  /** Hears the address once it is found. */
  located: (address: string) => void
  surveyed?: () => SurveyedVisit
  accepted: (implStatus: typeof SIGNED_IN | typeof SIGNED_OUT, by: Proof) => void
}) {
  const page = usePage()
  const { kind, custId, workOrderId, noAddress, related = () => ({}), log = () => {}, accepted } = options
  const leave = () => void page.back()

  async function photo(send: Requests['photo'], base64: string) {
    const fix = await recentFix(1000)
    const param = JSON.stringify({ lnglat: textOf(fix, NO_FIX) })
    return send({ base64, bizId: workOrderId, ...related(), param, positioningSign: !fix })
  }

  async function locate(
    implStatus: keyof typeof LINES,
    address: string,
    refused: () => void,
  ): Promise<SignPlace> {
    const lines = LINES[implStatus]
    const nowhere = { address, lnglat: NO_FIX, positioningSign: true }
    log(lines.fix)
    const fix = await recentFix(3000)
    if (!fix) return nowhere
    try {
      const door = await findDoor(fix, (lnglat) => log(`${lines.map}${lnglat} 转 高德`))
      options.located(door.address)
      return { ...door, positioningSign: false }
    } catch (error) {
      const { message, cause } = error as NoPlace
      if (message !== MAP_BUSY) throw error
      log(`${lines.refused}${cause}`)
      void notice(MAP_BUSY).then(refused)
      return nowhere
    }
  }

  const logCheck = (implStatus: keyof typeof LINES, { lnglat, positioningSign }: SignPlace) =>
    log(`${LINES[implStatus].check}${positioningSign ? '失败 ' : `成功 ,高德经纬度: ${lnglat}`}`)

  const signIn = useSignStep({
    maskText: '发起签到中',
    locate: () => locate(SIGNED_IN, noAddress, leave),
    isStandIn,
    check(place) {
      logCheck(SIGNED_IN, place)
      const { address: signInAddr, lnglat: signInLnglat, positioningSign } = place
      const order = { custId, workOrderId, implStatus: SIGNED_IN } as const
      return options.signIn.check({ ...order, signInAddr, signInLnglat, positioningSign })
    },
    photo: (base64) => photo(options.signIn.photo, base64),
    read,
    holds: () => hasReached(kind, workOrderId, SIGNED_IN),
    accepted: (by) => accepted(SIGNED_IN, by),
    refused: leave,
  })

  const hide = () => void (signOut.relocating = false)
  const signOut = useSignStep({
    maskText: '发起签退中',
    surveyed: options.surveyed,
    locate: () => locate(SIGNED_OUT, '失败', hide),
    isStandIn,
    check(place) {
      logCheck(SIGNED_OUT, place)
      const { address: signOutAddr, lnglat: signOutLnglat, positioningSign } = place
      const order = { custId, workOrderId, implStatus: SIGNED_OUT, ...related() } as const
      return options.signOut.check({ ...order, signOutAddr, signOutLnglat, positioningSign })
    },
    photo: (base64) => photo(options.signOut.photo, base64),
    read,
    holds: () => hasReached(kind, workOrderId, SIGNED_OUT),
    accepted: (by) => accepted(SIGNED_OUT, by),
    refused: hide,
  })

  return { signIn, signOut }
}
