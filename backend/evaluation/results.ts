/*
 * Turns the stored answers of an evaluation into completion flags, points and a disability grade.
 * The points of all questionnaires but the first are added up and looked up in the thresholds, and
 * the grounds found in the answers may then raise the level. Nothing is cached, so a changed
 * answer shows in the next result.
 */
import type { Grades } from '../../src/records/evaluation/grades.ts'
import type { World } from '../core.ts'
import { evaluationAnswers } from './answers.ts'
import { evaluationBook, type EvaluationOrder } from './book.ts'
import { templateOf } from './templates/index.ts'

/** From the points that somebody has: the more, the less help is needed. */
const LEVELS = ['能力完好', '轻度失能', '中度失能', '重度失能', '完全失能']
/**
 * Lower bounds in the order of LEVELS, falling, so the first one reached decides: 51 points miss
 * 90 and 66 but reach 46, which is index 2.
 */
const LEAST = [90, 66, 46, 30, 0]

const nameOf = (templateId: string) => templateOf(templateId)!.templateName

/** What the stored answers of an evaluation come to. */
export const results = (world: World) => {
  const book = world.use(evaluationBook)
  const answers = world.use(evaluationAnswers)

  // A score of 0 is done; only undefined means not submitted.
  const isDone = ({ workOrderId }: EvaluationOrder, templateId: string) =>
    answers.scoreOf(workOrderId, templateId) !== undefined
  /** Filled on paper where the evaluation begins with the questionnaire in four steps. */
  const isPrinted = (order: EvaluationOrder, templateId: string) =>
    Boolean(order.projectId) && templateId === '6105' && book.personOf(order).templateType === 10

  return {
    nameOf,
    isDone,
    isPrinted,
    isComplete: (order: EvaluationOrder) =>
      order.templateIds.every((templateId) => isDone(order, templateId) || isPrinted(order, templateId)),

    gradesOf(order: EvaluationOrder): Grades {
      const { workOrderId, templateIds } = order
      const { templateType } = book.personOf(order)
      // The first template, the basics, gives no points. One without answers, such as a printed
      // one, counts as 0.
      const scores = templateIds.slice(1).map((templateId) => ({
        templateId,
        templateName: nameOf(templateId),
        score: answers.scoreOf(workOrderId, templateId) ?? 0,
        isPrint: Number(isPrinted(order, templateId)),
      }))
      const total = scores.reduce((sum, { score }) => sum + score, 0)
      const level = LEAST.findIndex((least) => total >= least)
      const changeBasis = answers.changeBasis(workOrderId)
      const bases = changeBasis.split(',')
      // Grounds 1 and 2 raise the level by one each. At 32 points, level 3, ground 1 alone gives
      // 4.
      const raised = level + Number(bases.includes('1')) + Number(bases.includes('2'))
      // Template type 20 ignores the grounds, and ground 0 goes straight to the last level. Two
      // grounds at level 3 would give 5, so the result is capped below.
      const final = templateType === 20 ? level : bases.includes('0') ? LEVELS.length - 1 : raised
      return {
        templateType,
        preliminaryLevelScore: total,
        preliminaryDisabilityGrade: LEVELS[level]!,
        finalDisabilityGrade: LEVELS[Math.min(final, LEVELS.length - 1)]!,
        changeBasis,
        custOrderTemplateScoreDtoList: scores,
      }
    },
  }
}
