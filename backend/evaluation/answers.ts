import type { World } from '../core.ts'
import { questionOf, type SentRow } from './rowFault.ts'
import { templateOf } from './templates/index.ts'

interface Card {
  cardGroupId: string
  rows: SentRow[]
}

interface Filled {
  rows: SentRow[]
  cards: Card[]
}

/** Questions whose answers raise the grade, in the order of the grounds for it. */
const COMA = '昏迷'
const DEMENTIA = '痴呆或精神障碍'
const EVENTS = ['跌倒', '走失', '噎食', '自杀、自伤', '近30天内跌倒']

/** The answers to every questionnaire: of an evaluation's work order, or of a customer's survey. */
export const evaluationAnswers = (_world: World) => {
  const filled = new Map<string, Filled>()
  const keyOf = (owner: unknown, templateId: unknown) => `${owner}:${templateId}`
  const find = (owner: unknown, templateId: unknown) => filled.get(keyOf(owner, templateId))
  let lastId = 88000

  return {
    find,

    /** Takes the place of all earlier answers; what names a stored row keeps its id, and a card its own. */
    store(owner: unknown, templateId: unknown, rows: SentRow[], cards: SentRow[][] = []) {
      const before = find(owner, templateId)?.cards ?? []
      const numbered = (row: SentRow) => ({ ...row, id: row.id ?? ++lastId })
      filled.set(keyOf(owner, templateId), {
        rows: rows.map(numbered),
        cards: cards.map((card) => {
          const known = before.find(({ rows }) => rows.some(({ id }) => card.some((row) => row.id === id)))
          const cardGroupId = known?.cardGroupId ?? `card-${++lastId}`
          return { cardGroupId, rows: card.map((row) => ({ ...numbered(row), cardGroupId })) }
        }),
      })
    },

    deleteCard(cardGroupId: unknown) {
      for (const answers of filled.values())
        answers.cards = answers.cards.filter((card) => card.cardGroupId !== cardGroupId)
    },

    /** The points of a questionnaire; none while it has not been submitted. */
    scoreOf(workOrderId: string, templateId: string): number | undefined {
      return find(workOrderId, templateId)?.rows.reduce((sum, row) => sum + Number(row.answerScore), 0)
    },

    /** The indexes of the grounds for another grade. */
    changeBasis(workOrderId: string): string {
      const answers = new Map<string, string>()
      for (const templateId of ['6101', '6102'])
        for (const row of find(workOrderId, templateId)?.rows ?? []) {
          const title = questionOf(templateOf(templateId)!, row)?.detail.title
          if (title) answers.set(title, String(row.answerValueTitle ?? ''))
        }
      const isIll = /轻度|中度|重度/.test(answers.get(DEMENTIA) ?? '')
      const events = EVENTS.reduce((sum, title) => sum + (parseInt(answers.get(title) ?? '') || 0), 0)
      const grounds = [answers.get(COMA) === '有', isIll, events >= 2]
      return grounds.flatMap((holds, index) => (holds ? index : [])).join(',')
    },
  }
}
