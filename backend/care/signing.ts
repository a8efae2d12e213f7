/*
 * Moves an order through its visit: a sign-in takes implStatus from 0 to 1, a sign-out sets it to
 * 3 and hands the order over for audit. A request first passes the checks on the order's state,
 * then proof of place, which is either a position near the customer's home or a door plate photo.
 * At a training sign-out the visit's record must be complete as well. The order is changed in
 * place once these checks are through, and the first refusal found is the answer.
 */
import { dateOf, fail, missing, ok, timeText, type Area, type World } from '../core.ts'
import { fileStore } from '../files.ts'
import { distance, places, readPoint } from '../map.ts'
import { photoGroups, thisMonth, type Caseload, type Customer, type Order } from './caseload.ts'
import { careHandlers, readText } from './data.ts'
import { isLong } from './services.ts'

/** Metres from the customer's home within which a position is accepted. */
export const REACH = 500

/**
 * Signed in but not yet signed out, on an order whose careOrderStatus is still '1'.
 */
const isOpen = (order: Order) =>
  order.careOrderStatus === '1' && (order.implStatus === 1 || order.implStatus === 2)

/** Why an order cannot be signed in now, wherever the staff stands. */
function signInRefusal(work: Caseload, order: Order) {
  if (order.performerUserId !== work.user.uid) return fail(`该工单由${order.performerUserName}执行`)
  if (order.implStatus > 0) return fail('无法重复签到')
  if (order.careOrderStatus !== '1') return fail('该工单已取消')
  // Times are compared as text, which works because year, month and day come first at fixed width:
  // '2024-05' sorts before '2024-06', so a May order is refused in June.
  if (order.appointTime.slice(0, 7) < thisMonth())
    return fail('该工单已跨月，请删除工单重新预约或者修改时间！')
  if (order.appointTime > timeText()) return fail('未到预约时间，无法签到')
  const openOrders = work.orders.filter((other) => isOpen(other) && other.performerUserId === work.user.uid)
  // Asked before the general check below, which would also catch this case but with a less
  // specific message.
  if (openOrders.some((other) => other.careCustId === order.careCustId))
    return fail('该客户还有未执行完成的工单！')
  if (openOrders.length) return fail('您还有未执行签退的工单！')
  const { tooSoon } = work.customerOf(order)
  if (tooSoon) return fail('未达到间隔时间，无法签到', 500, { data: tooSoon })
}

/**
 * Why an order cannot be signed out now; undefined means that nothing stands against it.
 */
function signOutRefusal(work: Caseload, order: Order) {
  if (order.implStatus === 3) return fail('无法重复签退')
  // A nursing visit must have reached implStatus 2, its submitted service, while a training visit
  // can be signed out straight from 1.
  const served = order.careOrderType === '1' ? 2 : 1
  if (order.implStatus < served) return fail(served === 2 ? '服务尚未提交，无法签退' : '尚未签到，无法签退')
  if (order.appointTime.slice(0, 7) < thisMonth())
    return fail('该工单已跨月，请删除工单重新预约或者修改时间！')
  const service = work.serviceOf(order)
  // Minutes since the sign-in. They matter for long services alone: with 180 planned minutes and a
  // sign-in at 09:00, 11:30 gives 150 and is refused, 12:00 passes.
  const minutes = (Date.now() - dateOf(order.signInTime!).getTime()) / 60_000
  if (isLong(service) && minutes < service.minutes) return fail('服务时间未满足计划时间，无法签退！')
}

/** Why a position does not do. The staff may correct a recorded position that nobody has confirmed. */
function positionRefusal(world: World, customer: Customer, position: unknown, signsIn: boolean) {
  const known = world.use(places)
  const point = readPoint(position)
  if (!point) return fail('未获取到有效定位')
  known.seen(point)
  // A home set through updateLnglatAndAddressFlag takes precedence over the map's point for the
  // customer's spot.
  const metres = distance(point, customer.home ?? known.pointOf(customer.spot))
  // Exactly 500 metres still passes.
  if (metres <= REACH) return undefined
  // The question whether to correct the position is put at sign-in alone, and no longer once the
  // address has been confirmed. Otherwise the distance is reported, 1260 metres as 1.3.
  if (signsIn && customer.unconfirmed) return fail('检测到当前用户的位置和系统位置不一致，是否需要核定位置？')
  return fail(`当前位置距离客户住址约${(metres / 1000).toFixed(1)}公里，超出500米`)
}

function signIn(order: Order) {
  order.implStatus = 1
  order.signInTime = timeText()
  return ok()
}

/**
 * Status '2' with auditStatus '0' is what the order list counts as awaiting audit, and signOutTime
 * decides in which month the visit counts as finished.
 */
function signOut(order: Order) {
  Object.assign(order, { implStatus: 3, careOrderStatus: '2', auditStatus: '0', signOutTime: timeText() })
  return ok()
}

interface Check {
  implStatus?: number
  signInLnglat?: string
  /** There was no fix; the position is only a stand-in. */
  positioningSign?: boolean
}

/**
 * All fields are optional because they come from a request; keepRecord insists on the content, the
 * voice and the score, but not on actualContentDesc.
 */
interface TrainingRecord {
  voice?: string
  evaluateScore?: number
  actualContent?: string
  actualContentDesc?: string
}

/** Signing in and out, by position or by a photo of the door plate. */
export const signing: Area = (world) => {
  const { onOrder } = careHandlers(world)
  const store = world.use(fileStore)

  /** A training visit's record comes with its sign-out. */
  const keepRecord = (order: Order, { voice, evaluateScore, ...items }: TrainingRecord) => {
    // Other orders carry no such record; the undefined returned here reads as "no fault" to the
    // callers.
    if (order.careOrderType !== '2') return
    const fault = missing(
      [items.actualContent, '请选择服务计划'],
      [voice, '录音不能为空'],
      [evaluateScore, '服务评价不能为空'],
    )
    if (fault) return fault
    // Written after the check, so an incomplete record leaves the order's fields as they were. The
    // rest object is copied whole, which is why callers pick out the four fields instead of
    // passing the request body.
    Object.assign(order, items, { evaluateScore: Number(evaluateScore) })
    order.evaluateFile = store.addDataUrl(order.careOrderId, 'evaluation', voice!)
  }

  const checkPosition = onOrder<Check & TrainingRecord>((order, body, work) => {
    // Anything but 3 counts as a sign-in, also a missing implStatus, since Number(undefined) is
    // NaN.
    const signsIn = Number(body.implStatus) !== 3
    // The position is looked at only when the order's state raises no objection. With
    // positioningSign set, the sent coordinates are withheld, so a position that is no real fix is
    // not measured.
    const refusal =
      (signsIn ? signInRefusal : signOutRefusal)(work, order) ??
      positionRefusal(
        world,
        work.customerOf(order),
        body.positioningSign ? undefined : body.signInLnglat,
        signsIn,
      )
    if (refusal) return refusal
    if (signsIn) return signIn(order)
    const { voice, evaluateScore, actualContent, actualContentDesc } = body
    const fault = keepRecord(order, { voice, evaluateScore, actualContent, actualContentDesc })
    return fault ? fail(fault) : signOut(order)
  })

  // True when a picture arrived and was stored; getting the same text back from addDataUrl is
  // taken as not stored.
  const keepPhoto = (order: Order, base64?: string) =>
    !!base64 && store.addDataUrl(photoGroups(order).doorPlatePicture, 'door-plate', base64) !== base64

  const signInByPhoto = onOrder<{ base64?: string }>(
    (order, { base64 }, work) =>
      signInRefusal(work, order) ?? (keepPhoto(order, base64) ? signIn(order) : fail('没有收到门牌照片')),
  )

  const signOutByPhoto = onOrder<{ base64?: string; param?: string } & TrainingRecord>(
    (order, body, work) => {
      const refusal = signOutRefusal(work, order)
      if (refusal) return refusal
      if (!keepPhoto(order, body.base64)) return fail('没有收到门牌照片')
      // The score travels inside the text of param, while the voice and the contents are fields of
      // the body itself.
      const { evaluateScore } = readText<TrainingRecord>(body.param)
      const { voice, actualContent, actualContentDesc } = body
      const fault = keepRecord(order, { voice, evaluateScore, actualContent, actualContentDesc })
      return fault ? fail(fault) : signOut(order)
    },
  )

  // Nursing and training paths share their handlers, because the order's own careOrderType decides
  // which rules apply.
  return {
    'POST /careorder/nursing/checkPosition': checkPosition,
    'POST /careorder/training/checkPosition': checkPosition,
    'POST /careorder/nursing/addSignInPng': signInByPhoto,
    'POST /careorder/training/addSignInPng': signInByPhoto,
    'POST /careorder/nursing/addSignOutPng': signOutByPhoto,
    'POST /careorder/training/addSignOutPng': signOutByPhoto,

    'POST /careorder/nursing/updateLnglatAndAddressFlag': onOrder<{ lnglat?: string }>(
      (order, { lnglat }, work) => {
        const point = readPoint(lnglat)
        if (!point) return fail('位置无效，无法修改地址')
        const customer = work.customerOf(order)
        // Later position checks measure from this point, and clearing unconfirmed ends the offer
        // to correct it.
        customer.home = point
        customer.unconfirmed = false
        return ok()
      },
    ),
  }
}
