import { masked, tellOutcome } from '@/platform/feedback'
import { topPage } from '@/platform/pages'
import { isEnded, SERVICE_FAULT, type ApiResult } from '@/utils/request'
import { stepSent } from './afterSteps'
import { attempt, type Attempt, type Outcome, type Sending } from './attempt'

export interface Step extends Sending {
  maskText?: string
  /** What the user reads once it is done; it can come from the answer. */
  text?: string | ((answer?: ApiResult) => string | undefined)
  /** What the user reads where the back end refuses without a reason. */
  refusal?: string
  /** What follows, set going before the user reads so. Without an answer the back end may hold another record than this. */
  stored?: (isAnswered: boolean) => unknown
  /** Leads on, once the user has read so or `pause` milliseconds have passed. */
  done?: () => unknown
  pause?: number
}

/** For what an order takes once: its state tells that it is submitted, not by which phone. The page shows the record. */
export const submitted = (answer?: ApiResult) => (answer ? '提交成功' : '已提交，请核对内容')
const NOT_DONE = '网络不稳，没有成功，请再试一次'
const UNKNOWN = '网络不稳，还不知道是否成功'
const FAULT_IN_DOUBT = `${SERVICE_FAULT}，还不知道是否成功。请稍后再试一次`
const IN_DOUBT = '还不知道是否提交成功。'

/** While nobody knows what has become of a step; nothing more is promised where the next try cannot learn it either. */
export const whileUnknown = ({ holds }: Pick<Step, 'holds'>) =>
  holds
    ? { notice: `${UNKNOWN}。再试一次时会先查明`, leaving: `${IN_DOUBT}再次提交时会先查明。` }
    : { notice: UNKNOWN, leaving: IN_DOUBT }

function tellWhy({ outcome, answer, failure }: Attempt, step: Step) {
  if (answer && isEnded(answer)) return
  if (outcome === 'unknown' && step.about && answer?.msg === SERVICE_FAULT)
    return tellOutcome(FAULT_IN_DOUBT, 5000)
  if (answer) return tellOutcome((answer.msg === SERVICE_FAULT && step.refusal) || answer.msg)
  if (!failure || failure.fate === 'unsent' || !(step.about || step.holds)) return // the request client has told
  if (outcome === 'refused') tellOutcome(NOT_DONE)
  else tellOutcome(whileUnknown(step.about ? step : {}).notice, 5000) // without a name the next try is just sent
}

/**
 * Every step that changes something at the back end. The page is covered while it runs. An answer that never came is
 * settled by what the back end holds, now or at the next try. The user reads what has become of it, and lists load anew.
 *
 *   const outcome = await takeStep({
 *     about: `visit/${custId}`,
 *     form: { appointTime },
 *     send: () => api.visits.book({ custId, appointTime }),
 *     holds: (isSent) => listTells(api.visits.booked({ custId }), ([visit]) => isSent({ appointTime: visit?.appointTime })),
 *     text: '预约成功',
 *   })
 *
 * A form that fills its page takes it by `useStep`.
 */
export async function takeStep({ maskText = '提交中', ...step }: Step): Promise<Outcome> {
  const page = topPage()
  const result = await masked(maskText, () => attempt(step))
  const { outcome, answer, failure } = result
  if (failure?.fate !== 'unsent') stepSent(outcome === 'done' && step.done ? page : undefined)
  if (outcome === 'unknown' && step.about) page?.doubts.set(step.about, whileUnknown(step).leaving)
  else if (step.about) page?.doubts.delete(step.about)
  if (outcome === 'done') {
    if (page && step.done) page.isDone = true
    await step.stored?.(Boolean(answer))
    const { pause, done } = step
    const text = typeof step.text === 'function' ? step.text(answer) : step.text
    const told = text && tellOutcome(text)
    if (!done) return outcome
    await (pause === undefined ? told : new Promise((resolve) => setTimeout(resolve, pause)))
    await done()
  } else if (page === topPage()) void tellWhy(result, step)
  return outcome
}
