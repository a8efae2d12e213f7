/** A signature as its strokes: points in pixels of the pad. */
export type Point = [x: number, y: number]
export type Stroke = Point[]

export interface Pen {
  lineWidth: number
  textColor: string
}

/** A tap without movement is no signature. */
export const isSigned = (strokes: Stroke[]) => strokes.some((stroke) => stroke.length > 1)

export function drawLine(surface: CanvasRenderingContext2D, stroke: Stroke, { lineWidth, textColor }: Pen) {
  if (stroke.length < 2) return
  Object.assign(surface, { lineWidth, strokeStyle: textColor, lineCap: 'round', lineJoin: 'round' })
  surface.beginPath()
  stroke.forEach(([x, y], index) => (index ? surface.lineTo(x, y) : surface.moveTo(x, y)))
  surface.stroke()
}

/** So wide on every phone: a signature travels within a normal request. */
const EXPORT_WIDTH = 750

/** The strokes in black on white, as JPEG data URL. */
export function exportSignature(
  strokes: Stroke[],
  paper: { width: number; height: number },
  pen: Pen,
): string {
  const scale = EXPORT_WIDTH / paper.width
  const canvas = document.createElement('canvas')
  canvas.width = EXPORT_WIDTH
  canvas.height = Math.round(paper.height * scale)
  const surface = canvas.getContext('2d')!
  surface.fillStyle = '#fff'
  surface.fillRect(0, 0, canvas.width, canvas.height)
  surface.scale(scale, scale)
  strokes.forEach((stroke) => drawLine(surface, stroke, pen))
  return canvas.toDataURL('image/jpeg', 1)
}
