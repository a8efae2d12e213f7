/** Drawing texts on a canvas, which knows neither lines nor rounded cards on older phones. */
type Surface = CanvasRenderingContext2D

export function setFont(surface: Surface, size: number, bold = false) {
  surface.font = `${bold ? 'bold ' : ''}${size}px -apple-system, 'PingFang SC', 'HarmonyOS Sans SC', 'Noto Sans SC', sans-serif`
}

/** Lines no wider than the maximum; they break between any two characters. */
export function breakLines(text: string, maxWidth: number, widthOf: (line: string) => number): string[] {
  const lines: string[] = []
  let line = ''
  for (const character of text) {
    if (line && widthOf(line + character) > maxWidth) {
      lines.push(line)
      line = ''
    }
    line += character
  }
  return line ? [...lines, line] : lines
}

/** A text is drawn right after its height was asked for: its lines are measured once. */
let measured = { of: '', lines: [] as string[] }

function linesOf(surface: Surface, text: string, maxWidth: number) {
  const of = [surface.font, maxWidth, text].join()
  if (measured.of !== of)
    measured = { of, lines: breakLines(text, maxWidth, (line) => surface.measureText(line).width) }
  return measured.lines
}

export function getTextBlockHeight(
  surface: Surface,
  text: string,
  maxWidth: number,
  fontSize: number,
  lineHeight: number,
): number {
  setFont(surface, fontSize)
  return linesOf(surface, text, maxWidth).length * lineHeight
}

export function wrapText(
  surface: Surface,
  text: string,
  x: number,
  y: number,
  maxWidth: number,
  lineHeight: number,
  write = (line: string, x: number, y: number) => surface.fillText(line, x, y),
) {
  linesOf(surface, text, maxWidth).forEach((line, index) => write(line, x, y + index * lineHeight))
}

export function drawRoundRect(
  surface: Surface,
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  fill: string,
) {
  surface.save()
  surface.beginPath()
  surface.moveTo(x + radius, y)
  surface.arcTo(x + width, y, x + width, y + height, radius)
  surface.arcTo(x + width, y + height, x, y + height, radius)
  surface.arcTo(x, y + height, x, y, radius)
  surface.arcTo(x, y, x + width, y, radius)
  surface.fillStyle = fill
  surface.fill()
  surface.restore()
}
