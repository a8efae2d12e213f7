import { config } from '@/config'
import type { Id } from '@/records/codes'
import type { Regeo } from '@/records/mapAnswers'
import { generateSignature } from './credentials'
import { parseDate } from './date'

/**
 * Two services outside the provider's back end. They are asked directly: no session, no notices, no lock against
 * repeats. The caller tells the user what came of it.
 */
async function ask<T>(url: string, ms: number, options: RequestInit = {}): Promise<T> {
  const response = await fetch(url, { ...options, signal: AbortSignal.timeout(ms) })
  return response.json()
}

/** A measurement of the nurse's health device. Values are texts, "0" where nothing was measured. */
export interface DeviceReading {
  measureTime: string
  /** Body temperature, °C. */
  tw: string
  pul: string
  /** Systolic and diastolic pressure, mmHg. */
  sys: string
  dia: string
}

interface DeviceRequest {
  appId: Id
  timestamp: number
  imei: string
}

const isMeasured = (value: unknown) => value != null && value !== '' && String(value) !== '0'

/** Below it the thermometer was not at the body. */
const LOWEST_BODY_TEMPERATURE = 35.5

/** What a measurement adds: all its values when it holds a blood pressure, else a temperature that can be one. */
function valuesOf(reading: Partial<DeviceReading>): Partial<DeviceReading> {
  if (isMeasured(reading.sys))
    return Object.fromEntries(Object.entries(reading).filter(([, value]) => isMeasured(value)))
  const { measureTime, tw } = reading
  return isMeasured(tw) && Number(tw) >= LOWEST_BODY_TEMPERATURE ? { measureTime, tw } : {}
}

/** The newest value of each kind measured since the sign-in; empty when there is none. */
export function newestValues(readings: Partial<DeviceReading>[], signInTime: string | undefined) {
  const time = (text?: string) => parseDate(text)?.getTime() ?? NaN
  return readings
    .filter(({ measureTime }) => time(measureTime) > time(signInTime))
    .sort((a, b) => time(a.measureTime) - time(b.measureTime))
    .reduce<Partial<DeviceReading>>((merged, reading) => ({ ...merged, ...valuesOf(reading) }), {})
}

/** Reads the health device. Rejects with the service's `status` in `errormsg` when it refuses. */
export async function getQuiloDevice(
  request: DeviceRequest,
  signInTime: string | undefined,
): Promise<Partial<DeviceReading>> {
  const sign = await generateSignature(request, config.healthDeviceKey)
  const answer = await ask<{ status: number; data?: Partial<DeviceReading>[] }>(
    `${config.healthDeviceUrl}/vesmar/authapi/device_data/getUserNewestDataByImei`,
    60_000,
    {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ ...request, sign }),
    },
  )
  if (answer.status !== 200) throw { requestParameter: request, errormsg: answer.status }
  return newestValues(answer.data ?? [], signInTime)
}

/** The map service's answer for a position (GCJ-02); the caller judges its `infocode`. A sign-out waits for it. */
export async function gpsToGaoDeRegeo(longitude: number, latitude: number): Promise<{ data: Regeo }> {
  if (!longitude || !latitude) throw new Error('参数经纬度必须填写')
  const query = `location=${longitude},${latitude}&key=${config.mapKey}`
  return { data: await ask<Regeo>(`${config.mapUrl}/v3/geocode/regeo?${query}`, 6000) }
}
