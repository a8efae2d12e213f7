import { nextTick, shallowRef } from 'vue'
import { notice } from '@/platform/feedback'
import type { Question, QuestionsFault } from '@/records/questionnaire/question'
import { usePageFrame } from './usePageFrame'

/**
 * What keeps the answers of a questionnaire from being sent: a notice says it, the questions are marked until they are
 * answered anew, and the first one comes into sight.
 *
 *   const faults = useQuestionFaults()
 *   const fault = surveyFault(questions)
 *   if (fault) return faults.tell(fault)
 *
 *   <QuestionField
 *     :question="question"
 *     :fault="faults.of(question)"
 *     @input="faults.clear(question)"
 *     @change="faults.clear(question)"
 *   />
 *
 * The mark goes while the user types: once the field is left, what stands below would move away under the next tap.
 */
export function useQuestionFaults() {
  const frame = usePageFrame()
  const told = shallowRef<QuestionsFault>()
  const isAbout = (question: Question) => told.value?.questions.includes(question)

  const showFirst = () =>
    void nextTick(() => {
      const first = frame.value?.querySelector('.question.faulty')
      first?.scrollIntoView({ behavior: 'smooth', block: 'center' })
    })

  return {
    /** For a page that marks the questions itself. */
    showFirst,
    of: (question: Question) => (isAbout(question) ? told.value!.hint : undefined),
    any: (questions: Question[]) => questions.some(isAbout),

    tell(fault: QuestionsFault) {
      notice(fault.text)
      told.value = fault
      showFirst()
    },

    clear(question: Question) {
      if (!isAbout(question)) return
      const { questions, ...fault } = told.value!
      told.value = { ...fault, questions: questions.filter((one) => one !== question) }
    },
  }
}
