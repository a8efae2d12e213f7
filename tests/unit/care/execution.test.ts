import { beforeEach, expect, test, vi } from 'vitest'
import { api } from '@/api'
import { usePlanItems } from '@/flows/care/usePlanItems'
import { recordChecks, type Entries } from '@/pages/longCareDropIn/careDropIn/execute/checks'
import type { PhotoGroupKey } from '@/pages/longCareDropIn/careDropIn/execute/useOrderPhotos'
import { useVisit } from '@/pages/longCareDropIn/careDropIn/execute/useVisit'
import { $storage } from '@/platform/storage'
import { noVitalSigns } from '@/records/care/vitalSigns'
import type { CareOrder } from '@/records/care/careOrder'
import type { PhotoItem } from '@/records/photoItem'
import { inPage } from '../inPage'

const photo: PhotoItem = { url: '/photo.jpg' }
const failed: PhotoItem = { url: '', status: 'failed' }
const uploading: PhotoItem = { url: '', status: 'uploading' }

type Evidence = Entries & { photos: Record<PhotoGroupKey, PhotoItem[]> }

const complete: Evidence = {
  signature: 'data:image/jpeg;base64,AA',
  voice: '/evaluation.mp3',
  reason: '已补充',
  vitals: { temperature: 36.5, pulse: '72', breathing: '18', highPressure: '120', lowPressure: '90' },
  photos: {
    abnormalExplainPicture: [],
    preServicePicture: [photo],
    inServicePicture: [photo, photo],
    afterServicePicture: [photo],
    medicalInsurancePicture: [photo],
  },
}
const nothing: Evidence = {
  signature: '',
  voice: '',
  reason: '',
  vitals: noVitalSigns(),
  photos: {
    abnormalExplainPicture: [],
    preServicePicture: [],
    inServicePicture: [],
    afterServicePicture: [],
    medicalInsurancePicture: [],
  },
}
const withPhotos = (photos: Partial<Evidence['photos']>): Partial<Evidence> => ({
  photos: { ...complete.photos, ...photos },
})

test.each<[string, Partial<Evidence>, submission: string | undefined, appeal: string | undefined]>([
  ['nothing', nothing, '签名不能为空！', '必须上传至少1张以上的服务前图片!'],
  ['all', {}, undefined, undefined],
  ['no reason', { reason: '' }, undefined, '申述理由不能为空'],
  [
    'an abnormal photo on its way',
    withPhotos({ abnormalExplainPicture: [uploading] }),
    undefined,
    '照片还在上传，还不能提交！',
  ],
  [
    'a failed photo among enough',
    withPhotos({ inServicePicture: [photo, photo, failed] }),
    '有照片上传失败，不能提交，请删除！',
    '有照片上传失败，不能提交，请删除！',
  ],
  [
    'a failed insurance form and no recording',
    { voice: '', ...withPhotos({ medicalInsurancePicture: [failed] }) },
    '客户语音评价不能为空！',
    '客户语音评价不能为空！',
  ],
  [
    'a failed insurance form',
    withPhotos({ medicalInsurancePicture: [failed] }),
    '有医保照片上传失败，不能提交，请删除！',
    '有医保照片上传失败，不能提交，请删除！',
  ],
  [
    'pressures in the wrong order',
    { vitals: { ...complete.vitals, highPressure: '90', lowPressure: '120' } },
    '高压需高于低压',
    undefined,
  ],
])('with %s the submission and the appeal tell what comes first', (_, given, submission, appeal) => {
  const { photos, ...entries } = { ...complete, ...given }
  const groups = Object.fromEntries(Object.entries(photos).map(([key, items]) => [key, { items }])) as Record<
    PhotoGroupKey,
    { items: PhotoItem[] }
  >
  const checks = recordChecks(entries, { groups })
  const first = (table: typeof checks.appeal) => table.flatMap(({ fault }) => fault() ?? [])[0]?.text
  expect([first(checks.submission), first(checks.appeal)]).toEqual([submission, appeal])
})

const order = { careOrderId: 1, planContent: '11,12,13', planContentDesc: '洗发 翻身拍背 洗发' }

beforeEach(() => localStorage.clear())

test('a choice made for another order counts where the plan has it', () => {
  $storage.set('careOrderType', '1')
  $storage.set('actualContentList', JSON.stringify(['13', '99', '11']))
  const plan = usePlanItems()
  plan.load({ ...order, nursingServiceChoose: 1 })
  expect(plan.record()).toEqual({ actualContent: '11,13', actualContentDesc: '洗发,洗发' })
  expect(plan.labels.value).toBe('洗发')
})

test('without a choice all items are done, whatever the phone remembers', () => {
  $storage.set('actualContentList', JSON.stringify(['12']))
  const plan = usePlanItems()
  plan.load(order)
  expect(plan.chosen.value).toEqual(['11', '12', '13'])
})

test('a visit whose record does not tell how far it is goes on from where its list has seen it', async () => {
  for (const name of ['getDetail', 'findCareOrderById'] as const)
    vi.spyOn(api.execute, name).mockResolvedValue({ code: 200, data: { careOrderId: 1 } })
  const { result: visit, leave } = inPage(useVisit, { careOrderId: '1', implStatus: '1' })
  await vi.waitFor(() => expect(visit.order).toBeDefined())
  expect(visit.status).toBe(1)
  visit.reached(2)
  await visit.load()
  expect(visit.status).toBe(2)
  leave()
})

test('what the sign-in adds to an order is offered, and passes for done only where the nurse leaves it so', async () => {
  $storage.set('careOrderType', '1')
  let data: CareOrder = { careOrderId: 1, implStatus: 0 }
  for (const name of ['getDetail', 'findCareOrderById'] as const)
    vi.spyOn(api.execute, name).mockImplementation(async () => ({ code: 200, data }))
  const { result: visit, leave } = inPage(useVisit, { careOrderId: '1', implStatus: '0' })
  await vi.waitFor(() => expect(visit.order).toBeDefined())
  const chosen = { actualContent: '12', actualContentDesc: '翻身拍背' }
  data = { ...order, ...chosen, implStatus: 1, nursingServiceChoose: 1 }
  await visit.load()
  expect(visit.plan.chosen).toEqual(['12'])
  visit.plan.choose(['11'])
  visit.reached(2)
  expect(visit.order!.actualContentDesc || visit.plan.labels).toBe('洗发')
  leave()
})
