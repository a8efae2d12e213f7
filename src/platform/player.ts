/** One recording at a time, from an address or a data URL. */
export interface Player {
  load(source: string): void
  play(): Promise<void>
  stop(): void
}

/** What sounds now: the next recording silences it. */
let sounding: (() => void) | undefined

export function createPlayer(events: { length: (seconds: number) => void; end: () => void }): Player {
  const audio = new Audio()
  audio.preload = 'metadata'
  const tellLength = () => events.length(Number.isFinite(audio.duration) ? Math.round(audio.duration) : 0)
  audio.addEventListener('durationchange', tellLength)
  audio.addEventListener('ended', () => {
    tellLength()
    events.end()
  })
  const stop = () => {
    audio.pause()
    if (audio.currentTime) audio.currentTime = 0
  }
  const silence = () => {
    stop()
    events.end()
  }
  return {
    load(source) {
      stop()
      if (source) audio.src = source
      else audio.removeAttribute('src')
    },
    play() {
      if (sounding !== silence) sounding?.()
      sounding = silence
      return audio.play()
    },
    stop,
  }
}

/** How long a recording is, in whole seconds; undefined for a file that the phone cannot play. */
export async function lengthOf(file: Blob): Promise<number | undefined> {
  const address = URL.createObjectURL(file)
  try {
    const audio = new Audio(address)
    return await new Promise((resolve) => {
      audio.addEventListener('error', () => resolve(undefined))
      audio.addEventListener('loadedmetadata', () => {
        if (Number.isFinite(audio.duration)) return resolve(Math.round(audio.duration))
        // a file that was never closed tells its length only once its end has been looked for
        audio.addEventListener('durationchange', () => resolve(Math.round(audio.duration)))
        audio.currentTime = Number.MAX_SAFE_INTEGER
      })
    })
  } finally {
    URL.revokeObjectURL(address)
  }
}
