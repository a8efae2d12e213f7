// Makes sure that the end-to-end tests find a Chromium. On Debian as root it is installed; elsewhere the way is told.
import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { findChromium } from './chromium.js'

const hasChineseFont = () => {
  const list = spawnSync('fc-list', [':lang=zh-cn'], { encoding: 'utf8' })
  return !list.error && list.stdout.trim() !== ''
}

/** Any other one makes the tests take twice as long. */
const isLight = () => Boolean(process.env.CHROMIUM) || findChromium().endsWith('headless-shell')

if (!isLight() || !hasChineseFont()) {
  const isDebianRoot = existsSync('/usr/bin/apt-get') && process.getuid?.() === 0
  if (isDebianRoot) {
    const install =
      'apt-get update -q && apt-get install -qy chromium-headless-shell fontconfig fonts-noto-cjk'
    console.log('installing Chromium for the end-to-end tests')
    const { status } = spawnSync('sh', ['-c', `${install} > /dev/null`], {
      stdio: 'inherit',
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    })
    if (status) console.warn('the installation failed; the tests run in the browser that is there, if any')
  }
}

if (!findChromium()) {
  console.error('No Chromium found. Install it, or name one: CHROMIUM=/path/to/chromium npm test')
  process.exit(1)
}
