import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp, h, ref } from 'vue'
import FormDialog from '@/components/dialogs/FormDialog.vue'
import { useReportPhotos } from '@/flows/useReportPhotos'
import { useTrainingSignOut } from '@/pages/longCareDropIn/trainDropIn/executeInfo/useTrainingSignOut'
import { pageKey } from '@/platform/pages/page'
import {
  completionRate,
  customerState,
  hoursLeft,
  isAway,
  shortHours,
  type VisitRow,
} from '@/records/care/careService'
import { inPage } from '../inPage'

const photo = (name: string) => new File([name], name)
vi.mock('@/platform/camera', () => ({ takePhoto: async () => photo('plate') }))
vi.mock('@/platform/photo', () => ({ compressPhoto: async (file: File) => file }))

const request = vi.fn()
beforeEach(() => {
  vi.stubGlobal('fetch', request.mockReset())
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => void vi.unstubAllGlobals())

const answer = (body: object) => new Response(JSON.stringify(body))

test.each([
  [1.26, 3.04, '43.33'],
  [0, 0, '0.00'],
  [undefined, undefined, '0.00'],
])('%s of %s hours are %s percent, reckoned from what shows', (done, planned, rate) => {
  expect(completionRate(shortHours(done), shortHours(planned))).toBe(rate)
})

const customer = (row: Partial<VisitRow>): VisitRow => ({ careCustId: 1, careCustName: '', ...row })
const RETURN = '2027-03-04 10:00:00'

test.each([
  [{ reportType: 0, lastTime: '2027-03-01 09:00:00' }, '最近上门：2027-03-01 09:00:00', false],
  [{ reportType: '1', lastTime: '2027-03-01 09:00:00' }, `出院时间：${RETURN}`, false],
  [{ reportType: '2', lastTime: RETURN }, `最近上门：${RETURN}`, false],
  [{ reportType: 2, lastTime: null }, `回家时间：${RETURN}`, false],
  [{ reportType: 3, lastTime: '2027-03-05 09:00:00' }, '住院中', true],
])('a customer with %o reads "%s"', (row, text, away) => {
  const listed = customer({ reportTime: RETURN, ...row })
  expect([customerState(listed), isAway(listed)]).toEqual([text, away])
})

test('the hours left are the difference of the hours that show', () => {
  expect(hoursLeft(customer({ planTime: 6.04, serviceTime: 1.46 }))).toBe('4.5')
})

test('a report names the photos that are stored, and waits for those on their way', async () => {
  vi.useFakeTimers()
  request.mockImplementation(async (_url, { body, method }) => {
    if (method === 'DELETE') return answer({ code: 200 })
    const { name } = body.get('file')
    return answer(name === 'lost' ? { code: 500 } : { code: 200, data: { url: `/stored/${name}` } })
  })
  const { result: proof, leave } = inPage(() => useReportPhotos())
  expect(proof.fault('没有照片')).toBe('没有照片')
  proof.add('proof', [photo('lost'), photo('kept')])
  expect(proof.fault('没有照片')).toBe('照片还在上传，还不能提交！')
  await vi.runAllTimersAsync()
  expect(proof.fault('没有照片')).toBe('有照片上传失败，不能提交，请删除！')
  await proof.removeAt('proof', 0)
  expect(proof.fault('没有照片')).toBeUndefined()
  expect(proof.urls()).toEqual(['/stored/kept'])

  await proof.removeAt('proof', 0)
  expect(JSON.parse(request.mock.lastCall![1].body)).toEqual({ url: '/stored/kept' })
  expect(proof.fault('没有照片')).toBe('没有照片')
  leave()
  vi.useRealTimers()
})

test('a visit opened before its sign-in is signed in by one photo and out by the next', async () => {
  request.mockImplementation(async () => answer({ code: 200 }))
  const order = { careOrderId: 7, careCustId: 8, implStatus: 0 }
  const step = useTrainingSignOut({
    order: () => order,
    reached: (implStatus) => void (order.implStatus = implStatus),
    record: () => ({
      evaluateScore: 4,
      voice: 'data:audio',
      actualContent: '201',
      actualContentDesc: '指导',
    }),
  })
  await step.photo()
  expect(order.implStatus).toBe(1)
  await step.photo()
  expect(order.implStatus).toBe(3)
  expect(request.mock.calls.map(([url]) => url.split('/').pop())).toEqual(['addSignInPng', 'addSignOutPng'])
  expect(JSON.parse(request.mock.lastCall![1].body)).toMatchObject({
    bizId: 7,
    voice: 'data:audio',
    actualContent: '201',
    param: '{"lnglat":"0.0,0.0","evaluateScore":4}',
  })
})

test('a form is sent once, also when it is tapped again while it fades', async () => {
  const shown = ref(true)
  const send = vi.fn(() => (shown.value = false))
  const root = document.createElement('div')
  const app = createApp(() => h(FormDialog, { show: shown.value, title: '预约登记:', onConfirm: send }))
  app.provide(pageKey, { backKey: [] } as never)
  app.mount(root)
  for (let tap = 0; tap < 2; tap++) {
    root.querySelector('form')!.dispatchEvent(new Event('submit'))
    await new Promise((resolve) => setTimeout(resolve))
  }
  expect(send).toHaveBeenCalledOnce()
  app.unmount()
})
