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

/** Speech stays clear and a minute takes a quarter of a megabyte. */
const VOICE = { bitrate: 32_000, sampleRate: 16_000, numberOfChannels: 1 }

async function loadEncoder() {
  const [library, { registerMp3Encoder }] = await Promise.all([
    import('mediabunny'),
    import('@mediabunny/mp3-encoder'),
  ])
  registerMp3Encoder()
  return library
}

let encoder: ReturnType<typeof loadEncoder> | undefined

/** Fetches the encoder ahead of the first recording. */
export function prepareRecorder() {
  encoder ??= loadEncoder().catch((error) => {
    encoder = undefined // without network now: the next recording tries again
    throw error
  })
  return encoder
}

/** Rejects when there is no microphone, or the user does not allow it. */
export async function startRecorder({ maxMs = 1_800_000 } = {}): Promise<Recorder> {
  const library = await prepareRecorder()
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true })
  const [track] = stream.getAudioTracks()
  const target = new library.BufferTarget()
  const output = new library.Output({ format: new library.Mp3OutputFormat(), target })
  const { bitrate, ...transform } = VOICE
  const source = new library.MediaStreamAudioTrackSource(track!, {
    codec: 'mp3',
    quality: new library.Quality({ bitrate, bitrateMode: 'constant' }),
    transform,
  })
  const failure = source.errorPromise

  try {
    output.addAudioTrack(source)
    await output.start()
  } catch (error) {
    track!.stop()
    throw error
  }

  const started = performance.now()
  let stop = () => {}
  const ended = new Promise<void>((resolve) => (stop = resolve))
  const timer = setTimeout(stop, maxMs)
  track!.addEventListener('ended', stop)

  async function finish(): Promise<Recording> {
    try {
      await Promise.race([ended, failure])
      const seconds = Math.round((performance.now() - started) / 1000)
      await output.finalize()
      return { file: new File([target.buffer!], `${Date.now()}.mp3`, { type: 'audio/mpeg' }), seconds }
    } finally {
      clearTimeout(timer)
      track!.stop()
    }
  }
  return { stop, result: finish() }
}
