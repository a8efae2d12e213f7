import { availableParallelism } from 'node:os'
import { defineConfig } from '@playwright/test'
import { findChromium } from './scripts/chromium.js'

const port = Number(process.env.PORT) || 5199
const address = `http://localhost:${port}`
/** Pages and back end share the day: Shanghai's, and in its last hour Tokyo's, so that no midnight falls into a test. */
const zone = (process.env.E2E_ZONE ??= new Date().getUTCHours() === 15 ? 'Asia/Tokyo' : 'Asia/Shanghai')
process.env.TZ = zone // the tests count their days there, too

export default defineConfig({
  testDir: 'tests/e2e',
  timeout: 60_000,
  expect: { timeout: 20_000 },
  fullyParallel: true,
  workers: Math.min(8, availableParallelism()),
  reporter: 'line',
  use: {
    actionTimeout: 15_000,
    baseURL: address,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    timezoneId: zone,
    geolocation: { longitude: 121.4737, latitude: 31.2304 },
    permissions: ['geolocation', 'camera', 'microphone'],
    launchOptions: {
      executablePath: findChromium(),
      args: [
        '--use-fake-device-for-media-stream',
        '--use-fake-ui-for-media-stream',
        '--disable-background-networking',
        '--allow-loopback-in-peer-connection',
      ],
    },
  },
  webServer: {
    command: 'node scripts/serve-for-tests.js',
    env: { PORT: String(port), TZ: zone },
    url: address,
    timeout: 300_000,
    reuseExistingServer: !process.env.CI,
  },
})
