/*
 * Takes a visit from the choice of services to its submission and, if the audit refuses it,
 * through an appeal. Choosing items sets status '32', which submission requires before it sets
 * '40'. A refused visit stays at '50' while its items are changed, and the appeal then puts its
 * audit status back to '0'. Changes are written straight to the visit found by onVisit, and
 * recordings go to the file store under the visit's id.
 */
import type { ProjectCareOrderItem } from '../../../src/records/care/projectOrder.ts'
import type { VitalSigns } from '../../../src/records/care/vitalSigns.ts'
import { fail, missing, ok, type Area } from '../../core.ts'
import { fileStore } from '../../files.ts'
import { photoGroups } from '../caseload.ts'
import { CATALOGUE, chosen } from './catalogue.ts'
import { projectHandlers } from './handlers.ts'
import { visitDetail } from './views.ts'
import { clientOf } from './visits.ts'
import type { Visit } from './records.ts'

interface Choice {
  careOrderStatus?: string
  projectCareOrderItems?: ProjectCareOrderItem[]
}

interface Record {
  signBase64?: string
  voiceBase64?: string
  evaluateScore?: number
  performerMark?: string
}

interface Appeal extends Partial<VitalSigns> {
  representationsReason?: string
  voice?: string
}

/** Items are chosen from the sign-in to the submission, and once more while a refused audit is appealed. */
const takesItems = (visit: Visit, status: unknown) =>
  status === '50'
    ? visit.careOrderStatus === '50' && visit.auditStatus === '2'
    : ['20', '31', '32'].includes(visit.careOrderStatus)

/** A project's order from the choice of its items to the submission, and the appeal after a refused audit. */
export const projectExecution: Area = (world) => {
  const { onVisit } = projectHandlers(world)
  const store = world.use(fileStore)
  // Returns what the visit keeps as its reference to the stored signature or recording.
  const keep = (visit: Visit, name: string, text: string) => store.addDataUrl(visit.careOrderId, name, text)

  return {
    'GET /projectcareorder/order/detailById': onVisit((visit, _body, work) => ok(visitDetail(work, visit))),

    'POST /projectcareorder/projectServiceItem/listByIds': ({ body }) => {
      // Ids become text first, so numbers in the request match; a missing list gives an empty
      // answer, and unknown ids are dropped.
      const ids = ((body as { serviceItemIds?: unknown[] }).serviceItemIds ?? []).map(String)
      const services = Object.values(CATALOGUE).flat()
      return ok(services.filter(({ serviceItemId }) => ids.includes(String(serviceItemId))))
    },

    'POST /projectcareorder/order/choiceServiceItem': onVisit<Choice>((visit, body, work) => {
      // Status '10' would fail the next check too, but here the user is told to sign in first.
      if (visit.careOrderStatus === '10') return fail('请先签到')
      if (!takesItems(visit, String(body.careOrderStatus))) return fail('服务已提交，不能更改服务项目')
      const granted = clientOf(work, visit).services[visit.careOrderType]
      // Keeps items with a positive count that this customer is granted for the visit's kind of
      // service. Others are dropped silently, so the request fails only if nothing is left.
      const items = (body.projectCareOrderItems ?? []).filter(
        ({ serviceItemId, serviceCount }) => serviceCount > 0 && granted.includes(String(serviceItemId)),
      )
      if (!items.length) return fail('请至少选择一项服务！')
      // Names, durations and prices come from the catalogue; from the request only id and count
      // are used. The new list replaces the old one.
      visit.items = items.map(({ serviceItemId, serviceCount }) =>
        chosen(String(serviceItemId), serviceCount),
      )
      // An appeal must leave '50' as it is, or the visit would return to the stage before
      // submission.
      if (visit.careOrderStatus !== '50') visit.careOrderStatus = '32'
      return ok()
    }),

    'POST /projectcareorder/order/submitOrder': onVisit<Record>((visit, body) => {
      if (['40', '50'].includes(visit.careOrderStatus)) return fail('该工单已提交，请勿重复提交')
      // Status '32' is set only after a choice with at least one item, so this also rules out
      // submitting an empty visit.
      if (visit.careOrderStatus !== '32') return fail('请先选择服务项目')
      const isNursing = visit.careOrderType === '1'
      const groups = photoGroups(visit)
      // Training visits need no photos and pass at once. For nursing the number of photos in the
      // group is used, so 0 counts as missing.
      const has = (group: keyof typeof groups) => !isNursing || store.group(groups[group]).length
      const fault = missing(
        [body.signBase64, '签名不能为空！'],
        [body.voiceBase64, '客户语音评价不能为空！'],
        [has('preServicePicture'), '必须上传至少1张以上的服务前图片!'],
        [has('inServicePicture'), '必须上传至少1张以上的服务中图片!'],
        [has('afterServicePicture'), '必须上传至少1张以上的服务后图片!'],
        [body.evaluateScore, '服务评价不能为空'],
      )
      if (fault) return fail(fault)
      // Files are stored only after all checks have passed, so a rejected submission leaves no
      // signature or recording behind.
      Object.assign(visit, {
        careOrderStatus: '40',
        sign: keep(visit, 'sign', body.signBase64!),
        evaluateFile: keep(visit, 'evaluation', body.voiceBase64!),
        evaluateScore: Number(body.evaluateScore),
        performerMark: body.performerMark ?? '',
      })
      return ok()
    }),

    'POST /projectcareorder/order/applyForAppeal': onVisit<Appeal>((visit, body) => {
      if (visit.auditStatus !== '2') return fail('只有审核拒绝的工单可以申诉')
      if (visit.childrenOrderId) return fail('该工单已重新预约，不能申诉')
      if (!body.representationsReason) return fail('申述理由不能为空')
      // Without a new recording the one from the submission stays in place.
      if (body.voice) visit.evaluateFile = keep(visit, 'evaluation', body.voice)
      // This closes the appeal to further changes: with the audit status no longer '2', both a
      // second appeal and a new choice of items are refused. Items must therefore be corrected
      // before this call.
      Object.assign(visit, { auditStatus: '0', representationsReason: body.representationsReason })
      return ok()
    }),
  }
}
