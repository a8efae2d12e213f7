import { ref } from 'vue'
import { api } from '@/api'
import { notice } from '@/platform/feedback'
import { $storage } from '@/platform/storage'
import type { VitalSigns } from '@/records/care/vitalSigns'
import { getQuiloDevice } from '@/utils/thirdpartUtils'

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

  /** What the device has measured since the sign-in, and nothing else: the nurse may have typed the rest. */
  async function measure(signInTime: string | undefined): Promise<Partial<VitalSigns> | undefined> {
    if (!imei) await findDevice()
    if (!imei) return void notice('请先绑定设备', { ms: 3000 })
    const request = { appId: uid, timestamp: Date.now(), imei }
    const values = await getQuiloDevice(request, signInTime).catch((error) =>
      console.warn('Quilo Response Error:', error),
    )
    if (!values) return undefined
    if (!values.measureTime) return void notice('无法获取到设备数据', { ms: 3000 })
    const { tw: temperature, pul: pulse, sys: highPressure, dia: lowPressure } = values
    const measured = Object.entries({ temperature, pulse, highPressure, lowPressure }).filter(
      ([, one]) => one,
    )
    return Object.fromEntries(measured.map(([name, one]) => [name, Number(one)]))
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
