import type { Page } from '@/platform/pages'
import type { Id } from '@/records/codes'
import { isClassA, type EvaluationTile } from '@/records/evaluation/grid'
import { QUESTIONNAIRES, type Flow } from './places'

/** Opens the questionnaire of a tile, in the form that it has in this flow. */
export function openQuestionnaire(
  page: Page,
  flow: Flow,
  tile: EvaluationTile,
  { workOrderId, custId }: { workOrderId: Id | null; custId: Id | null },
) {
  const { templateId, groupId } = tile
  const forms = QUESTIONNAIRES[flow]
  const query = { templateId, workOrderId, custId, groupId }
  return page.openPage(isClassA(tile) ? forms.classA : forms.general, query)
}
