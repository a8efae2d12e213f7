/** A line of a document: texts at their places across the page, in points, or nothing but a rule. */
export type PdfLine = { size?: number; texts: [left: number, text: string][] } | 'rule'

/**
 * In points. A PDF measures height from the bottom, so writing starts at 842 − 50 = 792 and `top`
 * shrinks.
 */
const [WIDTH, HEIGHT, MARGIN] = [595, 842, 50]

/** Chinese texts are written as UTF-16; every reader brings the font. */
const hex = (text: string) => Buffer.from(text, 'utf16le').swap16().toString('hex')

/**
 * Each line moves `top`, so lines must be drawn in order. A text line takes its size plus 9, even
 * without texts: a title of size 20 sits at 763. Nothing breaks a page, so the caller must keep to
 * its height.
 */
function draw(lines: PdfLine[]): string {
  let top = HEIGHT - MARGIN
  return lines
    .map((line) => {
      if (line === 'rule') return `${MARGIN} ${(top -= 10)} m ${WIDTH - MARGIN} ${top} l S`
      const { size = 11, texts } = line
      top -= size + 9
      return texts
        .map(([left, text]) => `BT /F ${size} Tf ${MARGIN + left} ${top} Td <${hex(text)}> Tj ET`)
        .join('\n')
    })
    .join('\n')
}

/** Writes a PDF document of one A4 page for each list of lines. */
export function writePdf(pages: PdfLine[][]): Uint8Array<ArrayBuffer> {
  // Objects 1 to 4 are the catalogue, the page tree and the font. Each page then takes two, itself
  // and its content: 5 and 6, then 7 and 8. The array below must keep this order.
  const first = 5
  const kids = pages.map((_, index) => `${first + index * 2} 0 R`).join(' ')
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${kids}] /Count ${pages.length} >>`,
    '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [4 0 R] >>',
    `<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /DW 1000 /W [1 95 500]
/CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 2 >>
/FontDescriptor << /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [-25 -254 1000 880]
/ItalicAngle 0 /Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >> >>`,
    ...pages.flatMap((lines, index) => {
      const content = draw(lines)
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Contents ${first + index * 2 + 1} 0 R
/Resources << /Font << /F 3 0 R >> >> >>`,
        `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
      ]
    }),
  ]
  let file = '%PDF-1.4\n'
  const offsets = objects.map((object, index) => {
    // Lengths in characters serve as byte offsets, which holds because texts are written as hex
    // and the rest is ASCII.
    const offset = file.length
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
    // Each entry must be exactly 20 bytes long, including the space before the line break.
    return `${String(offset).padStart(10, '0')} 00000 n \n`
  })
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${offsets.join('')}`
  const end = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
  return new Uint8Array(Buffer.from(file + table + end, 'latin1'))
}
