import { ref, watch } from 'vue'
import { usePage } from '@/platform/pages'

/**
 * Locks a submission from the tap on, so that it is sent once. The action tells whether it is done: after `true` the
 * lock holds until the page has been left or covered by the next one (its closing notice still shows); in every other
 * case the user can try again.
 *
 *   const { busy, run } = useSubmitLock()
 *   const send = () => run(async () => (await api…).code === 200)
 *   <van-button :loading="busy" @click="send">
 */
export function useSubmitLock() {
  const page = usePage()
  const busy = ref(false)
  let ledOn = false
  watch(page.isTop, (top) => {
    if (!top) busy.value = false
    else if (ledOn) page.setDone(false) // whoever comes back from the next page can enter more
  })

  async function run(action: () => Promise<boolean | void>) {
    if (busy.value) return
    busy.value = true
    let done: boolean | void = false
    try {
      done = await action()
    } finally {
      if (!done) busy.value = false
      ledOn = Boolean(done)
      page.setDone(ledOn)
    }
  }

  return { busy, run }
}
