/** The phone's own microphone and camera, for one call. Streams stay the same while their tracks come and go. */
export function createMedia() {
  const sound = new MediaStream()
  const pictures = new MediaStream()
  let facing: 'user' | 'environment' = 'user'
  let opening: Promise<void> | undefined
  let isOver = false

  async function take(kind: 'audio' | 'video', into: MediaStream) {
    const wanted = kind === 'audio' ? { audio: true } : { video: { facingMode: facing } }
    const [track] = (await navigator.mediaDevices.getUserMedia(wanted)).getTracks()
    if (isOver) track!.stop()
    else into.addTrack(track!)
  }
  const release = (stream: MediaStream) =>
    stream.getTracks().forEach((track) => {
      track.stop()
      stream.removeTrack(track)
    })

  return {
    pictures,
    microphone: () => sound.getAudioTracks()[0],
    camera: () => pictures.getVideoTracks()[0],

    /** Rejects when there is none, or the user does not allow it. */
    async openMicrophone() {
      if (!sound.getTracks().length) await take('audio', sound)
    },
    openCamera(): Promise<void> {
      if (pictures.getTracks().length) return Promise.resolve()
      return (opening ??= take('video', pictures).finally(() => (opening = undefined)))
    },
    closeMicrophone: () => release(sound),
    closeCamera: () => release(pictures),

    /** The other camera of a phone that has two; phones open one at a time. */
    async turnAround() {
      const cameras = (await navigator.mediaDevices.enumerateDevices()).filter(
        ({ kind }) => kind === 'videoinput',
      )
      if (cameras.length < 2 || !pictures.getTracks().length) return
      release(pictures)
      const before = facing
      facing = facing === 'user' ? 'environment' : 'user'
      await take('video', pictures).catch(() => {
        facing = before
        return take('video', pictures)
      })
    },

    stop() {
      isOver = true
      release(sound)
      release(pictures)
    },
  }
}

export type Media = ReturnType<typeof createMedia>
