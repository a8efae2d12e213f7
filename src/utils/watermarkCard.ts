import { drawRoundRect, getTextBlockHeight, setFont, wrapText } from './canvasText'

/** A card that is laid over a photo, in pixels of its own. It grows with the lines of its location. */
export interface Card {
  width: number
  /** Without the location's lines. */
  height: number
  ground: string
  ink: string
  /** Around the letters: they stay readable where the photo is as light as they are. */
  outline?: string
  /** What a text's `y` means. */
  baseline: CanvasTextBaseline
  texts: { text: string; size: number; x: number; y: number; align?: CanvasTextAlign; bold?: boolean }[]
  rule: { x: number; y: number; colour: string; opacity?: number }
  location: { text: string; x: number; y: number; width: number }
}

const LOCATION = { size: 28, line: 45 }

/** How high the card is with its location. */
export function heightOf({ height, location }: Card): number {
  const surface = document.createElement('canvas').getContext('2d')!
  return height + getTextBlockHeight(surface, location.text, location.width, LOCATION.size, LOCATION.line)
}

/** Draws the card on a canvas, which takes its size: `scale` is what a pixel of the card becomes. */
export function drawCard(canvas: HTMLCanvasElement, card: Card, scale: number) {
  const height = heightOf(card)
  canvas.width = Math.round(card.width * scale)
  canvas.height = Math.round(height * scale)
  const surface = canvas.getContext('2d')!
  surface.scale(scale, scale)
  drawRoundRect(surface, 0, 0, card.width, height, 24, card.ground)

  const { rule, location } = card
  surface.strokeStyle = rule.colour
  surface.globalAlpha = rule.opacity ?? 1
  surface.beginPath()
  surface.moveTo(rule.x, rule.y)
  surface.lineTo(card.width - rule.x, rule.y)
  surface.stroke()
  surface.globalAlpha = 1

  surface.fillStyle = card.ink
  surface.strokeStyle = card.outline ?? 'transparent'
  surface.lineJoin = 'round'
  surface.textBaseline = card.baseline
  const write = (text: string, x: number, y: number) => {
    surface.strokeText(text, x, y)
    surface.fillText(text, x, y)
  }
  for (const { text, size, x, y, align = 'left', bold } of card.texts) {
    setFont(surface, size, bold)
    surface.lineWidth = 3 + size / 20
    surface.textAlign = align
    write(text, x, y)
  }
  setFont(surface, LOCATION.size)
  surface.textAlign = 'left'
  wrapText(surface, location.text, location.x, location.y, location.width, LOCATION.line, write)
}
