// Draws the application's PNG images from their SVG sources in art/.
// Run it by hand after changing a source: node scripts/draw-images.js [part of a source's name]
import { mkdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { chromium } from '@playwright/test'
import { findChromium } from './chromium.js'

/**
 * Taken from the script's own place, so that it can be started from any folder.
 */
const root = join(dirname(fileURLToPath(import.meta.url)), '..')
/**
 * The tab icons are drawn twice from one source, and these two colours are what tells the pictures
 * apart.
 */
const active = '#0b6fb8'
const inactive = '#8a94a0'

/** Source, address below public/static, width, height, and the line colour of sources that leave it open. */
const images = [
  ['tab-home', 'tabbar/home.png', 96, 96, inactive],
  ['tab-home', 'tabbar/home_active.png', 96, 96, active],
  ['tab-work', 'tabbar/work.png', 96, 96, inactive],
  ['tab-work', 'tabbar/work_active.png', 96, 96, active],
  ['tab-mine', 'tabbar/mine.png', 96, 96, inactive],
  ['tab-mine', 'tabbar/mine_active.png', 96, 96, active],
  ['navbar-back', 'navbar/back.png', 64, 64],
  ['assistant', 'navbar/assistant.png', 96, 96],
  ['login-header', 'img/bgItem.png', 1125, 420],
  ['login-phone', 'img/phone.png', 64, 64],
  ['login-lock', 'img/pwd.png', 64, 64],
  ['voice', 'img/changhu/yuyin.png', 64, 64],
  ['warn', 'img/changhu/warn.png', 64, 64],
  ['jump', 'img/changhu/jump.png', 64, 64],
  ['booked', 'img/booked.png', 96, 96],
  ['danger', 'img/danger.png', 128, 128],
  ['right', 'img/right.png', 64, 64],
  ['pdf', 'img/pdf.png', 64, 64],
  ['location', 'img/location.png', 96, 96],
  ['avatar', 'img/avatar.png', 128, 128],
  ['placeholder', 'images/placeholder.png', 192, 192],
  ['logo-vuq', 'logo/vuq.png', 480, 160],
  ['logo-tosk', 'logo/tosk.png', 480, 160],
  ['logo-brel', 'logo/brel.png', 480, 160],
  ['logo-orvt', 'logo/orvt.png', 480, 160],
  ['app-icon', 'icon/orvanta-192.png', 192, 192],
  ['app-icon', 'icon/orvanta-512.png', 512, 512],
]

/**
 * One page serves for all images, which is why size and content are set anew for each.
 */
const browser = await chromium.launch({ executablePath: findChromium() })
const page = await browser.newPage()

for (const [source, address, width, height, color = 'black'] of images) {
  // The argument is compared with the source's name, not with the PNG's: `tab-` draws six images,
  // `home_active` none. Without an argument all are drawn.
  if (!source.includes(process.argv[2] ?? '')) continue
  const svg = readFileSync(join(root, 'art', `${source}.svg`), 'utf8')
  const path = join(root, 'public/static', address)
  mkdirSync(dirname(path), { recursive: true })
  // The screenshot covers just the viewport, so this decides the PNG's size; a larger drawing
  // would be cut off.
  await page.setViewportSize({ width, height })
  // The browser's usual margin would shift the drawing and crop it at the far edges. The colour
  // reaches the lines of the SVG that use `currentColor`.
  await page.setContent(`<style>body { margin: 0; color: ${color} } svg { display: block }</style>${svg}`)
  // Without `omitBackground` the transparent parts would turn white.
  await page.screenshot({ path, omitBackground: true })
}

// An open browser would keep the script from ending.
await browser.close()
