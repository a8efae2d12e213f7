import type { Card, QuestionGroup, ValuationQuestion } from '@/records/questionnaire/valuationQuestions'

/** A heading, a question or a card: what a questionnaire is drawn from, one below the other. */
export interface Block {
  key: string
  group: QuestionGroup
  question?: ValuationQuestion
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
    ...group.cards.map((card) => ({ key: `${id}-card-${card.key}`, card })),
  ]
  return parts.map((part, index) => ({
    ...part,
    group,
    first: index === 0,
    last: index === parts.length - 1,
  }))
}

export const blocksOf = (groups: QuestionGroup[]): Block[] => groups.flatMap(blocksOfGroup)
