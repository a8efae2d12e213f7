import { saveToAlbum } from '@/platform/album'
import { notice } from '@/platform/feedback'
import { fit, LONG_EDGE, readPhoto, writePhoto, type Overlay } from '@/platform/photo'
import { formatDate, parseDate } from './date'
import { drawCard, heightOf, type Card } from './watermarkCard'

/** The card in a photo's lower right corner that proves a visit: when, who, where. */
export interface Watermark {
  timeDate: string | Date
  person: string
  locationTitle: string
  location: string
  width: number
  paddingTop: number
  paddingSide: number
  paddingBottom: number
  right: number
  bottom: number
}

const DEFAULTS: Omit<Watermark, 'timeDate'> = {
  person: '',
  locationTitle: '地点',
  location: '',
  width: 500,
  paddingTop: 28,
  paddingSide: 28,
  paddingBottom: 4,
  right: 50,
  bottom: 50,
}

const WEEKDAYS = ['周日', '周一', '周二', '周三', '周四', '周五', '周六']

/** A moment as the card shows it; what is no moment counts as now. */
export function timeTexts(moment?: string | Date) {
  const given = typeof moment === 'string' ? parseDate(moment) : moment
  const date = given && !Number.isNaN(given.getTime()) ? given : new Date()
  return {
    time: formatDate(date, 'HH:mm'),
    date: formatDate(date, 'yyyy.MM.dd'),
    weekday: WEEKDAYS[date.getDay()]!,
  }
}

const TITLE_COLUMN = 110

/** Each line stands below the one before it, at its baseline. */
function layOut(mark: Omit<Watermark, 'timeDate'> & Partial<Watermark>): Card {
  const { time, date, weekday } = timeTexts(mark.timeDate)
  const [left, right] = [mark.paddingSide, mark.width - mark.paddingSide]
  const weekdayLine = mark.paddingTop + 38 + 18
  const dateLine = weekdayLine + 20 + 48
  const rule = dateLine + 30
  const personLine = rule + 32 + 24
  const locationLine = personLine + 28 + 24
  return {
    width: mark.width,
    height: mark.paddingTop + 70 + 38 + 20 + 48 + 30 + 32 + 28 + mark.paddingBottom,
    ground: 'rgba(255,255,255,0.3)',
    ink: '#fff',
    outline: '#1b232d',
    baseline: 'alphabetic',
    texts: [
      { text: time, size: 70, x: left, y: mark.paddingTop + 70 },
      { text: weekday, size: 38, x: right, y: weekdayLine, align: 'right' },
      { text: date, size: 48, x: right, y: dateLine, align: 'right' },
      { text: mark.person, size: 32, x: left, y: personLine },
      { text: mark.locationTitle || '地   点', size: 28, x: left, y: locationLine },
    ],
    rule: { x: left, y: rule, colour: '#bbb' },
    location: {
      text: mark.location,
      x: left + TITLE_COLUMN,
      y: locationLine,
      width: mark.width - 2 * mark.paddingSide - TITLE_COLUMN,
    },
  }
}

const MARK = 'vuqpix'

/** Such a file has its card already: a copy that was saved to the album and is chosen again, by whatever name. */
export const isWatermarked = async (file: File) => (await file.slice(-MARK.length).text()) === MARK

/** The photo with its card as a file, which says so in its name and behind the picture. */
export async function writeWatermarked(
  picture: ImageBitmap,
  drawn: { overlay: Overlay; longEdge?: number },
): Promise<File> {
  const photo = await writePhoto(picture, { name: `${MARK}_${Date.now()}.jpg`, ...drawn })
  return new File([photo, MARK], photo.name, { type: photo.type })
}

/**
 * The photo with its card, compressed and ready to upload. It is read while the card's content is still on its way. The
 * card keeps its stated size, and shrinks only on a photo too small to hold it.
 */
export async function drawWatermarkAndSave(
  photo: File,
  content: Partial<Watermark> | Promise<Partial<Watermark>>,
): Promise<File> {
  const [picture, given] = await Promise.all([readPhoto(photo), content])
  // a record may lack the person's name, and "undefined" is no name
  const mark = { ...DEFAULTS, ...given, person: given.person ?? '', location: given.location ?? '' }
  const card = layOut(mark)
  const { width, height } = fit(picture, LONG_EDGE)
  const scale = Math.min(
    1,
    width / (card.width + 2 * mark.right),
    height / (heightOf(card) + 2 * mark.bottom),
  )
  const canvas = document.createElement('canvas')
  drawCard(canvas, card, scale)
  const overlay = {
    image: await createImageBitmap(canvas),
    x: width - canvas.width - mark.right * scale,
    y: height - canvas.height - mark.bottom * scale,
  }
  return writeWatermarked(picture, { overlay })
}

/** Keeps a copy of a watermarked photo on the phone; for one that is not `stored` at the back end it is all there is. */
export function saveImageToPhotosAlbum(photo: File, { stored = true } = {}): void {
  try {
    saveToAlbum(photo)
    if (stored) void notice('图片保存到相册', { icon: 'success' })
    else void notice('照片上传失败，图片保存到相册', { icon: 'fail' })
  } catch (error) {
    void notice(`保存失败：${(error as Error).message}`)
  }
}
