import { api } from '@/api'
import { takeStep } from '@/flows/steps/takeStep'
import { usePage } from '@/platform/pages'
import { isAnswered } from '@/records/questionnaire/question'
import { savedCards } from '@/records/questionnaire/savedAnswers'
import { newCard, type Card, type QuestionGroup } from '@/records/questionnaire/valuationQuestions'
import type { AnsweredTemplate } from '@/records/questionnaire/valuationTemplate'

/** The cards of an evaluation that come and go. A stored one is deleted at once, whatever becomes of the other answers. */
export function useCards(
  ask: (read: (saved: AnsweredTemplate) => boolean) => Promise<boolean | undefined>,
  /** Takes a card off the page that the back end has no more. */
  drop: (change: () => void) => void,
) {
  const page = usePage()
  const agrees = (message: string) => page.ask({ message, confirm: '删除', cancel: '取消', warn: true })

  async function removeCard(group: QuestionGroup, card: Card) {
    const { cardGroupId, questions } = card
    const takeOff = () => void group.cards.splice(group.cards.indexOf(card), 1)
    const { text: entry } = questions.find(isAnswered) ?? {}
    const name = `“${group.info.title}”中${entry ? `的“${entry}”` : '这张卡片'}`
    if (cardGroupId === undefined) {
      if (!questions.some(isAnswered) || (await agrees(`确定删除${name}？`))) takeOff()
      return
    }
    if (!(await agrees(`确定删除${name}？删除后立即生效，不能恢复。`))) return
    const isOther = ({ cardGroupId: id }: { cardGroupId?: unknown }) => id !== cardGroupId
    const outcome = await takeStep({
      maskText: '加载中',
      send: () => api.disabilityEvaluation.deleteCard([cardGroupId]),
      holds: () => ask((saved) => savedCards(saved, group).flat().every(isOther)),
    })
    if (outcome === 'done') drop(takeOff)
  }

  return { addCard: (group: QuestionGroup) => void group.cards.push(newCard(group)), removeCard }
}
