/* global AudioWorkletProcessor, registerProcessor */
/** Hands on the sound that comes in. It runs beside the screen's own thread, whose work would leave gaps. */
class SoundTap extends AudioWorkletProcessor {
  process([[sound]]) {
    if (sound) this.port.postMessage(sound)
    return true
  }
}
registerProcessor('sound-tap', SoundTap)
