import { pressBack } from './pages/history'
import { AWAY } from './taps'

/**
 * What lies over the page takes all touches, but no keys. So with a keyboard, Tab goes round within what lies on top, Enter
 * works nothing behind it, and Escape does what the phone's back key does.
 */
const COVERS = '.van-popup, .layer, .above'
/** Without the options of a wheel: the focus would turn it, and choose nothing. */
const CONTROLS = 'a[href], button, input, select, textarea, [tabindex]:not(.van-picker-column__item)'
const KEYS = ['Tab', 'Enter', ' ', 'Escape']

const isShown = (element: Element) => element.getClientRects().length > 0 && !element.closest('[inert]')
const heightOf = (cover: Element) => Number(getComputedStyle(cover).zIndex)

const topCover = () =>
  [...document.querySelectorAll(COVERS)]
    .filter((cover) => isShown(cover) && !cover.matches(AWAY))
    .sort((one, other) => heightOf(one) - heightOf(other))
    .at(-1)

/** What Tab leads to, or Shift and Tab. */
function neighbour(cover: Element, focused: HTMLElement, isBack: boolean) {
  const controls = [...cover.querySelectorAll<HTMLElement>(CONTROLS)].filter(
    (control) => control.tabIndex >= 0 && !control.matches(':disabled') && isShown(control),
  )
  const index = controls.indexOf(focused)
  return isBack ? controls.at(Math.max(index, 0) - 1) : (controls[index + 1] ?? controls[0])
}

/** Where the focus was in the page before it went over to what covers that. */
let left: HTMLElement | undefined

/** Whether the key has done its work. */
function takes({ key, shiftKey }: KeyboardEvent): boolean {
  const focused = document.activeElement as HTMLElement
  const isInPage = focused !== document.body && !focused.closest(COVERS)
  const cover = topCover()
  if (!cover) {
    const place = left
    left = undefined
    if (key !== 'Tab' || isInPage) return false
    place?.focus()
    return document.activeElement === place
  }
  if (isInPage) left = focused
  if (key === 'Escape') pressBack()
  else if (key === 'Tab') neighbour(cover, focused, shiftKey)?.focus()
  else return focused === cover || !cover.contains(focused)
  return true
}

export function guardKeys() {
  const press = (event: KeyboardEvent) => {
    if (event.isComposing || !KEYS.includes(event.key) || !takes(event)) return
    event.preventDefault()
    event.stopPropagation()
  }
  addEventListener('keydown', press, true)
}
