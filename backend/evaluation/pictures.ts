/*
 * Derives the file group ids for photos and signatures from the id of their owner, and hands them
 * to the app. The ids are computed, not stored, so other code that calls the same functions looks
 * in the same groups.
 */
import { fail, ok, type Area } from '../core.ts'
import { evaluationBook } from './book.ts'
import { projectOf } from './projects.ts'

/** The file groups of the photos of a work order or project. */
export const photoGroups = (owner: string) => ({
  pictureBeforeService: `${owner}01`,
  pictureInService: `${owner}02`,
  pictureAfterService: `${owner}03`,
})

/**
 * The suffixes 11 to 13 keep these apart from the photo groups 01 to 03 of the same order.
 */
export const signatureGroups = (workOrderId: string) => ({
  valuer1SignUrl: `${workOrderId}11`,
  valuer2SignUrl: `${workOrderId}12`,
  providerSignUrl: `${workOrderId}13`,
})

/** Where the photos and signatures of an evaluation go. */
export const pictures: Area = (world) => {
  const book = world.use(evaluationBook)
  return {
    'POST /valuation/picture/signPictureInfo': ({ body }) => {
      const order = book.orderOf((body as { workOrderId?: string }).workOrderId)
      if (!order) return fail('工单不存在')
      const { pictureInService } = photoGroups(order.workOrderId)
      return ok({ ...signatureGroups(order.workOrderId), ...(order.projectId && { pictureInService }) })
    },
    'POST /valuation/picture/servicePictureInfo': ({ body }) => {
      const { workOrderId, projectId } = body as { workOrderId?: string; projectId?: string }
      // A work order id takes precedence; project 6001 alone gives groups 600101 to 600103.
      const owner = workOrderId ? book.orderOf(workOrderId)?.workOrderId : projectOf(projectId)?.id
      return owner ? ok(photoGroups(owner)) : fail('工单或项目不存在')
    },
  }
}
