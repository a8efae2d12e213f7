/**
 * Updates of the application. A web application is renewed by its server: the restart brings the new version. So the
 * package of a hot update is only checked for completeness, and a full package opens as a link: the phone downloads it,
 * from whatever host, and the user opens it. Downloaded code is never run.
 */
export interface Progress {
  /** Bytes; the total is 0 while it is unknown. */
  loaded: number
  total: number
}

export const isHotUpdate = (address: string) => address.includes('.wgt')

const TIMEOUT = 60_000

/** Rejects when the server refuses the package or the transfer breaks off or stands still. */
export async function downloadPackage(address: string, tell: (progress: Progress) => void): Promise<Blob> {
  const stop = new AbortController()
  let timer = setTimeout(() => stop.abort(), TIMEOUT)
  try {
    const response = await fetch(address, { signal: stop.signal, cache: 'no-store' })
    if (response.status !== 200 || !response.body) throw new Error(`download answered ${response.status}`)
    const total = Number(response.headers.get('content-length')) || 0
    const pieces: Uint8Array<ArrayBuffer>[] = []
    let loaded = 0
    const reader = response.body.getReader()
    for (let piece = await reader.read(); !piece.done; piece = await reader.read()) {
      clearTimeout(timer)
      timer = setTimeout(() => stop.abort(), TIMEOUT)
      pieces.push(piece.value)
      loaded += piece.value.length
      tell({ loaded, total })
    }
    return new Blob(pieces)
  } finally {
    clearTimeout(timer)
  }
}

const END_RECORD = 22
const LONGEST_COMMENT = 0xffff

/** Packages are archives, and an archive ends with the record of its contents and a comment. */
export async function isComplete(file: Blob): Promise<boolean> {
  const tail = new DataView(await file.slice(-(END_RECORD + LONGEST_COMMENT)).arrayBuffer())
  for (let at = tail.byteLength - END_RECORD; at >= 0; at--) {
    const isRecord = tail.getUint32(at, true) === 0x06054b50
    if (isRecord && at + END_RECORD + tail.getUint16(at + 20, true) === tail.byteLength) return true
  }
  return false
}

export const openPackage = (address: string) => void window.open(address, '_blank', 'noopener')
