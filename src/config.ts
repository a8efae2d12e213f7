/** Every setting of a build, read once from the `VITE_…` variables of `.env` and `.env.production`. */
const env = import.meta.env as Record<string, string | undefined>

const text = (name: string) => env[`VITE_${name}`] ?? ''
/** Paths are joined to addresses, and some are compared: whoever deploys may end them with a slash or not. */
const withoutSlash = (address = '') => address.replace(/\/+$/, '')
const address = (name: string) => withoutSlash(text(name))

/** Lines such as `https://test.example=测试环境; https://uat.example=uat`. */
function labels(value: string): Record<string, string> {
  const pairs = value.split(';').map((pair) => pair.split('=').map((part) => part.trim()))
  return Object.fromEntries(pairs.map(([server, label = '']) => [withoutSlash(server), label]))
}

export type Edition = 'vuq' | 'tosk' | 'brel' | 'orvt'

export const config = {
  baseUrl: address('BASE_URL'),
  apkVersion: text('APK_VERSION'),
  influxUrl: address('INFLUX_URL'),
  influxToken: text('INFLUX_TOKEN'),
  IS_SAVE_CAMERA: text('IS_SAVE_CAMERA') === 'true',
  /** The production back end: the position trail keeps its lines apart. */
  productionUrl: address('PRODUCTION_URL'),
  /** Labels of all back ends but production, shown after the version on the login page. */
  environments: labels(text('ENVIRONMENTS')),
  imageServer: address('IMAGE_SERVER'),
  messagingHost: address('MESSAGING_HOST'),
  messagingKey: text('MESSAGING_KEY'),
  passwordPublicKey: text('PASSWORD_PUBLIC_KEY'),
  passwordPrivateKey: text('PASSWORD_PRIVATE_KEY'),
  healthDeviceUrl: address('HEALTH_DEVICE_URL'),
  healthDeviceKey: text('HEALTH_DEVICE_KEY'),
  /** Where staff certify who they are: of the acceptance back end, the production one, and all others. */
  backOfficeBaseUrl: {
    acceptance: address('BACK_OFFICE_ACCEPTANCE'),
    production: address('BACK_OFFICE_PRODUCTION'),
    other: address('BACK_OFFICE'),
  },
  mapUrl: address('MAP_URL'),
  mapKey: text('MAP_KEY'),
  /** Address of a map's square pictures, with `{z}`, `{x}` and `{y}` in it: in the positions of GCJ-02. */
  mapTiles: text('MAP_TILES'),
  /** Longitude and latitude (GCJ-02) that a map shows before the phone's own place is known. */
  mapCentre: text('MAP_CENTRE'),
  /** The picture of staff without one of their own. */
  defaultAvatar: text('DEFAULT_AVATAR'),
  /** Longitude and latitude that a sign-in and a door-plate photo tell without a fix, beside the mark that says so. */
  signInFallback: text('SIGN_IN_FALLBACK'),
  doorPlateFallback: text('DOOR_PLATE_FALLBACK'),
} as const

/** The edition of the build and the company texts that its users retype after logging in. */
export const $baseConfig = {
  version: text('EDITION') as Edition,
  watchword: {
    mission: text('WATCHWORD_MISSION'),
    vision: text('WATCHWORD_VISION'),
    concept: text('WATCHWORD_CONCEPT'),
  },
}
