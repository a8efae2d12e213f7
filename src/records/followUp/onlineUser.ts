import { sameCode, type Code, type Id } from '../codes'

/** A colleague who is online, with the last position (GCJ-02) and the services that are going on. */
export interface OnlineUser {
  userId: Id
  name?: string
  phonenumber?: string
  lat?: number | string
  lng?: number | string
  homeStatus?: Code
  careStatus?: Code
  assistiveStatus?: Code
}

const SERVING = 1

export const serviceStatus = ({ homeStatus, careStatus, assistiveStatus }: OnlineUser) =>
  [
    sameCode(homeStatus, SERVING) && '居家服务中',
    sameCode(careStatus, SERVING) && '长护服务中',
    sameCode(assistiveStatus, SERVING) && '辅具服务中',
  ]
    .filter(Boolean)
    .join('，') || '暂无服务'
