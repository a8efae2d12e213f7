import { usePageFrame } from '@/flows/usePageFrame'
import { notice } from '@/platform/feedback'

/** Says why a form cannot be sent, in sight of the first part whose head tells that it lacks something. */
export function useLackNotice() {
  const frame = usePageFrame()
  return (text: string) => {
    frame.value?.querySelector('.lack')?.scrollIntoView({ behavior: 'smooth', block: 'center' })
    void notice(text)
  }
}
