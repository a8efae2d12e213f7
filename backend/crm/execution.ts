/*
 * Carries follow-ups of one variant from sign-in to submission, with the order's status deciding
 * which step is open. Sign-in and submission look the order up among the caller's own, collect a
 * fault text or nothing, and touch the book once no fault is left. A visit has its place checked
 * at both ends by the same distance rule, while a phone call can be submitted straight away. A
 * recording may come with the submission or in a request of its own, and both go through the same
 * helper.
 */
import { fail, ok, type Area } from '../core.ts'
import { fileStore } from '../files.ts'
import { crmBooks } from './book.ts'
import { CLOSED, CREATED, FINISHED, LOCKED, PHONE, type Order, type Variant } from './tables.ts'

/**
 * In metres. The limit itself still passes: 500 is accepted, 500.4 is refused and reported as 500.
 */
const REACH = 500

type Fields = Record<string, string>
/**
 * Uploaded files are dropped, a repeated name keeps its last value, and no form at all gives an
 * empty object.
 */
const fieldsOf = (form?: FormData): Fields =>
  Object.fromEntries(
    [...(form ?? [])].flatMap(([name, value]) => (typeof value === 'string' ? [[name, value]] : [])),
  )

/** A follow-up is carried out: signed in at the customer's, and submitted with its recording. */
export const crmExecution =
  (variant: Variant): Area =>
  (world) => {
    const book = world.use(crmBooks[variant])
    const files = world.use(fileStore)
    const base = `/crm/${variant}Order`

    /** Why nobody can sign in or out from there; a photo of the door plate counts everywhere. */
    function placeFault(order: Order, sign: string, lnglat?: string, png?: string) {
      if (png?.startsWith('data:image/')) return
      const metres = book.away(order, lnglat)
      // Must come before the comparison: undefined > 500 is false, so an unknown distance would
      // count as near enough.
      if (metres === undefined) return `没有收到${sign}位置`
      if (metres > REACH) return `${sign}距离不能超过${REACH}米，当前距离${Math.round(metres)}米`
    }

    // Gives the first fault found, or undefined when the order may be finished. The order of the
    // checks matters: the follow-up fields are asked of both kinds, then phone calls leave, and
    // the rest concerns visits only.
    function submissionFault(order: Order, sent: Fields) {
      if (order.status === FINISHED) return '该跟进已提交，请勿重复提交'
      if (!sent.followerStatus || sent.followerStatus === '20') return '请选择跟进状态'
      // A planned next follow-up needs its time, unless this one closes the customer's follow-up.
      if (sent.nextType && !sent.nextAppointTime && sent.followerStatus !== CLOSED)
        return '请选择下次跟进时间'
      if (order.type === PHONE) return
      if (order.status === CREATED) return '请先签到'
      if (sent.status !== FINISHED || !sent.signOutAddr) return '签退信息不完整'
      // A locked order is let through without a photo; other visits need one in the book.
      if (order.status !== LOCKED && !book.hasPhoto(order)) return '请上传拜访图片'
      return placeFault(order, '签退', sent.signOutLnglat, sent.signOutPng)
    }

    /** The recording that comes with a form, or the stored one that it names. */
    async function recordingOf(order: Order, form: FormData | undefined, sent: Fields) {
      const file = await files.addUpload(form, `voice-${order.orderId}`, 'voiceFile')
      // A new upload wins. Otherwise the stored recording stays only if the form names exactly its
      // address; with neither, the address becomes empty and the status "10".
      const voiceUrl = file?.url ?? (sent.voiceData === order.voiceUrl ? order.voiceUrl : '')
      return { voiceUrl, voiceTime: Number(sent.voiceTime) || 0, voiceStatus: voiceUrl ? '30' : '10' }
    }

    return {
      [`POST ${base}/checkPosition`]: ({ user, body }) => {
        const { orderId, status, signInLnglat, signInAddr, signInPng } = body as Fields
        const order = book.ordersOf(user).find((one) => one.orderId === orderId)
        if (!order || status !== '20' || signInAddr === undefined) return fail('签到信息不完整')
        if (order.status !== CREATED) return fail('该工单已签到，请勿重复签到')
        const fault = placeFault(order, '签到', signInLnglat, signInPng)
        if (fault) return fail(fault)
        book.signIn(order, signInAddr)
        return ok()
      },
      [`POST ${base}/submitOrder`]: async ({ user, form }) => {
        const sent = fieldsOf(form)
        const order = book.ordersOf(user).find((one) => one.orderId === sent.orderId)
        const fault = order ? submissionFault(order, sent) : '工单不存在'
        if (!order || fault) return fail(fault!)
        const { followerStatus, nextType = '', nextAppointTime = '', remark = '', signOutAddr = '' } = sent
        // The default steps in only when the field is absent, so an empty value that was sent
        // clears the intentions.
        const { intentionBusiness = order.intentionBusiness } = sent
        // Runs after the checks, so a refused submission stores no file.
        const recording = await recordingOf(order, form, sent)
        const outcome = { followerStatus, nextType, nextAppointTime, remark, signOutAddr, intentionBusiness }
        book.finish(order, { ...outcome, ...recording })
        return ok()
      },
      [`POST ${base}/uploadVoiceFile`]: async ({ form }) => {
        const sent = fieldsOf(form)
        const order = book.orders.get(sent.orderId ?? '')
        // The "-" replaces whatever address the form names, so that a stored recording is not
        // taken for a new one. Without a file the request fails before the order is changed.
        const recording = order && (await recordingOf(order, form, { ...sent, voiceData: '-' }))
        if (!recording?.voiceUrl) return fail('没有收到录音文件')
        Object.assign(order!, recording)
        return ok()
      },
    }
  }
