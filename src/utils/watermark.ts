import { saveToAlbum } from '@/platform/album'
import { notice } from '@/platform/feedback'
import { compressPhoto, fit, LONG_EDGE, photoSize, type Size } from '@/platform/photo'
import { drawRoundRect, getTextBlockHeight, setFont, wrapText } from './canvasText'
import { formatDate, parseDate } from './date'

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

const TITLE_COLUMN = 110
const LOCATION_LINE = 45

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

/** Draws the card on a canvas of its own, every size divided by `ratio`. */
function drawCard(given: Partial<Watermark>, ratio: number) {
  const card = { ...DEFAULTS, ...given }
  const canvas = document.createElement('canvas')
  const surface = canvas.getContext('2d')!
  const inner = card.width - 2 * card.paddingSide
  const textWidth = inner - TITLE_COLUMN
  const locationHeight = getTextBlockHeight(surface, card.location, textWidth, 28, LOCATION_LINE)
  const height = card.paddingTop + 70 + 38 + 20 + 48 + 30 + 32 + 28 + locationHeight + card.paddingBottom

  canvas.width = Math.round(card.width / ratio)
  canvas.height = Math.round(height / ratio)
  surface.scale(1 / ratio, 1 / ratio)
  drawRoundRect(surface, 0, 0, card.width, height, 24, 'rgba(255,255,255,0.3)')

  const { time, date, weekday } = timeTexts(card.timeDate)
  const [left, right] = [card.paddingSide, card.width - card.paddingSide]
  const write = (
    text: string,
    size: number,
    x: number,
    baseline: number,
    align: CanvasTextAlign = 'left',
  ) => {
    setFont(surface, size)
    surface.textAlign = align
    surface.fillText(text, x, baseline)
  }
  surface.fillStyle = '#fff'
  surface.shadowColor = 'rgba(0,0,0,0.8)' // white letters stay readable on a white wall or form
  surface.shadowBlur = 6
  write(time, 70, left, card.paddingTop + 70)
  const weekdayLine = card.paddingTop + 38 + 18
  write(weekday, 38, right, weekdayLine, 'right')
  const dateLine = weekdayLine + 20 + 48
  write(date, 48, right, dateLine, 'right')

  const rule = dateLine + 30
  surface.strokeStyle = '#bbb'
  surface.beginPath()
  surface.moveTo(left, rule)
  surface.lineTo(right, rule)
  surface.stroke()

  const personLine = rule + 32 + 24
  write(card.person, 32, left, personLine)
  const locationLine = personLine + 28 + 24
  write(card.locationTitle || '地   点', 28, left, locationLine)
  wrapText(surface, card.location, left + TITLE_COLUMN, locationLine, textWidth, LOCATION_LINE)

  return { canvas, right: card.right / ratio, bottom: card.bottom / ratio }
}

/** The card keeps its stated size, and shrinks only on a photo too small to hold it. */
const ratioFor = ({ width }: Size, card: Partial<Watermark>) => {
  const { width: cardWidth, right } = { ...DEFAULTS, ...card }
  return Math.max(1, (cardWidth + 2 * right) / width)
}

const MARK = 'vuqpix'

/** Such a file has its card already: a copy that was saved to the album and is chosen again. */
export const isWatermarked = (file: File) => file.name.includes(MARK)
export const watermarkedName = () => `${MARK}_${Date.now()}.jpg`

/** The photo with its card, compressed and ready to upload. */
export async function drawWatermarkAndSave(photo: File, card: Partial<Watermark>): Promise<File> {
  const size = fit(await photoSize(photo), LONG_EDGE)
  const { canvas, right, bottom } = drawCard(card, ratioFor(size, card))
  const image = await createImageBitmap(canvas)
  const overlay = { image, x: size.width - canvas.width - right, y: size.height - canvas.height - bottom }
  return compressPhoto(photo, { overlay, name: watermarkedName() }).finally(() => image.close())
}

/** Keeps a copy of a watermarked photo on the phone. */
export async function saveImageToPhotosAlbum(photo: File): Promise<void> {
  try {
    saveToAlbum(photo)
    void notice('图片保存到相册', { icon: 'success' })
  } catch (error) {
    void notice(`保存失败：${(error as Error).message}`)
  }
}
