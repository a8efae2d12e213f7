/*
 * Takes an order through vital signs, choice of plan and submission, with cancelling and appealing
 * as side paths. `implStatus` governs the sequence: 0 means not signed in, 1 is open for
 * recording, and the submission sets 2, after which the visit's data are closed except to an
 * appeal. `onRecord` puts the check for cancelled orders in front of a handler. Photos do not come
 * with the submission; they are counted in the file store, under the order's groups, so they must
 * be uploaded before.
 */
import type { VitalSigns } from '../../src/records/care/vitalSigns.ts'
import { fail, missing, ok, timeText, type Area } from '../core.ts'
import { fileIdOf, fileStore } from '../files.ts'
import { photoGroups, type Caseload, type Order } from './caseload.ts'
import { careHandlers, readText } from './data.ts'
import { orderDetail } from './orderViews.ts'

const SIGNS = ['temperature', 'pulse', 'breathing', 'highPressure', 'lowPressure'] as const

/**
 * Values are tested as text, so a 0 counts as filled in, while undefined, null and an empty string
 * do not.
 */
export const hasVitalSigns = (order: Partial<VitalSigns>) =>
  SIGNS.every((key) => `${order[key] ?? ''}` !== '')

/** Keeps the vital signs of a body that has all five. */
function keepVitalSigns(order: Order, body: Partial<VitalSigns>) {
  // The check comes before any copying, so an incomplete set leaves the earlier values whole
  // instead of mixing old and new.
  if (!hasVitalSigns(body)) return false
  for (const key of SIGNS) order[key] = body[key]
  return true
}

/**
 * The body of the submission. `param` is JSON text, which `readText` turns into the `Particulars`.
 */
interface ServiceRecord {
  base64: string
  voice: string
  actualContent: string
  actualContentDesc: string
  param: string
}

/** What the text inside a submission holds. */
type Particulars = VitalSigns & { evaluateScore: number; performerMark: string }

/**
 * Vital signs are optional here: a full set replaces the stored one, a partial set is ignored.
 */
interface Appeal extends Partial<VitalSigns> {
  representationsReason?: string
  voice?: string
  /** The photos of a training order's appeal, uploaded before without a group. */
  fileDtoList?: { fileDtoList?: { url: string }[] }
}

/** A nursing order from its vital signs to the submission, and the appeal after a refused audit. */
export const execution: Area = (world) => {
  const { onOrder } = careHandlers(world)
  const store = world.use(fileStore)

  /** Nothing more is recorded of a cancelled order. */
  const onRecord = <B>(answer: (order: Order, body: B, work: Caseload) => unknown) =>
    onOrder<B>((order, body, work) =>
      order.careOrderStatus === '3' ? fail('该工单已取消') : answer(order, body, work),
    )

  // Built on `onOrder`, so a cancelled order can still be looked at.
  const detail = onOrder((order, _body, work) => ok(orderDetail(world, work, order)))
  const photosOf = (order: Order, group: keyof ReturnType<typeof photoGroups>) =>
    store.group(photoGroups(order)[group]).length
  // Without a new recording the earlier evaluation stays, which an appeal without a voice relies
  // on.
  const keepVoice = (order: Order, voice?: string) => {
    if (voice) order.evaluateFile = store.addDataUrl(order.careOrderId, 'evaluation', voice)
  }

  return {
    'POST /careorder/nursing/custDetail': detail,
    'POST /careorder/order/findCareOrderById': detail,
    'POST /careorder/training/custDetailByOrderId': detail,

    'POST /careorder/order/saveLifeInfo': onRecord<Partial<VitalSigns>>((order, body, work) => {
      // Together with the next check this leaves just `implStatus` 1: signed in and not yet
      // submitted.
      if (order.implStatus === 0) return fail('请先签到')
      if (order.implStatus > 1) return fail('服务已提交，不能修改生命体征')
      if (!photosOf(order, 'preServicePicture')) return fail('请上传服务前照片')
      if (!keepVitalSigns(order, body)) return fail('生命体征不完整')
      // the plan of an order that is booked anew is settled
      if (order.careOrderSignStatus !== '2') order.careOrderSignStatus = order.parentOrderId ? '2' : '1'
      return { ...ok(), reportTime: work.customerOf(order).info.reportTime || timeText() }
    }),

    /** The older vital-signs page saves before the sign-in and leads on without a plan choice. */
    'POST /careorder/nursing/orderUpdate': onRecord<Partial<VitalSigns>>((order, body) => {
      if (order.implStatus > 1) return fail('服务已提交，不能修改生命体征')
      if (!keepVitalSigns(order, body)) return fail('生命体征不完整')
      // '2' is also what choosing a plan sets, so an order that already has one skips the choice.
      order.careOrderSignStatus = order.carePlanId ? '2' : '1'
      return ok()
    }),
    'POST /careorder/nursing/getCareCustList': onOrder((order, _body, work) =>
      ok({ ...orderDetail(world, work, order), isSave: hasVitalSigns(order) }),
    ),

    'POST /careorder/order/setCareOrderPlan': onRecord<{ carePlanId?: string }>((order, body, work) => {
      const plan = work.plan(body.carePlanId)
      // The plan must belong to the order's own customer, whatever id the body names.
      if (!plan || plan.careCustId !== order.careCustId) return fail('计划不存在')
      if (order.implStatus > 1) return fail('服务已提交，不能更换计划')
      const holder = work.orderFor(plan)
      if (holder?.careOrderStatus === '2') return fail('该计划已执行')
      // This must precede the next assignment, while `order` still has its old plan: with A on p1
      // and B on p2, choosing p2 for A moves B to p1. If the order itself is the holder, nothing
      // moves.
      if (holder) holder.carePlanId = order.carePlanId // two booked orders change plans
      order.carePlanId = plan.carePlanId
      order.careOrderSignStatus = '2'
      return ok()
    }),

    'POST /careorder/order/cancelOrderService': onOrder((order) => {
      // A signed-in order can still be cancelled until it is submitted; a second cancelling fails
      // because the status is no longer '1'.
      if (order.careOrderStatus !== '1' || order.implStatus > 1) return fail('该工单已执行，无法取消')
      Object.assign(order, { careOrderStatus: '3', cancelTime: timeText() })
      return ok()
    }),

    'POST /careorder/nursing/implement': onRecord<Partial<ServiceRecord>>((order, body) => {
      if (order.implStatus === 0) return fail('请先签到')
      if (order.implStatus > 1) return fail('该工单已提交，请勿重复提交')
      // Unreadable text yields an empty object, so the request ends in the messages below rather
      // than in an exception.
      const { evaluateScore, performerMark, ...vitals } = readText<Particulars>(body.param)
      // The whole list is evaluated before `missing` sees it, so complete vital signs are stored
      // as part of this check.
      const fault = missing(
        [body.base64, '签名不能为空！'],
        [body.voice, '客户语音评价不能为空！'],
        [photosOf(order, 'inServicePicture') >= 2, '必须上传至少2张以上的服务中图片!'],
        [photosOf(order, 'afterServicePicture'), '必须上传至少1张以上的服务后图片!'],
        [photosOf(order, 'medicalInsurancePicture'), '请至少上传一张医保照片！'],
        [evaluateScore, '服务评价不能为空'],
        [keepVitalSigns(order, vitals), '生命体征不完整'],
      )
      if (fault) return fail(fault)
      // Voice and signature are stored after the checks, so a refused submission adds no files.
      keepVoice(order, body.voice)
      Object.assign(order, {
        implStatus: 2,
        sign: store.addDataUrl(order.careOrderId, 'sign', body.base64!),
        actualContent: body.actualContent,
        actualContentDesc: body.actualContentDesc,
        evaluateScore,
        performerMark,
      })
      return ok()
    }),

    'POST /careorder/order/applyForAppeal': onOrder<Appeal>((order, body) => {
      // The appeal sets the audit back to '0', so a second one is turned away here unless the
      // audit has been refused again.
      if (order.auditStatus !== '2') return fail('只有审核拒绝的工单可以申诉')
      if (order.childrenOrderId) return fail('该工单已重新预约，不能申诉')
      if (!body.representationsReason) return fail('申述理由不能为空')
      keepVitalSigns(order, body)
      keepVoice(order, body.voice)
      for (const { url } of body.fileDtoList?.fileDtoList ?? []) {
        // Giving the photo a `bizId` puts it into the appeal's group; an address without a stored
        // file is skipped.
        const photo = store.get(fileIdOf(url))
        if (photo) photo.bizId = photoGroups(order).representationsPicture
      }
      Object.assign(order, { auditStatus: '0', representationsReason: body.representationsReason })
      return ok()
    }),
  }
}
