import { SERVICE_FAULT } from '@/utils/request'

/** What the back end's position check answers when a visit is signed in or out, and what that means. */
interface SignAnswer {
  code: number
  msg?: string
  /** Minutes to wait. */
  data?: unknown
}

/** Why a position does not do: the user is elsewhere, nothing has told where, the service has a fault, or says nothing. */
export type Problem = 'far' | 'lost' | 'unconfirmed' | 'unheard'

export type Verdict =
  | { kind: 'accepted'; isAnswered?: boolean }
  /** Locating again would not help: the text says why. */
  | { kind: 'refused'; text: string; ms?: number }
  /** The position fits the customer's stored one badly; the user may correct the stored one. */
  | { kind: 'mismatch'; text: string }
  /** Too far away, no position or no answer: locate again, or photograph the door plate. */
  | { kind: 'far'; reason?: string; problem?: Problem }
  /** The session is over and the login page open. */
  | { kind: 'ended' }

const SIGN_IN_REFUSALS = [
  '该工单已跨月，请删除工单重新预约或者修改时间！',
  '该客户还有未执行完成的工单！',
  '您还有未执行签退的工单！',
  '未到预约时间，无法签到',
  '无法重复签到',
]
const TOO_EARLY = '未达到间隔时间，无法签到'
const MISMATCH = '检测到当前用户的位置和系统位置不一致，是否需要核定位置？'

const SIGN_OUT_REFUSALS = [
  '该工单已跨月，请删除工单重新预约或者修改时间！',
  '服务时间未满足计划时间，无法签退！',
  '无法重复签退',
]

/** Whatever the service says of a position, it means that the user is too far away; without a word it may have a fault. */
export const problemIn = (reason: string): Problem => (reason === SERVICE_FAULT ? 'unconfirmed' : 'far')

/** Reads an answer by the refusals that another position would not change; screens differ in them. */
export const signReader =
  (refusals: string[]) =>
  ({ code, msg: text = '' }: SignAnswer): Verdict => {
    if (code === 200) return { kind: 'accepted' }
    if (code === 401) return { kind: 'ended' }
    return refusals.includes(text) ? { kind: 'refused', text } : { kind: 'far', reason: text }
  }

const readByText = signReader(SIGN_IN_REFUSALS)

const tooEarlyText = ({ data }: SignAnswer) =>
  `经综合测算距离和路程时间，工单时间太短，出现异常，请${data ? `${data}分钟后` : '稍后'}签到！`

export function readSignIn(answer: SignAnswer): Verdict {
  if (answer.msg === TOO_EARLY) return { kind: 'refused', text: tooEarlyText(answer), ms: 5000 }
  return answer.msg === MISMATCH ? { kind: 'mismatch', text: MISMATCH } : readByText(answer)
}

/** Too short an interval between two visits counts as too far. */
export const readTrainingSignIn = (answer: SignAnswer): Verdict =>
  answer.msg === TOO_EARLY ? { kind: 'far', reason: tooEarlyText(answer) } : readSignIn(answer)

/** Only the distance can be mended by locating again; every other refusal is the last word. */
export const readDistance = ({ code, msg: text = '' }: SignAnswer): Verdict => {
  if (code === 200) return { kind: 'accepted' }
  if (code === 401) return { kind: 'ended' }
  return text.includes('距离不能超过') ? { kind: 'far', reason: text } : { kind: 'refused', text }
}

export const readSignOut = signReader(SIGN_OUT_REFUSALS)

/** One of them thanks the nurse after a sign-out. */
const tipsMessage = [
  '温柔照护，化作心间暖阳，点亮老人世界。',
  '微笑与付出，织就生命尊严与希望的图谱。',
  '护理者与光明使者，以爱之名，疗愈无声。',
  '双手承载时光，汗水蕴育生命无价尊严。',
  '失能旅程，有您指引，爱铺满希望道路。',
  '细腻关怀，编织温暖回忆，倾听与抚摸。',
  '平凡日子因爱不凡，如冬日暖阳般温馨。',
  '传递的不仅是帮助，更是人性最美的光辉。',
  '每份爱与关怀，悄然播种，绽放希望之花。',
  '善行微小，却能点亮心空，爱在心间流淌。',
]

export const encouragement = () => tipsMessage[Math.floor(Math.random() * tipsMessage.length)]!
