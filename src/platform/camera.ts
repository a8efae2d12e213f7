import { notice } from './feedback'
import { duringVisit, onForeground } from './foreground'
import { prepareWorker } from './photo'

function openChooser(attributes: Record<string, string>): Promise<File[]> {
  const input = document.createElement('input')
  const kept = Object.entries({ type: 'file', accept: 'image/*', hidden: '', ...attributes })
  kept.forEach(([name, value]) => input.setAttribute(name, value))
  document.body.append(input) // some phones forget a chooser that is not part of the page
  return new Promise((resolve) => {
    const end = () => {
      input.remove()
      resolve([...(input.files ?? [])])
    }
    input.addEventListener('change', end)
    input.addEventListener('cancel', end)
    input.click()
  })
}

const touchedAfterReturn = () =>
  new Promise<void>((resolve) => {
    const stop = onForeground(() => {
      stop()
      addEventListener('pointerdown', () => resolve(), { capture: true, once: true })
    })
  })

/** Some phones do not tell of a cancelled choice. The visit is over then, but what is chosen late still arrives. */
function chooseFiles(attributes: Record<string, string>): Promise<File[]> {
  const files = openChooser(attributes)
  prepareWorker()
  void duringVisit(() => Promise.race([files, touchedAfterReturn()]))
  return files
}

/** One new photo from the camera; undefined when the user cancels. `compressPhoto` makes it ready to send. */
export const takePhoto = (): Promise<File | undefined> =>
  chooseFiles({ capture: 'environment' }).then((files) => files[0])

/** Photos that the phone has already, at most `max`, as they are; none when the user cancels. */
export async function pickPhotos({ max = 1 } = {}): Promise<File[]> {
  const files = await chooseFiles(max > 1 ? { multiple: '' } : {})
  if (files.length > max) void notice(`最多选择${max}张照片`)
  return files.slice(0, max)
}
