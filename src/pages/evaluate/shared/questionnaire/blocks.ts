import type { Card, QuestionGroup, ValuationQuestion } from '@/records/questionnaire/valuationQuestions'

/** A heading or a question: what a questionnaire is drawn from, one below the other. */
export interface Block {
  key: string
  group: QuestionGroup
  /** None in a heading. */
  question?: ValuationQuestion
  /** The card that the question stands in. */
  card?: Card
  /** The upper and the lower end of a group. */
  first: boolean
  last: boolean
}

function blocksOfGroup(group: QuestionGroup): Block[] {
  const id = String(group.info.id)
  const heading = group.kind === 'plain' ? [] : [{ key: id }]
  const parts = [
    ...heading,
    ...group.questions.map((question) => ({ key: `${id}-${question.id}`, question })),
    ...group.cards.flatMap((card) =>
      card.questions.map((question) => ({ key: `${id}-${card.key}-${question.id}`, question, card })),
    ),
  ]
  return parts.map((part, index) => ({
    ...part,
    group,
    first: index === 0,
    last: index === parts.length - 1,
  }))
}

export const blocksOf = (groups: QuestionGroup[]): Block[] => groups.flatMap(blocksOfGroup)
