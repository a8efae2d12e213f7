/** One recording at a time, from an address or a data URL. */
export interface Player {
  load(source: string): void
  play(): Promise<void>
  stop(): void
}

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
  return {
    load(source) {
      stop()
      if (source) audio.src = source
      else audio.removeAttribute('src')
    },
    play: () => audio.play(),
    stop,
  }
}
