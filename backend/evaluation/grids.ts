/*
 * Answers the two home page requests of an evaluation with the customer's data and a list of
 * tiles, each telling whether its step is done. Both handlers look up the order, refuse a user it
 * does not belong to, and hand over to the same page builder. Questionnaire tiles take their state
 * from the stored answers, while the photo and signature tiles ask the file store.
 */
import {
  BASICS,
  PHOTOS,
  SIGNATURES,
  type EvaluationGridPage,
  type EvaluationTile,
} from '../../src/records/evaluation/grid.ts'
import { fail, ok, type Area } from '../core.ts'
import { fileStore } from '../files.ts'
import { evaluationBook, type EvaluationOrder } from './book.ts'
import { photoGroups, signatureGroups } from './pictures.ts'
import { results } from './results.ts'

/** How far the evaluation of a work order is, step by step. */
export const grids: Area = (world) => {
  const book = world.use(evaluationBook)
  const outcome = world.use(results)
  const files = world.use(fileStore)

  function questionnaires(order: EvaluationOrder): EvaluationTile[] {
    const { templateType } = book.personOf(order)
    // The first template is the basics tile: it gets the fixed name and carries the person's
    // template type. The later ones are named after their template and leave that type undefined.
    return order.templateIds.map((templateId, index) => ({
      templateName: index ? outcome.nameOf(templateId) : BASICS,
      templateId,
      groupId: order.groupId,
      parentTemplateType: index ? undefined : templateType,
      isCompleted: outcome.isDone(order, templateId),
      isPrint: Number(outcome.isPrinted(order, templateId)),
    }))
  }

  function page(order: EvaluationOrder, steps: EvaluationTile[]): EvaluationGridPage {
    const { name, phone, documentNum, serviceCommunityName } = book.personOf(order)
    return {
      workOrderId: order.workOrderId,
      custName: name,
      custPhone: phone,
      custDocument: documentNum,
      serviceCommunityName,
      signInAddress: order.signInAddress,
      customHomePageDtoList: [
        ...questionnaires(order),
        ...steps,
        {
          templateName: SIGNATURES,
          isCompleted: Object.values(signatureGroups(order.workOrderId)).every(isStored),
        },
      ],
    }
  }

  // One stored file is enough for a group to count.
  const isStored = (id: string) => files.group(id).length > 0

  return {
    'POST /valuation/valuationResult/customValuationProjectApp': ({ body, user }) => {
      const order = book.orderOf((body as { workOrderId?: string }).workOrderId)
      // Orders outside a project are turned away here, whereas the home page below also serves
      // those.
      if (!order?.projectId) return fail('工单不存在')
      if (order.isLocked || !book.isOwn(order, user)) return fail('工单已被其他评估组锁定')
      return ok(page(order, []))
    },
    'POST /valuation/valuationResult/customValuationHomePage': ({ body, user }) => {
      const order = book.orderOf((body as { workOrderId?: string }).workOrderId)
      if (!order || !book.isOwn(order, user)) return fail('工单不存在或已移交')
      // A file in one of the three photo groups completes the photo step, but the signature tile
      // needs a file in every group.
      const hasPhotos = Object.values(photoGroups(order.workOrderId)).some(isStored)
      return ok(page(order, [{ templateName: PHOTOS, isCompleted: hasPhotos }]))
    },
  }
}
