import type { VisitWords } from '@/flows/care/careVisit'

/** What nurse and trainer differ in on the page of a visit. */
export interface VisitRole extends VisitWords {
  title: string
  /** Which `disabled` of the page's address shows the visit alone. */
  isView(disabled: number): boolean
  /** Without a fix the check goes out all the same: the back end judges it. */
  signsOutUnlocated?: true
  /** What a sign-out sends as its position where the map does not know it. */
  unplaced: string
  /** A sign-out by a photo of the door plate counts like one by position. */
  thanksForPhoto?: true
  /** What stands for a number that is not known. */
  noPhone?: string
  /** Begins the lines that the server's log gets. */
  log: string
}

export const NURSE: VisitRole = {
  title: '护理上门/上门执行',
  trade: '护理师',
  remark: '服务备注',
  voice: '客户语音评价：',
  isView: (disabled) => !!disabled,
  signsOutUnlocated: true,
  unplaced: '0.0,0.0',
  thanksForPhoto: true,
  platePhoto: '门牌拍照签退',
  noPhone: '****',
  log: '[护理执行] ',
}

/** A trainer needs neither photos nor remark, and appeals elsewhere. */
export const TRAINER: VisitRole = {
  title: '培训上门/上门执行',
  trade: '培训师',
  voice: '语音评价：',
  isView: (disabled) => disabled === 3,
  unplaced: '',
  platePhoto: '拍照签退',
  log: '[培训执行] ',
}
