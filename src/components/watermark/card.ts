import type { Card } from '@/utils/watermarkCard'
import { timeTexts } from '@/utils/watermark'

/** The editor's card is laid out for a photo of this width. */
export const DESIGN_WIDTH = 1080

export interface EditorCard {
  moment: Date
  person: string
  location: string
  textColor: string
  bgColor: string
}

const WIDTH = 500
const [LEFT, RIGHT] = [28, WIDTH - 28]

export function editorCard({ moment, person, location, textColor, bgColor }: EditorCard): Card {
  const { time, weekday, date } = timeTexts(moment)
  return {
    width: WIDTH,
    height: 249,
    ground: bgColor,
    ink: textColor,
    baseline: 'top',
    texts: [
      { text: time, size: 70, x: LEFT, y: 28, bold: true },
      { text: weekday, size: 38, x: RIGHT, y: 28, align: 'right' },
      { text: date, size: 48, x: RIGHT, y: 86, align: 'right' },
      { text: person, size: 32, x: LEFT, y: 189 },
      { text: '地   点', size: 28, x: LEFT, y: 249 },
    ],
    rule: { x: LEFT, y: 164, colour: textColor, opacity: 0.6 },
    location: { text: location, x: 138, y: 253.5, width: 334 },
  }
}
