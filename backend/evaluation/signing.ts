/*
 * Signs an evaluator in to a work order and later closes that order. The two handlers share the
 * order object in the evaluation book: signing in stores the address there, and completing demands
 * that address, asks the results whether the questionnaires are done, and then writes the
 * completion time and the grades. Both refuse an order the user does not own.
 */
import { fail, ok, timeText, type Area } from '../core.ts'
import { evaluationBook } from './book.ts'
import { results } from './results.ts'

interface Signing {
  workOrderId?: string
  signAddr?: string
  signLnglat?: string
  /** 20 at home, 10 at a central place. */
  valuationMethod?: string
}

/** Evaluators sign in, and complete the evaluation by signing out. */
export const signing: Area = (world) => {
  const book = world.use(evaluationBook)
  const outcome = world.use(results)

  return {
    'POST /valuation/valuationWorkOrder/signIn': ({ body, user }) => {
      const { workOrderId, signAddr, signLnglat, valuationMethod = '' } = body as Signing
      const order = book.orderOf(workOrderId)
      if (!order || !book.isOwn(order, user)) return fail('工单不存在或已移交')
      // The empty text counts as signed in, so this must compare with undefined and not test for
      // truth.
      if (order.signInAddress !== undefined) return fail('该工单已签到，请勿重复签到')
      if (signAddr === undefined || signLnglat === undefined) return fail('签到信息不完整')
      // Orders of a project need a non-empty address and 10 or 20; outside projects an empty
      // address passes.
      if (order.projectId && (!signAddr || !['10', '20'].includes(valuationMethod)))
        return fail('请选择签到地址和入户类型')
      book.signIn(order, signAddr)
      return ok()
    },
    'POST /valuation/valuationWorkOrder/completeValuation': ({ body, user }) => {
      const { workOrderId, signAddr, signLnglat } = body as Signing
      const order = book.orderOf(workOrderId)
      if (!order || !book.isOwn(order, user)) return fail('工单不存在或已移交')
      if (order.completeTime) return fail('该评估已完成，请勿重复提交')
      if (order.signInAddress === undefined) return fail('请先签到')
      if (signAddr === undefined || signLnglat === undefined) return fail('签退信息不完整')
      if (!outcome.isComplete(order)) return fail('还有未完成的评估问卷')
      Object.assign(order, { completeTime: timeText(), grades: outcome.gradesOf(order) })
      return ok()
    },
  }
}
