import { registerMp3Encoder } from '@mediabunny/mp3-encoder'
import { BufferTarget, MediaStreamAudioTrackSource, Mp3OutputFormat, Output, Quality } from 'mediabunny'

registerMp3Encoder()

/** Speech stays clear, and a minute takes a quarter of a megabyte. */
const VOICE = {
  codec: 'mp3',
  quality: new Quality({ bitrate: 32_000, bitrateMode: 'constant' }),
  transform: { sampleRate: 16_000, numberOfChannels: 1 },
} as const

/** Encodes what the microphone hears until `finish`. `failure` rejects when that breaks off. */
export async function encodeMp3(track: MediaStreamTrack) {
  const target = new BufferTarget()
  const output = new Output({ format: new Mp3OutputFormat(), target })
  const source = new MediaStreamAudioTrackSource(track as MediaStreamAudioTrack, VOICE)
  const failure = source.errorPromise
  output.addAudioTrack(source)
  await output.start()
  return {
    failure,
    async finish(): Promise<File> {
      await output.finalize()
      return new File([target.buffer!], `${Date.now()}.mp3`, { type: 'audio/mpeg' })
    },
  }
}
