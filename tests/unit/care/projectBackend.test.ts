import { beforeEach, expect, test } from 'vitest'
import { at, dayText, World } from '../../../backend/core.ts'
import { photoGroups } from '../../../backend/care/caseload.ts'
import { fileStore } from '../../../backend/files.ts'
import { createBackend } from '../../../backend/index.ts'
import { sessions } from '../../../backend/session.ts'
import { users } from '../../../backend/users.ts'
import type { ProjectDay, ProjectOrderRow } from '@/records/care/projectOrder'

const HERE = '121.473700,31.230400'
const PHOTO = `data:image/png;base64,${btoa('photo')}`
const PROJECT_ID = '9001'

let world: World
let answer: (request: Request) => Promise<Response>

async function call(method: string, path: string, body?: object) {
  const headers = { authorization: 'nurse', 'content-type': 'application/json' }
  const request = new Request(`http://phone/api${path}`, { method, headers, body: JSON.stringify(body) })
  return (await answer(request)).json()
}
const post = (path: string, body: object = {}) => call('POST', `/projectcareorder${path}`, body)

beforeEach(async () => {
  world = new World()
  world.use(sessions).set('nurse', users[3]!)
  answer = createBackend(world)
  await call('GET', `/system/map/regeo/${HERE}`) // settles where the customers live
})

async function today(): Promise<ProjectDay> {
  const [appointStartTime, appointEndTime] = [`${dayText()} 00:00:00`, `${dayText()} 23:59:59`]
  const query = { projectId: PROJECT_ID, careOrderType: 1, appointStartTime, appointEndTime }
  return (await post('/order/appListByQuery', query)).data
}
const visitOf = async (name: string): Promise<ProjectOrderRow> =>
  (await today()).doing.find(({ careCustName }) => careCustName === name)!

test('a visit goes through its states, and only in their order', async () => {
  const { careOrderId } = await visitOf('柳如珍')
  const signIn = { careOrderId, careOrderStatus: '20', signInAddr: '', signInLnglat: HERE }
  const signOut = { careOrderId, careOrderStatus: '50', signOutAddr: '', signOutLnglat: HERE }
  const items = [{ serviceItemId: '7101', serviceCount: 1 }]
  const choose = { careOrderId, careOrderStatus: '32', projectCareOrderItems: items }
  const submit = { careOrderId, careOrderStatus: 40, signBase64: PHOTO, voiceBase64: PHOTO, evaluateScore: 5 }
  for (const group of Object.values(photoGroups({ careOrderId: String(careOrderId) })))
    world.use(fileStore).add(group, 'photo.jpg', new Uint8Array(1))
  const steps: [path: string, body: object, status: string][] = [
    ['/order/checkPosition', signIn, '20'],
    ['/order/choiceServiceItem', choose, '32'],
    ['/order/submitOrder', submit, '40'],
    ['/order/checkPosition', signOut, '50'],
  ]
  for (const [index, [path, body, status]] of steps.entries()) {
    for (const [later, tooSoon] of steps.slice(index + 1)) {
      expect(await post(later, tooSoon), `${status} before its turn`).toMatchObject({ code: 500 })
    }
    expect(await post(path, body)).toMatchObject({ code: 200 })
    const { data } = await call('GET', `/projectcareorder/order/detailById?careOrderId=${careOrderId}`)
    expect(data.order.careOrderStatus).toBe(status)
    if (status !== '32') expect(await post(path, body), `${status} twice`).toMatchObject({ code: 500 })
  }
  expect((await today()).ado.map((visit) => visit.careOrderId)).toContain(careOrderId)
})

test.each([
  ['江德海', '20', HERE, '签到距离不能超过500米，当前约1.3公里'],
  ['江德海', '20', '', '操作成功'],
  ['邱志成', '20', HERE, '未到预约时间，无法签到'],
  ['施月英', '50', HERE, '签退距离不能超过500米，当前约1.5公里'],
  ['施月英', '50', '0.0,0.0', '未获取到定位，签退距离不能超过500米'],
])('the position check for %s, to reach %s from "%s"', async (name, careOrderStatus, lnglat, text) => {
  const { careOrderId } = await visitOf(name)
  const body = { careOrderId, careOrderStatus, signInLnglat: lnglat, signOutLnglat: lnglat }
  expect((await post('/order/checkPosition', body)).msg).toBe(text)
})

test('a refused visit is made once more, and an offered one accepted', async () => {
  const refused = { careOrderType: 1, projectId: PROJECT_ID, auditStatus: '2' }
  const { rows } = await post('/order/findCareOrderList', refused)
  const again = rows.find(({ childrenOrderId }: ProjectOrderRow) => !childrenOrderId)
  const appointTime = at(40, '09:00:00')
  expect(await post('/order/rescheduleOrder', { ...again, appointTime })).toMatchObject({ code: 200 })
  expect((await post('/order/findCareOrderList', refused)).total).toBe(rows.length - 1)

  const offered = (await today()).undo[0]!
  const offer = { careCustId: offered.custId, receivingOrderId: offered.receivingOrderId, appointTime }
  expect(await call('POST', '/careorder/nursing/appointment', offer)).toMatchObject({ code: 200 })
  expect((await today()).undo).toHaveLength(0)
})
