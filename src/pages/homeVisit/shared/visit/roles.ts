/** What nurse and trainer differ in on the page of a visit. */
export interface VisitRole {
  title: string
  /** Who the recorded question names. */
  trade: string
  /** The label of the recording while it can be made. */
  voiceLabel: string
  /** Which `disabled` of the page's address shows the visit alone. */
  isView(disabled: number): boolean
  /** The visit is proved by photos and told in a remark, and the page takes appeals. */
  records?: true
  /** Without a fix the check goes out all the same: the back end judges it. */
  signsOutUnlocated?: true
  platePhoto: string
  /** Begins the lines that the server's log gets. */
  log: string
}

export const NURSE: VisitRole = {
  title: '护理上门/上门执行',
  trade: '护理师',
  voiceLabel: '客户语音评价：',
  isView: (disabled) => !!disabled,
  records: true,
  signsOutUnlocated: true,
  platePhoto: '门牌拍照签退',
  log: '[护理执行] ',
}

export const TRAINER: VisitRole = {
  title: '培训上门/上门执行',
  trade: '培训师',
  voiceLabel: '语音评价：',
  isView: (disabled) => disabled === 3,
  platePhoto: '拍照签退',
  log: '[培训执行] ',
}
