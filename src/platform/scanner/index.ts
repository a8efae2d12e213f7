import { createVNode, render, watch } from 'vue'
import { duringVisit } from '../foreground'
import { topPage } from '../pages'
import ScannerView from './ScannerView.vue'

export interface ScanResult {
  /** The scanned text. */
  result: string
}

let scanning = false

/**
 * Opens the camera over the page and resolves with the first code found. Rejects when the user cancels, when another
 * page takes the place, and with the camera's own error when it does not open.
 */
export async function scanCode({ onlyQr = false } = {}): Promise<ScanResult> {
  if (scanning) throw new Error('a scan is running')
  scanning = true
  const page = topPage()
  const place = document.createElement('div')
  document.querySelector('#app')!.append(place)
  let letGo = () => {}

  const scan = new Promise<ScanResult>((resolve, reject) => {
    let reason: unknown = new Error('the scan was cancelled')
    const cancel = () => {
      reject(reason)
      return true
    }
    const stopWatching = watch(topPage, cancel)
    page?.backKey.push(cancel)
    letGo = () => {
      stopWatching()
      page?.backKey.splice(page.backKey.indexOf(cancel), 1)
    }
    const view = createVNode(ScannerView, {
      onlyQr,
      onFound: (result: string) => resolve({ result }),
      onFailed: (error: unknown) => (reason = error),
      onCancel: cancel,
    })
    render(view, place)
  })

  return duringVisit(() => scan).finally(() => {
    scanning = false
    letGo()
    render(null, place)
    place.remove()
  })
}
