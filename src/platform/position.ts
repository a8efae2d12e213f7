/** A position of the phone, in the coordinates of satellites (WGS-84). */
export interface Fix {
  longitude: number
  latitude: number
  accuracy: number
}

const DENIED = 1
/** Whether the user lets the phone tell where it is, as the last fix has shown. */
let isAllowed: boolean | undefined

/** The newest fix. Refused by the phone's settings, unavailable, or later than `timeout`: rejects. */
export function getFix({ timeout = 60_000, precise = false } = {}): Promise<Fix> {
  return new Promise((resolve, reject) => {
    if (!navigator.geolocation) return reject(new Error('this phone tells no position'))
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => {
        isAllowed = true
        resolve({ longitude: coords.longitude, latitude: coords.latitude, accuracy: coords.accuracy })
      },
      (error) => {
        if (error.code === DENIED) isAllowed = false
        else if (!isAllowed) isAllowed = undefined // no fix indoors is no refusal, and the user may have agreed by now
        reject(error)
      },
      { timeout, enableHighAccuracy: precise, maximumAge: 0 },
    )
  })
}

/** The fix that comes within so many milliseconds. After a failure the time is waited out, for a stored one to come. */
export function fixWithin(ms: number, failed = () => {}): Promise<Fix | undefined> {
  return new Promise((resolve) => {
    setTimeout(() => resolve(undefined), ms)
    getFix().then(resolve, failed)
  })
}

/** Another try does not help: the user has to change a setting of the phone. */
export const isPositionRefused = () => isAllowed === false

const positionPermission = () =>
  navigator.permissions
    ?.query({ name: 'geolocation' })
    .then((permission) => permission.state)
    .catch(() => 'prompt' as const)

/** Whether an earlier position may be used; not before the user has agreed, or after a refusal. */
export const mayTellPosition = async () =>
  isAllowed ?? ['granted', undefined].includes(await positionPermission())

/** Whether the user lets the application know the position; asks when that has not been settled yet. */
export async function askPositionPermission(): Promise<boolean> {
  const state = await positionPermission()
  if (state === 'granted' || state === 'denied') return state === 'granted'
  await getFix({ timeout: 10_000 }).catch(() => {})
  return isAllowed !== false
}
