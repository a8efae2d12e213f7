import { reactive, toValue, watch, type MaybeRefOrGetter } from 'vue'
import { masked, notice } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { formatDate } from '@/utils/date'
import { useSubmitLock } from '../useSubmitLock'
import { stepSent } from './afterSteps'
import { doubtAbout } from './doubts'
import { look, settleDoubt, type Subject } from './subject'
import { takeStep, type Step } from './takeStep'

/**
 * `takeStep` for a form that fills its page. When its last submission is in doubt, the page says what has become of it as
 * soon as the back end tells.
 *
 *   const step = useStep({
 *     about: `returnVisit/${custId}`,
 *     holds: (isSent) =>
 *       listTells(api.visits.list({ custId }), (rows) => rows.some(({ mark, time }) => isSent({ mark }, time))),
 *   })
 *   const submit = () =>
 *     step.run({ form, send: () => api.visits.add({ custId, ...form }), text: '提交成功', done: () => page.back() })
 *
 *   <van-button :loading="step.busy" @click="submit">
 *
 * A function gives the subject where it is known only once something has been chosen. With `stored` it also has what
 * follows when only the next opening of the page tells that the step is done.
 */
export function useStep(
  subject?: MaybeRefOrGetter<(Subject & { about: string } & Pick<Step, 'stored'>) | undefined>,
) {
  const page = usePage()
  const { busy, run: locked } = useSubmitLock()

  async function lookBack(about = toValue(subject)?.about) {
    if (!doubtAbout(about).read()) return
    const { held, isOpen } = (await settleDoubt(toValue(subject)!)) ?? {}
    stepSent() // what lies below may be older
    if (!page.isTop() || busy.value) return
    if (!held) {
      const text = isOpen ? '还不知道上一次是否提交成功' : '上一次没有提交成功，请重新提交'
      return void notice(text, { ms: 4000 })
    }
    notice('') // of a load that has failed meanwhile
    await toValue(subject)?.stored?.(true)
    const time = formatDate(new Date(held.at), 'M月d日 HH:mm')
    const message = `上一次已经提交成功（${time}），不用再填写。`
    if (await page.ask({ message, confirm: '返回', cancel: '留在本页' })) await page.back()
  }
  watch(() => toValue(subject)?.about, lookBack, { immediate: true })

  /** True once it is done; `done` leads on, and until then nothing else is sent. */
  async function run(step: Omit<Step, keyof Subject>): Promise<boolean> {
    let isDone = false
    await locked(async () => {
      isDone = (await takeStep({ ...toValue(subject), ...step })) === 'done'
    })
    return isDone
  }

  /** Whether a try whose answer was lost is stored after all: where each try wants a proof, the next one needs none. */
  async function isStored() {
    const doubt = doubtAbout(toValue(subject)?.about).read()
    if (!doubt) return false
    const { held } = await masked('正在确认上一次提交的结果', () => look(toValue(subject)!, doubt.tries))
    return Boolean(held)
  }

  return reactive({ busy, run, isStored })
}
