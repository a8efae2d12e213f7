/** What a user's hands do with a phone. */
import type { Locator, Page } from '@playwright/test'
import { SAMPLE_PASSWORD } from '../../backend/users.ts'

/** Fills in the login form and sends it. */
export async function logIn(page: Page, account: string, password = SAMPLE_PASSWORD) {
  await page.getByPlaceholder('请输入账号').fill(account)
  await page.getByPlaceholder('请输入密码').fill(password)
  await page.getByText('已阅读并同意').tap()
  await page.getByRole('button', { name: '登 录' }).tap()
}

/** Touches the screen along a line; the finger stays at its end until something has come. */
export async function touch(page: Page, points: [number, number][], until?: () => Promise<void>) {
  const devtools = await page.context().newCDPSession(page)
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', at: [number, number][]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints: at.map(([x, y]) => ({ x, y })) })
  await send('touchStart', [points[0]!])
  for (const point of points.slice(1)) await send('touchMove', [point])
  await until?.()
  await send('touchEnd', [])
  await page.waitForTimeout(400) // a tap right after it would count as a double tap
}

/** A photo as a phone held upright stores it: lying on its side, with a note to turn it. Red is above, blue below. */
export async function phonePhoto(page: Page): Promise<Buffer> {
  const bytes = await page.evaluate(async () => {
    const canvas = new OffscreenCanvas(1600, 1200)
    const surface = canvas.getContext('2d')!
    surface.fillStyle = '#f00'
    surface.fillRect(0, 0, 800, 1200)
    surface.fillStyle = '#00f'
    surface.fillRect(800, 0, 800, 1200)
    return [...new Uint8Array(await (await canvas.convertToBlob({ type: 'image/jpeg' })).arrayBuffer())]
  })
  const turnRight = Buffer.from(
    'ffe10022457869660000' + '4d4d002a00000008' + '0001011200030000000100060000' + '00000000',
    'hex',
  )
  const photo = Buffer.from(bytes)
  return Buffer.concat([photo.subarray(0, 2), turnRight, photo.subarray(2)])
}

/** Taps what opens the phone's camera or album, and gives it photos. */
export async function choose(page: Page, tap: () => Promise<void>, ...photos: Buffer[]) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), tap()])
  await chooser.setFiles(
    photos.map((buffer, index) => ({ name: `${index}.jpg`, mimeType: 'image/jpeg', buffer })),
  )
}

/** Where to touch a button, away from what covers the edges of the screen, once nothing covers it any more. */
export const middle = async (button: Locator): Promise<[number, number]> => {
  await button.evaluate((element) => element.scrollIntoView({ block: 'center' }))
  await button.tap({ trial: true })
  const box = (await button.boundingBox())!
  return [box.x + box.width / 2, box.y + box.height / 2]
}

/** Holds the record button for two seconds of sound, however long the phone takes before and after it. */
export async function record(page: Page) {
  const button = page.getByRole('button', { name: '按住录音' })
  await touch(page, [await middle(button)], () => page.getByText(/松开结束 ([2-9]|\d\d)S/).waitFor())
  await page.getByRole('button', { name: '播放录音' }).waitFor()
}

/**
 * Taps once more than needed, as one does in a hurry; what stands there after the first tap gets the second. Straight
 * through the devtools: the test runner's own taps can lie a second apart.
 */
export async function doubleTap(button: Locator) {
  const [x, y] = await middle(button)
  const devtools = await button.page().context().newCDPSession(button.page())
  const tap = () =>
    Promise.all([
      devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] }),
      devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] }),
    ])
  const first = tap()
  await new Promise((resolve) => setTimeout(resolve, 100)) // however long the page takes over the first
  await Promise.all([first, tap()])
}

/** Holds a code before the camera from now on: a leased unit's label by its unique code, or any other text as it stands. */
export async function holdCode(page: Page, code: string, { asText = false } = {}) {
  const address = `/api/assistive/label/${encodeURIComponent(code)}${asText ? '?text' : ''}`
  await page.evaluate(async (source) => {
    const picture = new Image()
    picture.src = source
    await picture.decode()
    const canvas = document.createElement('canvas')
    Object.assign(canvas, { width: 640, height: 480 })
    const surface = canvas.getContext('2d')!
    navigator.mediaDevices.getUserMedia = async () => {
      const draw = () => {
        surface.fillStyle = '#fff'
        surface.fillRect(0, 0, 640, 480)
        surface.drawImage(picture, 170, 90, 300, 300)
      }
      setInterval(draw, 100) // a stream has a frame for each change
      return canvas.captureStream()
    }
  }, address)
}

/** Leaves the phone in a pocket until the next day; the page's clock has been installed. */
export async function sleepOver(page: Page) {
  const become = (state: string) =>
    page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, state)
  await become('hidden')
  await page.clock.fastForward('24:00:00')
  await become('visible')
}
