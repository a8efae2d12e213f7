import { drawRoundRect, getTextBlockHeight, setFont, wrapText } from '@/utils/canvasText'
import { timeTexts } from '@/utils/watermark'

/** The editor's card. It is laid out for a photo 1080 pixels wide: `scale` is what one such pixel becomes. */
export const DESIGN_WIDTH = 1080
export const CARD_WIDTH = 500

export interface EditorCard {
  moment: Date
  person: string
  location: string
  textColor: string
  bgColor: string
}

const LEFT = 28
const RIGHT = CARD_WIDTH - LEFT
const LOCATION = { x: 138, width: 334, line: 45 }

/** Draws on a canvas that takes the card's size. */
export function drawCard(canvas: HTMLCanvasElement, card: EditorCard, scale: number) {
  const surface = canvas.getContext('2d')!
  const height = 249 + getTextBlockHeight(surface, card.location, LOCATION.width, 28, LOCATION.line)
  canvas.width = Math.round(CARD_WIDTH * scale)
  canvas.height = Math.round(height * scale)
  surface.scale(scale, scale)
  drawRoundRect(surface, 0, 0, CARD_WIDTH, height, 24, card.bgColor)

  surface.fillStyle = surface.strokeStyle = card.textColor
  surface.textBaseline = 'top'
  const write = (text: string, size: number, x: number, y: number) => {
    setFont(surface, size)
    surface.textAlign = x === RIGHT ? 'right' : 'left'
    surface.fillText(text, x, y)
  }
  const { time, weekday, date } = timeTexts(card.moment)
  write(time, 70, LEFT, 28)
  write(weekday, 38, RIGHT, 28)
  write(date, 48, RIGHT, 86)
  surface.beginPath()
  surface.moveTo(LEFT, 164)
  surface.lineTo(RIGHT, 164)
  surface.stroke()
  write(card.person, 32, LEFT, 189)
  write('地   点', 28, LEFT, 249)
  wrapText(surface, card.location, LOCATION.x, 253.5, LOCATION.width, LOCATION.line)
}
