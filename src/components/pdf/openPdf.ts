import { worker } from './worker'
import { getDocument, GlobalWorkerOptions, VerbosityLevel } from 'pdfjs-dist/legacy/build/pdf.mjs'

/** What a document may leave out and expect of its reader: Chinese encodings, symbols, picture decoders. */
const files = import.meta.glob<string>(
  [
    '/node_modules/pdfjs-dist/cmaps/*GB*.bcmap',
    '/node_modules/pdfjs-dist/standard_fonts/Foxit{Symbol,Dingbats}.pfb',
    '/node_modules/pdfjs-dist/wasm/{jbig2,openjpeg,qcms_bg}.wasm',
  ],
  { query: '?url', import: 'default', eager: true },
)

class BundledFiles {
  async fetch({ filename }: { filename: string }) {
    const address = Object.entries(files).find(([path]) => path.endsWith(`/${filename}`))?.[1]
    if (!address) throw new Error(`no such file: ${filename}`)
    return new Uint8Array(await (await fetch(address)).arrayBuffer())
  }
}

GlobalWorkerOptions.workerPort = worker

const TIMEOUT = 60_000

export interface PdfDocument {
  /** Height to width of every page. */
  ratios: number[]
  /** A page as a picture so many pixels wide. */
  draw(index: number, width: number): Promise<HTMLCanvasElement>
  close(): void
}

/** Loads a PDF document. The library weighs 500 kB compressed: import this file only when there is one to show. */
export async function openPdf(url: string): Promise<PdfDocument> {
  const response = await fetch(url, { signal: AbortSignal.timeout(TIMEOUT) })
  if (!response.ok) throw new Error(`${response.status} ${response.statusText}`)
  const task = getDocument({
    data: await response.arrayBuffer(),
    BinaryDataFactory: BundledFiles,
    verbosity: VerbosityLevel.ERRORS,
  })
  const document = await task.promise
  const pages = await Promise.all(
    Array.from({ length: document.numPages }, (_, index) => document.getPage(index + 1)),
  )
  const sizes = pages.map((page) => page.getViewport({ scale: 1 }))
  return {
    ratios: sizes.map(({ width, height }) => height / width),
    async draw(index, width) {
      const canvas = globalThis.document.createElement('canvas')
      const viewport = pages[index]!.getViewport({ scale: width / sizes[index]!.width })
      Object.assign(canvas, { width: Math.round(viewport.width), height: Math.round(viewport.height) })
      await pages[index]!.render({ canvas, viewport }).promise
      return canvas
    },
    close: () => void task.destroy(),
  }
}
