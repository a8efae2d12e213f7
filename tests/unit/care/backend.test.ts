/*
 * Drives the backend in process through nursing and training visits. Before each test a new World
 * gets a nurse and a trainer session and the clock is stopped; call builds a Request for the
 * current backend, and post adds the path prefix and the nurse's session. Nothing done in one test
 * reaches the next. Within a test the order of steps matters, as many expectations are refusals
 * that hold only until the next step is done.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { at, dayText, World } from '../../../backend/core.ts'
import { createBackend } from '../../../backend/index.ts'
import { sessions } from '../../../backend/session.ts'
import { users } from '../../../backend/users.ts'
import type { CareOrder, CareOrderRow } from '@/records/care/careOrder'

const HERE = '121.473700,31.230400'
/**
 * Serves as picture, signature and voice alike.
 */
const PHOTO = `data:image/png;base64,${btoa('photo')}`
const VITALS = { temperature: '36.5', pulse: '72', breathing: '18', highPressure: '120', lowPressure: '80' }

let answer: (request: Request) => Promise<Response>

async function call(method: string, path: string, body?: object, authorization = 'nurse') {
  // A form travels without a content type of ours, because Request has to write the multipart
  // boundary into that header itself. Everything else goes as JSON.
  const isForm = body instanceof FormData
  const request = new Request(`http://phone/api${path}`, {
    method,
    headers: { authorization, ...(isForm ? {} : { 'content-type': 'application/json' }) },
    body: isForm ? body : body && JSON.stringify(body),
  })
  return (await answer(request)).json()
}
const post = (path: string, body: object = {}) => call('POST', `/careorder${path}`, body)

beforeEach(async () => {
  // Without fake timers this sets Date alone and holds it still, so dates worked out by the test
  // and by the backend agree throughout.
  vi.setSystemTime(new Date().setSeconds(0)) // no midnight falls into a test
  const world = new World()
  world.use(sessions).set('nurse', users[1]!).set('trainer', users[2]!)
  answer = createBackend(world)
  await call('GET', `/system/map/regeo/${HERE}`) // settles where the customers live
})

afterEach(() => void vi.useRealTimers())

/**
 * Looks among today's orders of status 1 only. When the customer has none left, find gives
 * undefined, which the test of the special report relies on.
 */
async function orderOf(name: string): Promise<CareOrderRow> {
  const { data } = await post('/order/homePage', { calendarTimeStr: dayText(), careOrderType: '1' })
  return data.find((row: CareOrderRow) => row.custName === name && row.careOrderStatus === '1')
}

/**
 * An implStatus of 1 signs in and 3 signs out, both through the same endpoint.
 */
const sign = (order: CareOrderRow, implStatus: 1 | 3, signInLnglat = HERE) =>
  post('/nursing/checkPosition', { careOrderId: order.careOrderId, implStatus, signInLnglat })

test('a visit goes from the booking to the sign-out and shows what was recorded', async () => {
  const { rows } = await post('/customer/unAppointedCustList', { type: '1', careCustName: '程志远' })
  const { careCustId } = rows[0]
  const plans = await post('/nursing/selectCarePlanListByCust', { careCustId, dateType: '1', planType: '1' })
  const { carePlanId } = plans.data[1]
  // The booking is for the start of today, so the visit is in today's list and its time has
  // already come.
  const booking = { careCustId, carePlanId, appointTime: at(0, '00:00:00') }
  expect(await post('/nursing/appointment', booking)).toMatchObject({ code: 200 })
  // A plan carries one order, so repeating the same booking is refused.
  expect((await post('/nursing/appointment', booking)).msg).toBe('该计划已有工单，请选择其他计划')

  const order = await orderOf('程志远')
  const { careOrderId } = order
  // Taken after the booking, so the new order is already among the unexecuted ones when the counts
  // are compared at the end.
  const counts = (await post('/order/findCareOrderCount', { careOrderType: '1' })).data
  // his home is some 540 metres away: the door plate proves the visit
  expect((await sign(order, 1)).msg).toContain('超出500米')
  expect(await post('/nursing/addSignInPng', { bizId: careOrderId, base64: PHOTO })).toMatchObject({
    code: 200,
  })
  // This refusal shows that the photo itself has signed the nurse in, without a position near the
  // home.
  expect((await sign(order, 1)).msg).toBe('无法重复签到')
  // A nurse can have one visit open at a time. 陈桂芳 is refused here although her order passes the
  // position check elsewhere.
  expect((await sign(await orderOf('陈桂芳'), 1)).msg).toBe('您还有未执行签退的工单！')

  // The bizId names the group a photo belongs to. An order has separate groups for before, during
  // and after the service and for the insurance.
  const upload = (bizId: unknown) => {
    const form = new FormData()
    form.set('file', new File(['photo'], 'photo.jpg', { type: 'image/jpeg' }))
    form.set('bizId', String(bizId))
    return post('/nursing/uploadOrderPhoto', form)
  }
  const groups: CareOrder = (await post('/nursing/custDetail', { careOrderId })).data
  expect((await post('/order/saveLifeInfo', { careOrderId, ...VITALS })).msg).toBe('请上传服务前照片')
  await upload(groups.preServicePicture)
  expect((await post('/order/saveLifeInfo', { careOrderId, ...VITALS })).reportTime).toBeTruthy()
  // Recording the vital signs brings careOrderSignStatus to 1, and setting the plan then brings it
  // to 2.
  expect((await orderOf('程志远')).careOrderSignStatus).toBe('1')
  await post('/order/setCareOrderPlan', { careOrderId, carePlanId: plans.data[2].carePlanId })
  const signedIn: CareOrder = (await post('/nursing/custDetail', { careOrderId })).data
  expect(signedIn).toMatchObject({ ...VITALS, implStatus: 1, careOrderSignStatus: '2' })

  // The first of the two photos needed from during the service; the refusal further down comes
  // with just this one.
  const { data: photo } = await upload(signedIn.inServicePicture)
  expect((await call('GET', `/careorder/nursing/getOrderPhoto/${signedIn.inServicePicture}`)).data).toEqual([
    expect.objectContaining({ bizFileId: photo.bizFileId, url: photo.url }),
  ])

  // Being signed in is not enough to sign out: the service record has to be submitted first.
  expect((await sign(order, 3)).msg).toBe('服务尚未提交，无法签退')
  // The backend takes param as text, so this JSON is encoded once more as part of the body.
  const param = JSON.stringify({ ...VITALS, evaluateScore: 4, performerMark: '一切正常' })
  const record = { bizId: careOrderId, base64: PHOTO, voice: PHOTO, actualContent: '101', param }
  expect((await post('/nursing/implement', record)).msg).toBe('必须上传至少2张以上的服务中图片!')
  // With this second photo the rule of two is met, and the next refusal is about the insurance
  // photo instead.
  await upload(signedIn.inServicePicture)
  await upload(signedIn.afterServicePicture)
  expect((await post('/nursing/implement', record)).msg).toBe('请至少上传一张医保照片！')
  await upload(signedIn.medicalInsurancePicture)
  expect(await post('/nursing/implement', record)).toMatchObject({ code: 200 })
  expect(await post('/nursing/addSignOutPng', { bizId: careOrderId, base64: PHOTO })).toMatchObject({
    code: 200,
  })

  const done: CareOrder = (await post('/nursing/custDetail', { careOrderId })).data
  expect(done).toMatchObject({ implStatus: 3, auditStatus: '0', evaluateScore: 4, performerMark: '一切正常' })
  // The stored signature is fetched by its own path, without the api prefix that call would add.
  expect((await answer(new Request(`http://phone${done.sign}`))).status).toBe(200)
  const after = (await post('/order/findCareOrderCount', { careOrderType: '1' })).data
  // One visit moves from unexecuted to waiting for its audit, and it counts as finished this month
  // before the audit is done.
  expect(after).toMatchObject({
    unExecutedCount: counts.unExecutedCount - 1,
    unAuditCount: counts.unAuditCount + 1,
    thisMonthFinishedCount: counts.thisMonthFinishedCount + 1,
  })
})

describe('the position check', () => {
  // Each customer's order stands for one outcome of the check, so a change to the backend's test
  // data can break a row here.
  test.each([
    ['陈桂芳', '操作成功'],
    ['王秀兰', '当前位置距离客户住址约1.2公里，超出500米'],
    ['孙玉珍', '未达到间隔时间，无法签到'],
    ['赵国强', '检测到当前用户的位置和系统位置不一致，是否需要核定位置？'],
    ['周福生', '未到预约时间，无法签到'],
  ])('answers %s with %s', async (name, text) => {
    expect((await sign(await orderOf(name), 1)).msg).toBe(text)
  })

  test('accepts a home that was corrected, also with a fix that is not converted to the map', async () => {
    const order = await orderOf('赵国强')
    await sign(order, 1)
    // Taken as they stand, this position and HERE are about 490 metres apart, just within the 500
    // that the refusals name.
    const fix = { careOrderId: order.careOrderId, lnglat: '121.469100,31.232300' }
    expect(await post('/nursing/updateLnglatAndAddressFlag', fix)).toMatchObject({ code: 200 })
    expect(await sign(order, 1)).toMatchObject({ code: 200 })
  })

  test('refuses a position that is none', async () => {
    // Zero coordinates are answered as no position at all, not as a home that is too far away.
    expect((await sign(await orderOf('陈桂芳'), 1, '0.0,0.0')).msg).toBe('未获取到有效定位')
  })
})

test('a training visit is signed in at the door, and its sign-out carries the record', async () => {
  // Training has its own path prefix and needs the trainer's session, so post cannot be used here.
  const train = (path: string, body: object) => call('POST', `/careorder/training${path}`, body, 'trainer')
  const { data } = await train('/unExecutedTrain', { careCustName: '陈桂芳' })
  const { careOrderId } = data[0]
  const check = { careOrderId, signInLnglat: HERE }
  expect(await train('/checkPosition', { ...check, implStatus: 1 })).toMatchObject({ code: 200 })
  const record = { voice: PHOTO, evaluateScore: 4, actualContent: '201', actualContentDesc: '家属照护指导' }
  // Signing out takes the record along in the same request, where nursing submits it separately
  // beforehand.
  expect(await train('/checkPosition', { ...check, implStatus: 3, ...record })).toMatchObject({ code: 200 })
  const order: CareOrder = (await train('/custDetailByOrderId', { careOrderId })).data
  expect(order).toMatchObject({ implStatus: 3, evaluateScore: 4, actualContent: '201' })
  expect((await answer(new Request(`http://phone${order.evaluateFile}`))).status).toBe(200)
})

test('a refused order is appealed once, or booked anew', async () => {
  // A function, because the list has to be asked for again after the new booking.
  const refused = async () =>
    (await post('/order/findCareOrderList', { careOrderType: '1', auditStatus: '2' })).rows as CareOrderRow[]
  // A childrenOrderId marks a refused order that was booked anew already. Two without one are
  // needed, for the appeal and for the booking.
  const [first, second] = (await refused()).filter((row) => !row.childrenOrderId)
  const appeal = { careOrderId: first!.careOrderId, representationsReason: '已补充照片' }
  expect(await post('/order/applyForAppeal', appeal)).toMatchObject({ code: 200 })
  // The first appeal ends the refused state, and that is why a second one finds nothing to appeal.
  expect((await post('/order/applyForAppeal', appeal)).msg).toBe('只有审核拒绝的工单可以申诉')

  const { careCustId, careOrderId, carePlanId } = second!
  // Sending the refused order's id along ties the new booking to it.
  const again = { careCustId, careOrderId, carePlanId, appointTime: at(1, '09:00:00') }
  expect(await post('/nursing/appointment', again)).toMatchObject({ code: 200 })
  // The refused order stays in its list and now carries the id of its successor.
  expect((await refused()).find((row) => row.careOrderId === careOrderId)!.childrenOrderId).toBeTruthy()
})

test('a special report deletes the booked orders and lasts until it is cancelled', async () => {
  const { custId: careCustId } = await orderOf('陈桂芳')
  const report = { careCustId, reportType: 3, reportTime: at(-1, '08:00:00'), urls: ['photo'] }
  expect((await post('/nursing/reportingCheck', report)).data).toBe(true)
  await post('/nursing/reporting', report)
  // The order found at the start of the test is gone from today's list.
  expect(await orderOf('陈桂芳')).toBeUndefined()
  const status = async () => (await post('/customer/getCustInfo', { careCustId })).data.customerStatus
  expect(await status()).toBe(3)
  // Type 9 cancels the report, and the customer's status goes from 3 back to 1.
  await post('/nursing/reporting', { ...report, reportType: '9' })
  expect(await status()).toBe(1)
})
