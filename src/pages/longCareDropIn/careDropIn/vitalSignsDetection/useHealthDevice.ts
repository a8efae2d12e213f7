import { ref } from 'vue'
import { api } from '@/api'
import { notice } from '@/platform/feedback'
import { $storage } from '@/platform/storage'
import type { VitalSigns } from '@/records/care/vitalSigns'
import { getQuiloDevice } from '@/utils/thirdpartUtils'

const numberOf = (value: string | undefined) => (value ? Number(value) : '')

/** The health device that the nurse carries. It does not count breaths. */
export function useHealthDevice() {
  const uid = $storage.get('uid') ?? ''
  const reading = ref(false)
  let imei = ''
  let round = 0

  async function findDevice() {
    const answer = await api.common.getDeviceByUid(uid).catch(() => undefined)
    imei = (answer?.code === 200 && answer.data) || ''
  }

  /** What the device has measured since the sign-in. */
  async function measure(signInTime: string | undefined): Promise<Omit<VitalSigns, 'breathing'> | undefined> {
    if (!imei) await findDevice()
    if (!imei) return void notice('请先绑定设备', { ms: 3000 })
    const request = { appId: uid, timestamp: Date.now(), imei }
    const values = await getQuiloDevice(request, signInTime).catch((error) =>
      console.warn('Quilo Response Error:', error),
    )
    if (!values) return undefined
    if (!values.measureTime) return void notice('无法获取到设备数据', { ms: 3000 })
    return {
      temperature: numberOf(values.tw),
      pulse: numberOf(values.pul),
      highPressure: numberOf(values.sys),
      lowPressure: numberOf(values.dia),
    }
  }

  /** Undefined without a measurement, and when the nurse has gone on without it. */
  async function read(signInTime: string | undefined) {
    const asked = ++round
    reading.value = true
    const values = await measure(signInTime)
    if (asked !== round) return undefined
    reading.value = false
    return values
  }

  /** The nurse goes on: what comes later must not change what she has checked. */
  function stop() {
    round++
    reading.value = false
  }

  void findDevice()
  return { reading, read, stop }
}
