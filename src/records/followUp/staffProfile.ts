import { sameCode, type Code, type Labels } from '../codes'
import type { UserProfileDetail } from '../personal/userProfile'

/** Who a colleague is, and what is being served now. */
export interface StaffMonitorProfile {
  avatar?: string
  nickName?: string
  userName?: string
  phonenumber?: string
  deptName?: string
  sysUserProfileVo?: {
    assistiveOrderCount?: number
    longTermCareOrderCount?: number
    homeCareOrderCount?: number
    servicePeopleCount?: number
    personalIntro?: string
    sysUserProfileDetails?: UserProfileDetail[]
  }
  /** The current order, or the last one. */
  orderInfo?: {
    custName?: string
    custAddress?: string
    signInTime?: string
    status?: Code
    orderType?: Code
  }
}

const UNDER_WAY = 1
export const isUnderWay = ({ orderInfo }: StaffMonitorProfile) => sameCode(orderInfo?.status, UNDER_WAY)

export const ORDER_TYPES: Labels = { 10: '辅具', 20: '长护', 30: '居家' }

/** What somebody has served; what there is none of does not show. */
export const figuresOf = ({ sysUserProfileVo: counts = {} }: StaffMonitorProfile) =>
  [
    { count: counts.servicePeopleCount, unit: '人', label: '服务人数' },
    { count: counts.longTermCareOrderCount, unit: '次', label: '长护险工单' },
    { count: counts.homeCareOrderCount, unit: '次', label: '居家上门工单' },
    { count: counts.assistiveOrderCount, unit: '次', label: '辅具工单' },
  ].filter(({ count }) => count)
