import { computed, reactive, ref } from 'vue'
import { api } from '@/api'
import type { PhotoRequests } from '@/flows/photoGroup'
import { useStampAddress } from '@/flows/leasing/useStampAddress'
import { usePhotoQueue } from '@/flows/usePhotoQueue'
import { useRecord } from '@/flows/useRecord'
import { usePage } from '@/platform/pages'
import { BOOKED, EXECUTED, SIGNED_IN, type OrderCustomer } from '@/records/leasing/serviceWorkOrder'

/**
 * An adaptation or a configuration that is carried out: its customer, how far it is, the photos, and what the customer
 * says and signs. `<VisitPage>` shows it.
 */
export function useServiceVisit({
  upload,
  remove,
  stored,
}: {
  upload: PhotoRequests['upload']
  remove: NonNullable<PhotoRequests['remove']>
  /** The photos of an order that has been submitted. */
  stored: NonNullable<PhotoRequests['list']>
}) {
  const page = usePage()
  const { workOrderId = '', custId = '', implStatus } = page.query
  const status = ref(Math.max(BOOKED, Number(implStatus) || BOOKED))
  const entries = reactive({
    /** Empty, an address, or new as a data URL; the recording as well. */
    signature: '',
    voice: '',
    stars: 5,
  })

  const address = useStampAddress()
  const photos = usePhotoQueue(['service', 'insurance'], {
    upload,
    remove,
    list: (bizId) =>
      status.value === SIGNED_IN ? api.common.getPhoto({ bizId, bizTable: 'biz_work_order' }) : stored(bizId),
    ready: address.ready,
    watermark: () => ({ person: customer.value?.custName, location: address.text() }),
    keepCopy: () => false,
  })

  let takenOver = false
  const {
    record: customer,
    failed,
    load,
  } = useRecord<OrderCustomer>(() => api.executeInfo.getUserInfo(workOrderId), {
    loaded({ evaluateScore, evaluateFile, medicalInsurancePicture }) {
      if (!takenOver) {
        entries.stars = Number(evaluateScore) || 5
        entries.voice = evaluateFile ?? ''
      }
      takenOver = true
      if (status.value !== BOOKED) void photos.load('insurance', medicalInsurancePicture)
    },
  })

  function loadPhotos() {
    void photos.load('service', workOrderId)
    void address.ready()
  }
  if (status.value !== BOOKED) loadPhotos()

  /** The back end has accepted a step. */
  function reached(next: number) {
    status.value = next
    if (next !== SIGNED_IN) return
    void load()
    loadPhotos()
  }

  /** Shows what the back end holds in place of what was entered. */
  function reload() {
    takenOver = false
    void load()
    void photos.load('service', workOrderId)
  }

  page.onUnload(() =>
    page.handBack('/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/workList/index', 'reload'),
  )

  return reactive({
    workOrderId,
    custId,
    status,
    /** What has been submitted stays as it is. */
    closed: computed(() => Number(status.value) >= EXECUTED),
    customer,
    failed,
    entries,
    photos,
    load,
    reload,
    reached,
    /** The address at which it was signed. */
    located: address.known,
  })
}

export type ServiceVisit = ReturnType<typeof useServiceVisit>
