import { registerMp3Encoder } from '@mediabunny/mp3-encoder'
import { AppendOnlyStreamTarget, AudioBufferSource, Mp3OutputFormat, Output, Quality } from 'mediabunny'
import { onForeground } from './foreground'
import { BYTES_PER_SECOND, type RecorderOptions, type Recording } from './recorder'
import soundTap from './soundTap.js?raw'

registerMp3Encoder()

/** As clear as a good telephone line; three minutes still travel as text within a normal request (half a megabyte). */
const VOICE = {
  codec: 'mp3',
  quality: new Quality({ bitrate: 8 * BYTES_PER_SECOND, bitrateMode: 'constant' }),
  transform: { sampleRate: 16_000, numberOfChannels: 1 },
} as const

/** Higher tones cannot be kept and would come back as noise. */
const HIGHEST_TONE = 7000

/** Part of this file, so that a recording can begin without a connection. */
const TAP = URL.createObjectURL(new Blob([soundTap], { type: 'text/javascript' }))

/** Calls `hear` with all that the microphone hears, piece by piece without a gap, until the returned function is called. */
async function listen(
  track: MediaStreamTrack,
  hear: (sound: Float32Array<ArrayBuffer>, sampleRate: number) => void,
) {
  const context = new AudioContext({ sampleRate: track.getSettings().sampleRate })
  await context.audioWorklet.addModule(TAP)
  const tap = new AudioWorkletNode(context, 'sound-tap', { channelCount: 1, channelCountMode: 'explicit' })
  tap.port.onmessage = ({ data }) => hear(data, context.sampleRate)
  context
    .createMediaStreamSource(new MediaStream([track]))
    .connect(new BiquadFilterNode(context, { frequency: HIGHEST_TONE }))
    .connect(tap)
    .connect(context.destination) // silent, but some phones do not run what leads nowhere
  /** A call can silence it, and it would stay so. */
  const goOn = () => void (context.state === 'running' || context.resume().catch(() => {}))
  goOn()
  context.onstatechange = goOn
  const stopWatching = onForeground(goOn)
  return () => {
    context.onstatechange = null
    stopWatching()
    tap.port.onmessage = null
    void context.close()
  }
}

/**
 * Encodes what the microphone hears until `finish`. `failure` rejects when that breaks off. What is written stays as it is:
 * also a recording that never finishes plays as far as it has come.
 */
export async function encodeMp3(track: MediaStreamTrack, write: RecorderOptions['write'] = () => {}) {
  const pieces: Uint8Array<ArrayBuffer>[] = []
  const target = new AppendOnlyStreamTarget(
    new WritableStream<Uint8Array>({
      write(piece) {
        const own = piece.slice()
        pieces.push(own)
        write(own)
      },
    }),
  )
  const output = new Output({ format: new Mp3OutputFormat({ xingHeader: false }), target })
  const source = new AudioBufferSource(VOICE)
  output.addAudioTrack(source)
  await output.start()

  let fail = (_: unknown) => {}
  const failure = new Promise<never>((_, reject) => (fail = reject))
  let seconds = 0
  const stopListening = await listen(track, (piece, sampleRate) => {
    // one after another: phones tell the time of a piece only roughly
    const sound = new AudioBuffer({ length: piece.length, sampleRate })
    sound.copyToChannel(piece, 0)
    source.add(sound).catch(fail)
    seconds += sound.duration
  })
  return {
    failure,
    async finish(): Promise<Recording> {
      stopListening()
      await output.finalize()
      const file = new File(pieces, `${Date.now()}.mp3`, { type: 'audio/mpeg' })
      return { file, seconds: Math.round(seconds) }
    },
  }
}
