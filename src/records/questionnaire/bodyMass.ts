import { tapOption } from './question'
import type { QuestionGroup, ValuationQuestion } from './valuationQuestions'

const MALNUTRITION = '营养不良：体质指数（BMI）低于正常值'
const LOWEST = 18.5

/** Rounded before it is compared. */
const indexOf = (centimetres: number, kilograms: number) =>
  Math.round((kilograms / (centimetres / 100) ** 2) * 100) / 100

/**
 * Once a height or a weight has been typed, the question on malnutrition answers itself. Of the other measure counts what
 * the page shows.
 */
export function answerMalnutrition(groups: QuestionGroup[], typed: ValuationQuestion) {
  const questions = groups.flatMap((group) => group.questions)
  const measure = (title: string) =>
    Number((typed.title === title ? typed : questions.find((one) => one.title === title && one.text))?.text)
  if (typed.title !== '身高' && typed.title !== '体重') return
  const [height, weight] = [measure('身高'), measure('体重')]
  const malnutrition = questions.find(({ title }) => title === MALNUTRITION)
  if (!malnutrition || !(height > 0 && weight > 0)) return
  const answer = indexOf(height, weight) < LOWEST ? '有' : '无'
  const option = malnutrition.options.find(({ label }) => label === answer)
  if (option && !malnutrition.chosen.includes(String(option.id))) tapOption(malnutrition, option)
}
