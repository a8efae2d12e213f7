/** Records the microphone as MP3, which every phone plays: what browsers record by themselves differs by maker. */
export interface Recording {
  file: File
  seconds: number
}

export interface Recorder {
  stop(): void
  /** Settles after `stop`, at the longest duration, or when the phone takes the microphone away (a call). */
  result: Promise<Recording>
}

/** Of the file, whatever is heard. */
export const BYTES_PER_SECOND = 2000

/** Also to fetch the encoder ahead of the first recording. */
export const prepareRecorder = () => import('./mp3')

export interface RecorderOptions {
  maxMs?: number
  /** Gets what has been recorded piece by piece; all of them together are the file. */
  write?: (piece: Uint8Array<ArrayBuffer>) => void
}

/** Rejects when there is no microphone, or the user does not allow it. */
export async function startRecorder({ maxMs = 1_800_000, write }: RecorderOptions = {}): Promise<Recorder> {
  const { encodeMp3 } = await prepareRecorder()
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true })
  const track = stream.getAudioTracks()[0]!
  const encoding = await encodeMp3(track, write).catch((error) => {
    track.stop()
    throw error
  })

  let stop = () => {}
  const ended = new Promise<void>((resolve) => (stop = resolve))
  const timer = setTimeout(stop, maxMs)
  track.addEventListener('ended', stop)

  async function finish(): Promise<Recording> {
    try {
      await Promise.race([ended, encoding.failure])
      return await encoding.finish()
    } finally {
      clearTimeout(timer)
      track.stop()
    }
  }
  return { stop, result: finish() }
}
