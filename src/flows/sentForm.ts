import { notice } from '@/platform/feedback'

/** After an answer that never came a form can be changed, while the back end holds it as it was sent. */
export const CHANGED_SINCE = '上一次提交已成功，之后的修改没有保存'

export const isAsSent = (sent: object | undefined, form: object) =>
  JSON.stringify(sent) === JSON.stringify(form)

/** The closing notice of a form: `text`, or that what the back end holds is not what the form says now. */
export const tellSent = (sent: object | undefined, form: object, text: string) =>
  isAsSent(sent, form) ? notice(text) : notice(CHANGED_SINCE, { ms: 4000 })
