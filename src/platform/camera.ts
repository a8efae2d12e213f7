import { notice } from './feedback'
import { duringVisit } from './foreground'

/** Phones that do not tell of a cancelled choice: when the screen is touched again and no file comes after it. */
const GRACE = 3000

function chooseFiles(attributes: Record<string, string>): Promise<File[]> {
  const input = document.createElement('input')
  const kept = Object.entries({ type: 'file', accept: 'image/*', hidden: '', ...attributes })
  kept.forEach(([name, value]) => input.setAttribute(name, value))
  document.body.append(input) // some phones forget a chooser that is not part of the page
  return new Promise<File[]>((resolve) => {
    const end = () => {
      removeEventListener('pointerdown', touched, true)
      input.remove()
      resolve([...(input.files ?? [])])
    }
    const touched = () => setTimeout(end, GRACE)
    input.addEventListener('change', end)
    input.addEventListener('cancel', end)
    addEventListener('pointerdown', touched, { capture: true, once: true })
    input.click()
  })
}

/** One new photo from the camera; undefined when the user cancels. `compressPhoto` makes it ready to send. */
export const takePhoto = (): Promise<File | undefined> =>
  duringVisit(() => chooseFiles({ capture: 'environment' })).then((files) => files[0])

/** Photos that the phone has already, at most `max`, as they are; none when the user cancels. */
export async function pickPhotos({ max = 1 } = {}): Promise<File[]> {
  const files = await duringVisit(() => chooseFiles(max > 1 ? { multiple: '' } : {}))
  if (files.length > max) void notice(`最多选择${max}张照片`)
  return files.slice(0, max)
}
