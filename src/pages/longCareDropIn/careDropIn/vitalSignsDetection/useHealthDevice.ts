import { ref } from 'vue'
import { api } from '@/api'
import { notice } from '@/platform/feedback'
import { $storage } from '@/platform/storage'
import type { VitalSigns } from '@/records/care/vitalSigns'
import { getQuiloDevice } from '@/utils/thirdpartUtils'

const numberOf = (value: string | undefined) => (value ? Number(value) : '')

/** The health device that the nurse carries. */
export function useHealthDevice() {
  const uid = $storage.get('uid') ?? ''
  const reading = ref(false)
  let imei = ''

  async function findDevice() {
    const answer = await api.common.getDeviceByUid(uid).catch(() => undefined)
    imei = (answer?.code === 200 && answer.data) || ''
  }

  /** What the device has measured since the sign-in. It does not count breaths. Undefined without a measurement. */
  async function measure(signInTime: string | undefined): Promise<VitalSigns | undefined> {
    if (!imei) await findDevice()
    if (!imei) return void notice('请先绑定设备', { ms: 3000 })
    const request = { appId: uid, timestamp: Date.now(), imei }
    const values = await getQuiloDevice(request, signInTime).catch((error) => console.warn('device:', error))
    if (!values) return undefined
    if (!values.measureTime) return void notice('无法获取到设备数据', { ms: 3000 })
    return {
      temperature: numberOf(values.tw),
      pulse: numberOf(values.pul),
      breathing: '',
      highPressure: numberOf(values.sys),
      lowPressure: numberOf(values.dia),
    }
  }

  async function read(signInTime: string | undefined) {
    if (reading.value) return undefined
    reading.value = true
    return measure(signInTime).finally(() => (reading.value = false))
  }

  void findDevice()
  return { reading, read }
}
