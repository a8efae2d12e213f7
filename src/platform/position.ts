/** A position of the phone, in the coordinates of satellites (WGS-84). */
export interface Fix {
  longitude: number
  latitude: number
  accuracy: number
}

/** The newest fix. Refused by the phone's settings, unavailable, or later than `timeout`: rejects. */
export function getFix({ timeout = 60_000, precise = false } = {}): Promise<Fix> {
  return new Promise((resolve, reject) => {
    if (!navigator.geolocation) return reject(new Error('this phone tells no position'))
    navigator.geolocation.getCurrentPosition(
      ({ coords }) =>
        resolve({ longitude: coords.longitude, latitude: coords.latitude, accuracy: coords.accuracy }),
      reject,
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

/** Whether the user lets the application know the position; asks when that has not been settled yet. */
export async function askPositionPermission(): Promise<boolean> {
  const state = await navigator.permissions
    ?.query({ name: 'geolocation' })
    .then((permission) => permission.state)
    .catch(() => 'prompt' as const)
  if (state === 'granted' || state === 'denied') return state === 'granted'
  const DENIED = 1
  return getFix({ timeout: 10_000 }).then(
    () => true,
    (error: { code?: number }) => error.code !== DENIED, // no fix indoors is no refusal
  )
}
