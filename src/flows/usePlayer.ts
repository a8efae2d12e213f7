import { onScopeDispose, ref, watch } from 'vue'
import { notice } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { createPlayer } from '@/platform/player'

/** Plays the recording that `source` names (a file, an address or a data URL); silent once the page hides or closes. */
export function usePlayer(source: () => Blob | string | undefined) {
  const page = usePage()
  const playing = ref(false)
  const seconds = ref(0)
  const player = createPlayer({
    length: (value) => (seconds.value = value),
    end: () => (playing.value = false),
  })

  function stop() {
    player.stop()
    playing.value = false
  }

  async function toggle() {
    if (playing.value) return stop()
    playing.value = true
    await player.play().catch((error: Error) => {
      playing.value = false
      if (error.name !== 'AbortError') notice('录音无法播放') // stopped before it had begun is no failure
    })
  }

  watch(
    source,
    (recording = '', _, onCleanup) => {
      playing.value = false
      seconds.value = 0
      if (typeof recording === 'string') return player.load(recording)
      const address = URL.createObjectURL(recording)
      onCleanup(() => URL.revokeObjectURL(address))
      player.load(address)
    },
    { immediate: true },
  )
  page.onHide(stop)
  page.onUnload(stop)
  onScopeDispose(stop)

  return { playing, seconds, toggle, stop }
}
