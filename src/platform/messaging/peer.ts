import type { Media } from './media'

export interface Signal {
  description?: RTCSessionDescriptionInit
  candidate?: RTCIceCandidateInit
}

/** The way on which sound and pictures travel between the two phones: the caller offers it, this side answers. */
export function createPeer(media: Media, send: (signal: Signal) => void, failed: () => void) {
  const peer = new RTCPeerConnection()
  const friend = new MediaStream()
  const speaker = new Audio()
  speaker.autoplay = true
  speaker.srcObject = friend

  peer.addEventListener(
    'icecandidate',
    ({ candidate }) => candidate && send({ candidate: candidate.toJSON() }),
  )
  peer.addEventListener('connectionstatechange', () => peer.connectionState === 'failed' && failed())
  peer.addEventListener('track', ({ track }) => friend.addTrack(track))

  /** Sends what the phone hears and sees now; nothing in place of a camera that is off. */
  async function sendMedia() {
    const tracks = { audio: media.microphone(), video: media.camera() }
    await Promise.all(
      peer
        .getTransceivers()
        .map(({ sender, receiver }) =>
          sender.replaceTrack(tracks[receiver.track.kind as 'audio' | 'video'] ?? null),
        ),
    )
  }

  let hearing: Promise<unknown> = Promise.resolve()

  async function take({ description, candidate }: Signal) {
    if (candidate) return peer.addIceCandidate(candidate)
    if (!description) return
    await peer.setRemoteDescription(description)
    for (const way of peer.getTransceivers()) way.direction = 'sendrecv'
    await sendMedia()
    await peer.setLocalDescription()
    send({ description: peer.localDescription!.toJSON() })
  }

  return {
    friend,
    speaker,
    sendMedia,
    /** One after another: a candidate can only follow its description. */
    hear(signal: Signal) {
      hearing = hearing.then(() => take(signal)).catch((error) => console.error('call:', error))
    },
    close() {
      peer.close()
      speaker.srcObject = null
    },
  }
}

export type Peer = ReturnType<typeof createPeer>
