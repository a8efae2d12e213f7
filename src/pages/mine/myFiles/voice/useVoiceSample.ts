import { ref, shallowRef } from 'vue'
import { useRecorder } from '@/flows/useRecorder'
import type { Recording } from '@/platform/recorder'

export const MAX_SECONDS = 60

/** A recording of the user's voice, made by start and stop. */
export function useVoiceSample() {
  const recorder = useRecorder({ maxMs: MAX_SECONDS * 1000 })
  const sample = shallowRef<Recording>()
  /** Another one for each recording: what was recorded for a sample that has been given up comes too late. */
  const round = ref(0)

  async function toggle() {
    if (recorder.busy) return recorder.stop()
    const own = ++round.value
    const recording = await recorder.start()
    if (own === round.value) sample.value = recording
  }

  function discard() {
    round.value++
    recorder.stop()
    sample.value = undefined
  }

  return { recorder, sample, toggle, discard }
}
