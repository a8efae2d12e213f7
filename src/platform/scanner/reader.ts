/** Looks for a code in what the camera shows; gives its text once there is one. */
export type CodeReader = (video: HTMLVideoElement) => Promise<string | undefined>

interface Detector {
  detect(source: HTMLVideoElement): Promise<{ rawValue: string }[]>
}
declare const BarcodeDetector: {
  new (options?: { formats: string[] }): Detector
  getSupportedFormats(): Promise<string[]>
}

/** The phone's own detector; many browsers have none, or an empty one. */
async function builtIn(onlyQr: boolean): Promise<CodeReader | undefined> {
  if (!('BarcodeDetector' in window)) return undefined
  const formats = await BarcodeDetector.getSupportedFormats().catch((): string[] => [])
  if (!formats.includes('qr_code')) return undefined
  const detector = new BarcodeDetector({ formats: onlyQr ? ['qr_code'] : formats })
  return async (video) => (await detector.detect(video))[0]?.rawValue
}

/** Frames are scaled to this width: enough for a label held before the camera, and quick to search. */
const WIDTH = 960

async function ownDecoder(onlyQr: boolean): Promise<CodeReader> {
  const [{ prepareZXingModule, readBarcodes }, { default: address }] = await Promise.all([
    import('zxing-wasm/reader'),
    import('zxing-wasm/reader/zxing_reader.wasm?url'),
  ])
  await prepareZXingModule({ overrides: { locateFile: () => address }, fireImmediately: true }).catch(
    (error) => {
      throw new DOMException(String(error), 'NetworkError') // its file was lost on the way
    },
  )
  const canvas = document.createElement('canvas')
  const context = canvas.getContext('2d', { willReadFrequently: true })!
  return async (video) => {
    const scale = Math.min(1, WIDTH / video.videoWidth)
    canvas.width = Math.round(video.videoWidth * scale)
    canvas.height = Math.round(video.videoHeight * scale)
    context.drawImage(video, 0, 0, canvas.width, canvas.height)
    const found = await readBarcodes(context.getImageData(0, 0, canvas.width, canvas.height), {
      formats: onlyQr ? ['QRCode'] : [],
      maxNumberOfSymbols: 1,
    })
    return found[0]?.text
  }
}

export const codeReader = async (onlyQr: boolean) => (await builtIn(onlyQr)) ?? ownDecoder(onlyQr)
