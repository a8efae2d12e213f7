import { writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { build } from 'vite'

const PHONE = 4 // a phone's processor is about that much slower

/** The bedside tools on their test page, built like the application and served without a server. */
let built
async function openKit({ context, page }) {
  const outDir = join(tmpdir(), 'orvanta-bench-field')
  const input = 'tests/e2e/field/index.html'
  built ??= build({ logLevel: 'error', build: { outDir, emptyOutDir: true, rollupOptions: { input } } })
  await built
  await context.route('http://localhost/**', (route) =>
    route.fulfill({ path: join(outDir, decodeURIComponent(new URL(route.request().url()).pathname)) }),
  )
  await page.goto(`http://localhost/${input}`)
  await page.waitForSelector('.card')
}

/** A photo of 12 megapixels with about as much detail as a room. */
async function takePhoto(page) {
  const bytes = await page.evaluate(async () => {
    const noise = new OffscreenCanvas(1008, 756)
    const grain = noise.getContext('2d').createImageData(1008, 756)
    grain.data.forEach((_, index) => (grain.data[index] = index % 4 === 3 ? 255 : 120 + Math.random() * 90))
    noise.getContext('2d').putImageData(grain, 0, 0)
    const photo = new OffscreenCanvas(4032, 3024)
    photo.getContext('2d').drawImage(noise, 0, 0, 4032, 3024)
    const blob = await photo.convertToBlob({ type: 'image/jpeg', quality: 0.92 })
    return [...new Uint8Array(await blob.arrayBuffer())]
  })
  const path = join(tmpdir(), 'orvanta-bench-photo.jpg')
  await writeFile(path, Buffer.from(bytes))
  return path
}

/** From the choice of a photo to the start of its upload: the time, and the longest frame meanwhile. */
async function stamp(phone, rate) {
  const { page, slow } = phone
  await openKit(phone)
  const photo = await takePhoto(page)
  await page.evaluate(() => {
    addEventListener('change', () => performance.mark('chosen'), true)
    let last = performance.now()
    window.longest = 0
    const frame = () => {
      const now = performance.now()
      if (performance.getEntriesByName('chosen').length) window.longest = Math.max(window.longest, now - last)
      last = now
      requestAnimationFrame(frame)
    }
    frame()
  })
  await slow(rate)
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.locator('.add').last().tap()])
  await chooser.setFiles(photo)
  await page.waitForFunction(() => performance.getEntriesByName('upload').length)
  return page.evaluate(() => ({
    time: performance.measure('stamp', 'chosen', 'upload').duration,
    longest: window.longest,
  }))
}

/** The browser slows the screen's thread alone, and the photo is made in another: its time counts in full. */
const photoReady = async (phone) => (await stamp(phone, 1)).time * PHONE
const longestFrame = async (phone) => (await stamp(phone, PHONE)).longest

/** What the line costs after a finger has moved, in 95 of 100 moves: within one frame it follows the finger. */
async function strokeTime(phone) {
  const { page, devtools, slow } = phone
  await openKit(phone)
  await page.getByText('用户签字').tap()
  await page.evaluate(() => {
    window.times = []
    let moved = 0
    addEventListener('pointermove', () => (moved = performance.now()), true)
    addEventListener('pointermove', () => window.times.push(performance.now() - moved))
  })
  await slow(PHONE)
  const touch = (type, ...touchPoints) => devtools.send('Input.dispatchTouchEvent', { type, touchPoints })
  await touch('touchStart', { x: 40, y: 300 })
  for (let step = 1; step < 120; step++) {
    await touch('touchMove', { x: 40 + step * 2.5, y: 300 + 90 * Math.sin(step / 9) })
  }
  await touch('touchEnd')
  return page.evaluate(() => window.times.sort((a, b) => a - b)[Math.floor(window.times.length * 0.95)])
}

export const measurements = [
  { name: 'photo of 12 megapixels ready to upload', unit: 'ms', target: 1500, runs: 3, run: photoReady },
  { name: 'longest frame while a photo is made ready', unit: 'ms', target: 200, runs: 3, run: longestFrame },
  { name: 'signature line after a move of the finger', unit: 'ms', target: 16, runs: 3, run: strokeTime },
]
