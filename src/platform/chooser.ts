import { duringVisit, onForeground } from './foreground'

function openChooser(attributes: Record<string, string>): Promise<File[]> {
  const input = document.createElement('input')
  const kept = Object.entries({ type: 'file', hidden: '', ...attributes })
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

/**
 * Opens the phone's camera, album or files, as an `<input type="file">` with these attributes does; none when the user
 * cancels. Some phones do not tell of that: the visit is over then, but what is chosen late still arrives.
 */
export function chooseFiles(attributes: Record<string, string>): Promise<File[]> {
  const files = openChooser(attributes)
  void duringVisit(() => Promise.race([files, touchedAfterReturn()]))
  return files
}
