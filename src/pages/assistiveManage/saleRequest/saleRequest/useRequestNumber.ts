import { ref, watch } from 'vue'
import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { doubtAbout } from '@/flows/steps/doubts'
import { masked } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { $storage } from '@/platform/storage'

/**
 * The number of a new request, under which the back end keeps its customers and their devices. No list has it until it is
 * submitted: `left` is that of a request whose answer was lost, or during which the phone ended the application, to be
 * gone on with. `about` names its submission.
 */
export function useRequestNumber(about: string) {
  const left = doubtAbout(about).read()?.tries.at(-1)?.clue ?? $storage.get('saleRequest')
  const number = ref(left ?? '')
  watch(number, (drawn) => $storage.set('saleRequest', drawn || undefined), { immediate: true })
  usePage().onUnload(() => $storage.remove('saleRequest'))

  /** It is drawn once; without it nothing belongs together. */
  async function draw() {
    if (number.value) return true
    const answer = await masked('加载中', () => accepted(() => api.saleRequest.getSaleOrderNum()))
    number.value = answer?.data?.orderNum ?? ''
    return !!number.value
  }

  return { number, left, draw }
}
