import { carryOut, type Step } from './carryOut'
import { tellSent } from './sentForm'

/**
 * `carryOut` for the time of a visit. After an answer that never came the user may choose another one, while the visit
 * stands at a time that was sent: `holds` gets all of them, and the closing notice says when it is not the last choice.
 *
 *   const book = useTimeStep()
 *   const isBooked = await book({ subject: custId, time, done: '预约成功', send: () => …, holds: (times) => … })
 */
export function useTimeStep() {
  /** What has been sent of each visit since its last success. */
  const tried = new Map<unknown, string[]>()

  return async ({
    subject,
    time,
    done,
    send,
    holds,
    ...step
  }: Pick<Step, 'send' | 'byAnyone'> & {
    /** Which visit it is. */
    subject: unknown
    time: string
    /** What the user reads then. */
    done: string
    /** Whether the visit stands at one of these times. */
    holds?: (times: string[]) => Promise<boolean | undefined>
    maskText?: string
  }): Promise<boolean> => {
    const times = () => tried.get(subject) ?? []
    const outcome = await carryOut({
      ...step,
      send() {
        tried.set(subject, [...times(), time])
        return send()
      },
      holds: holds && (() => holds(times())),
    })
    if (outcome !== 'done') return false
    void tellSent([times().at(-1) ?? time], [time], done)
    tried.delete(subject)
    return true
  }
}
