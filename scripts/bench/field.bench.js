import { writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { addressOf } from '../build-for-tests.js'

const PHONE = 4 // a phone's processor is about that much slower

/** The bedside tools on their test page. */
async function openKit({ page, address }) {
  await page.goto(new URL(addressOf('field'), address).href)
  await page.waitForSelector('.card')
}

/** A photo of 12 megapixels with about as much detail as a room. */
async function takePhoto(page) {
  const text = await page.evaluate(async () => {
    const noise = new OffscreenCanvas(1008, 756)
    const grain = noise.getContext('2d').createImageData(1008, 756)
    grain.data.forEach((_, index) => (grain.data[index] = index % 4 === 3 ? 255 : 120 + Math.random() * 90))
    noise.getContext('2d').putImageData(grain, 0, 0)
    const canvas = new OffscreenCanvas(4032, 3024)
    canvas.getContext('2d').drawImage(noise, 0, 0, 4032, 3024)
    window.photo = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.92 })
    const reader = new FileReader()
    reader.readAsDataURL(window.photo)
    await new Promise((resolve) => (reader.onload = resolve))
    return reader.result.split(',')[1]
  })
  const path = join(tmpdir(), 'orvanta-bench-photo.jpg')
  await writeFile(path, Buffer.from(text, 'base64'))
  return path
}

/** How long it takes to read the photo and write it again, as it is, in a thread of its own. */
const plainTime = (page) =>
  page.evaluate(() => {
    const work = async ({ data }) => {
      const began = performance.now()
      const photo = await createImageBitmap(data)
      const canvas = new OffscreenCanvas(photo.width, photo.height)
      canvas.getContext('2d', { willReadFrequently: true }).drawImage(photo, 0, 0)
      await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.8 })
      postMessage(performance.now() - began)
    }
    const worker = new Worker(URL.createObjectURL(new Blob([`onmessage = ${work}`])))
    return new Promise((resolve) => {
      worker.onmessage = ({ data }) => resolve(data)
      worker.postMessage(window.photo)
    })
  })

/** From the choice of a photo to the start of its upload: the time, and the longest frame meanwhile. */
async function stamp(page, photo) {
  await page.locator('.add').first().tap()
  const camera = page.getByRole('dialog', { name: '添加照片' }).getByRole('button', { name: '拍照' })
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), camera.tap()])
  await page.evaluate(() => {
    performance.clearMarks()
    const choose = ({ target }) => {
      performance.mark('chosen')
      window.photo = target.files[0]
    }
    addEventListener('change', choose, { capture: true, once: true })
    let last = performance.now()
    window.longest = 0
    const frame = () => {
      const now = performance.now()
      if (performance.getEntriesByName('chosen').length) window.longest = Math.max(window.longest, now - last)
      last = now
      if (!performance.getEntriesByName('upload').length) requestAnimationFrame(frame)
    }
    requestAnimationFrame(frame)
  })
  await chooser.setFiles(photo)
  await page.waitForFunction(() => performance.getEntriesByName('upload').length)
  const measured = await page.evaluate(() => ({
    time: performance.measure('stamp', 'chosen', 'upload').duration,
    longest: window.longest,
  }))
  await page.getByText('上传中').waitFor({ state: 'hidden' })
  return measured
}

const TRIES = 5 // the quickest counts: what else the machine does only adds to the others
const quickest = (times) => Math.min(...times)

async function photoReady(phone) {
  const { page } = phone
  await openKit(phone)
  const photo = await takePhoto(page)
  const [stamped, plain] = [[], []]
  for (let count = 0; count < TRIES; count++) {
    stamped.push((await stamp(page, photo)).time)
    plain.push(await plainTime(page)) // of the chosen file: one in memory is read faster
  }
  return (100 * quickest(stamped)) / quickest(plain)
}

async function longestFrame(phone) {
  const { page, slow } = phone
  await openKit(phone)
  const photo = await takePhoto(page)
  await slow(PHONE)
  const frames = []
  for (let count = 0; count < TRIES; count++) frames.push((await stamp(page, photo)).longest)
  return quickest(frames)
}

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
  {
    name: 'photo of 12 megapixels ready to upload',
    unit: '% of reading and writing it',
    target: 80,
    runs: 1,
    run: photoReady,
  },
  {
    name: 'longest frame while a photo is made ready',
    unit: 'ms',
    against: 'plain lines',
    target: 3,
    runs: 1,
    run: longestFrame,
  },
  { name: 'signature line after a move of the finger', unit: 'ms', target: 16, runs: 3, run: strokeTime },
]
