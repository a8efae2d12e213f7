/**
 * What only a real browser shows of the bedside tools: decoding and stamping photos, the microphone, the pen. They stand
 * on a test page of their own, `field/Gallery.vue`.
 */
import { addressOf } from '../../scripts/build-for-tests.js'
import { expect, test } from './app'
import type { Encode, Send } from './field/gallery'
import { choose, doubleTap, phonePhoto, record, touch } from './hands'

test.use({ account: '' })

test.beforeEach(async ({ page }) => {
  await page.goto(addressOf('field'))
  await page.waitForSelector('.card')
})

test('a photo is stamped upright, with the card in its stated size', async ({ page }) => {
  await page.locator('.add').first().tap()
  await choose(page, () => page.getByRole('dialog').getByText('拍照').tap(), await phonePhoto(page))
  await expect(page.getByText('上传中')).toBeHidden()
  const found = await page
    .locator('.picture img')
    .first()
    .evaluate(async (image: HTMLImageElement) => {
      const photo = await createImageBitmap(await (await fetch(image.src)).blob())
      const canvas = new OffscreenCanvas(photo.width, photo.height)
      const surface = canvas.getContext('2d')!
      surface.drawImage(photo, 0, 0)
      const colour = (x: number, y: number) => [...surface.getImageData(x, y, 1, 1).data.slice(0, 3)]
      // along a line just inside the card's lower edge: there is no text, and blue becomes lighter
      const line = Array.from({ length: photo.width }, (_, x) => colour(x, photo.height - 56)[0]! > 40)
      return {
        size: [photo.width, photo.height],
        above: colour(100, 100),
        below: colour(100, 1500),
        card: [line.indexOf(true), line.lastIndexOf(true)],
      }
    })
  expect(found.size).toEqual([1200, 1600])
  expect(found.above[0]).toBeGreaterThan(200)
  expect(found.below[2]).toBeGreaterThan(200)
  // 500 wide and 50 from the edge, but for the round corners
  expect(found.card[0]).toBeGreaterThanOrEqual(648)
  expect(found.card[0]).toBeLessThan(670)
  expect(found.card[1]).toBeGreaterThan(1130)
  expect(found.card[1]).toBeLessThanOrEqual(1152)
})

test('a photo that is stamped gets no second card by whatever name, and its name alone does not spare it the first', async ({
  page,
}) => {
  const photos = () =>
    page.locator('.picture img').evaluateAll((images) =>
      Promise.all(
        (images as HTMLImageElement[]).map(async ({ src }) => {
          const bytes = new Uint8Array(await (await fetch(src)).arrayBuffer())
          return [...bytes]
        }),
      ),
    )
  const add = async (name: string, buffer: Buffer) => {
    await page.locator('.add').first().tap()
    await page.getByText('从相册选择').tap()
    const [chooser] = await Promise.all([
      page.waitForEvent('filechooser'),
      page.getByRole('button', { name: '确认' }).tap(),
    ])
    await chooser.setFiles([{ name, mimeType: 'image/jpeg', buffer }])
    await expect(page.getByText('上传中')).toBeHidden()
  }
  const plain = await phonePhoto(page)
  await add('vuqpix_1.jpg', plain)
  const [stamped] = await photos()
  expect(Buffer.from(stamped!).equals(plain)).toBe(false)
  await add('1000018341.jpg', Buffer.from(stamped!))
  expect((await photos())[1]).toEqual(stamped)
})

test('on a low picture the card shrinks until it fits, and half a photo is refused', async ({ page }) => {
  const low = await page.evaluate(async () => {
    const canvas = new OffscreenCanvas(1200, 300)
    const surface = canvas.getContext('2d')!
    surface.fillStyle = '#00f'
    surface.fillRect(0, 0, 1200, 300)
    return [...new Uint8Array(await (await canvas.convertToBlob({ type: 'image/png' })).arrayBuffer())]
  })
  const whole = await phonePhoto(page)
  await page.locator('.add').first().tap()
  await page.getByText('从相册选择').tap()
  const confirm = page.getByRole('button', { name: '确认' })
  await choose(page, () => confirm.tap(), Buffer.from(low), whole.subarray(0, whole.length / 2))
  await expect(page.getByText('照片无法打开')).toBeVisible()
  const lighterRows = await page
    .locator('.picture img')
    .first()
    .evaluate(async (image: HTMLImageElement) => {
      const photo = await createImageBitmap(await (await fetch(image.src)).blob())
      const canvas = new OffscreenCanvas(photo.width, photo.height)
      const surface = canvas.getContext('2d')!
      surface.drawImage(photo, 0, 0)
      const { data } = surface.getImageData(1000, 0, 1, 300) // through the card, beside its texts
      const rows = Array.from({ length: 300 }, (_, y) => data[4 * y]! > 40)
      return [rows.indexOf(true), rows.lastIndexOf(true)]
    })
  expect(lighterRows[0]).toBeGreaterThan(15)
  expect(lighterRows[1]).toBeLessThan(285)
})

test('chosen photos tell their states, and no others are taken meanwhile', async ({ page }) => {
  const photo = await phonePhoto(page)
  await choose(page, () => page.locator('.add').nth(1).tap(), photo, photo, photo)
  await expect(page.getByText('上传中')).toHaveCount(3)
  await page.locator('.add').first().tap()
  await expect(page.getByText('还有未上传的图片，请稍后')).toBeVisible()
  await expect(page.getByText('上传失败')).toHaveCount(1) // the test page loses every third
  await expect(page.getByText('上传中')).toHaveCount(0)
  await page.getByText('上传失败').tap()
  await expect(page.getByText('上传失败')).toHaveCount(0)
  await expect(page.getByText('上传中')).toHaveCount(0)

  const removal = page.getByRole('button', { name: '删除照片' })
  await doubleTap(removal.first())
  await expect(removal).toHaveCount(2)
})

test('a signature is black on white, and an empty pad gives none', async ({ page }) => {
  const save = page.getByText('保存', { exact: true })
  const line: [number, number][] = [
    [100, 300],
    [180, 360],
    [260, 300],
  ]
  await page.getByText('用户签字').tap()
  await touch(page, [[200, 300]])
  await save.tap()
  await expect(page.getByText('您还未签名，请先签名')).toBeVisible()
  await touch(page, line)
  await page.getByText('重签').tap()
  await save.tap()
  await expect(save).toBeVisible()
  await touch(page, line)
  await page.setViewportSize({ width: 700, height: 320 }) // the phone turns as it is handed back
  await save.tap()
  await expect(save).toBeHidden()
  const signature = page.locator('.signature img')
  expect(await signature.getAttribute('src')).toMatch(/^data:image\/jpeg;base64,/)
  const shades = await signature.evaluate((image: HTMLImageElement) => {
    const canvas = new OffscreenCanvas(image.naturalWidth, image.naturalHeight)
    const surface = canvas.getContext('2d')!
    surface.drawImage(image, 0, 0)
    const { data } = surface.getImageData(0, 0, canvas.width, canvas.height)
    return { ground: data[0], darkest: data.reduce((least, value) => Math.min(least, value), 255) }
  })
  expect(shades.ground).toBe(255)
  expect(shades.darkest).toBeLessThan(40)
})

test('a document goes out as it is, and opens under its name', async ({ page }) => {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByText('选择文件').tap()])
  await chooser.setFiles({
    name: '护理计划.DOCX',
    mimeType: 'application/octet-stream',
    buffer: Buffer.from('plan'),
  })
  await expect(page.getByText('上传中')).toBeHidden()
  const [saved] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('button', { name: '打开护理计划.DOCX' }).tap(),
  ])
  expect(saved.suggestedFilename()).toBe('护理计划.DOCX')
  await page.getByRole('button', { name: '删除照片' }).tap()
  await expect(page.getByText('护理计划.DOCX')).toBeHidden()
})

test('who sends a large file sees how far it is', async ({ page }) => {
  const devtools = await page.context().newCDPSession(page)
  const slow = { offline: false, latency: 0, downloadThroughput: -1, uploadThroughput: 1_000_000 }
  await devtools.send('Network.emulateNetworkConditions', slow)
  await page.evaluate(() => (window as unknown as { sendRecording: Send }).sendRecording())
  await expect(page.getByText(/已上传 [1-9]\d?%/)).toBeVisible()
})

test('what is recorded while the button is held plays back', async ({ page }) => {
  const button = page.getByRole('button', { name: '按住录音' })
  await record(page)
  const play = page.getByRole('button', { name: '播放录音' })
  await expect(play).toHaveText(/[1-9]\d*S "/)
  await play.tap()
  await expect(page.getByRole('button', { name: '停止播放' })).toBeVisible()
  await expect(play).toBeVisible() // it ends by itself
  await page.getByText('删除', { exact: true }).tap()
  await expect(button).toBeVisible()
})

test('a recording holds the sound without gaps or noise', async ({ page }) => {
  await page.locator('h3').tap() // browsers make sound after a touch only
  const share = await page.evaluate(async () => {
    const context = new AudioContext()
    const tone = new OscillatorNode(context, { frequency: 440 })
    const microphone = context.createMediaStreamDestination()
    tone.connect(microphone)
    tone.start()
    const { encodeMp3 } = window as unknown as { encodeMp3: Encode }
    const recording = await encodeMp3(microphone.stream.getAudioTracks()[0]!)
    await new Promise((resolve) => setTimeout(resolve, 3000))
    const { file } = await recording.finish()
    const sound = await context.decodeAudioData(await file.arrayBuffer())
    // eleven waves at a time, because a busy machine makes a tone that jumps now and then
    const length = Math.round(sound.sampleRate / 40)
    const pure = Array.from({ length: 40 }, (_, part) => {
      const from = sound.sampleRate + part * length
      let [sine, cosine, all] = [0, 0, 0]
      sound
        .getChannelData(0)
        .slice(from, from + length)
        .forEach((value, at) => {
          const angle = (2 * Math.PI * 440 * at) / sound.sampleRate
          sine += value * Math.sin(angle)
          cosine += value * Math.cos(angle)
          all += value ** 2
        })
      return (2 * (sine ** 2 + cosine ** 2)) / (length * all) > 0.98
    })
    return pure.filter(Boolean).length / pure.length
  })
  expect(share).toBeGreaterThan(0.8) // of the time, nothing is heard but the tone
})
