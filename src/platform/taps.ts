/**
 * The second tap of a double tap, and that of somebody who has lost patience, is meant for what stood there before. So
 * whenever a page, a pop-up or a cover comes or goes, an invisible shield stands for a moment where the screen was
 * touched last. Every other place reacts at once, and so does this one to whoever has seen what is there now. The same
 * holds where a button goes with what it was tapped to remove, and the next one of its kind moves up.
 *
 * What comes long after the last touch takes the user by surprise: for that moment nothing reacts.
 */
const LAYERS = '.page-frame, .van-popup, .van-overlay, .layer'
/** Those that stand there and don't show, or are on their way out. */
export const AWAY = '.covered, .mask:not(.blocked), [class*="-leave-"], [style*="display: none"]'

/** Phones take two taps within 300 ms for a double tap, and nobody sees something new and taps it sooner. */
const MOMENT = 350
/** A finger that taps again hits the same place, give or take some pixels. */
const SIZE = 60
const SURPRISE = 1000

const shield = document.createElement('div')
shield.ariaHidden = 'true'
let touched = { x: 0, y: 0, at: -Infinity }
let tapped: Element | null = null
let lastChange = 0

/** A busy phone draws late, and the user sees nothing new before. */
const whenDrawn = (then: () => void) => requestAnimationFrame(() => requestAnimationFrame(then))

/** For what comes up without being part of the document: the phone's camera, album or dialer. */
export function holdTaps() {
  const { x, y, at } = touched
  const isSurprise = performance.now() - at > SURPRISE
  shield.style.cssText = isSurprise
    ? 'inset: 0'
    : `top: ${y - SIZE / 2}px; left: ${x - SIZE / 2}px; width: ${SIZE}px; height: ${SIZE}px; border-radius: 50%`
  Object.assign(shield.style, { position: 'fixed', zIndex: 10_000 })
  document.body.append(shield)
  const change = ++lastChange
  const lower = () => change === lastChange && shield.remove()
  whenDrawn(() => setTimeout(lower, MOMENT))
}

const shown = new WeakSet<Element>()

function hasTurned(layer: Element): boolean {
  const isShown = layer.isConnected && !layer.matches(AWAY)
  if (isShown === shown.has(layer)) return false
  if (isShown) shown.add(layer)
  else shown.delete(layer)
  return true
}

const layersIn = (node: Node) =>
  node instanceof Element ? [...(node.matches(LAYERS) ? [node] : []), ...node.querySelectorAll(LAYERS)] : []

const layersOf = ({ type, target, addedNodes, removedNodes }: MutationRecord) =>
  type === 'childList'
    ? [...addedNodes, ...removedNodes].flatMap(layersIn)
    : [target as Element].filter((element) => element.matches(LAYERS))

/** Whether the button has gone that was tapped just now. */
function isTappedAway(): boolean {
  if (!tapped || tapped.isConnected) return false
  tapped = null
  return performance.now() - touched.at < SURPRISE
}

/** What a tap turns on or opens, the second one of a double tap would turn off again. */
const SWITCHES = '[role=checkbox], [role=switch], [role=radio], [aria-pressed], [aria-expanded]'

function turnOnce() {
  let last: Element | null = null
  let at = -Infinity
  const turn = (event: MouseEvent) => {
    const target = (event.target as Element).closest(SWITCHES)
    const now = performance.now()
    if (target && target === last && now - at < MOMENT) event.stopPropagation()
    last = target
    at = now
  }
  addEventListener('click', turn, true)
}

export function guardTaps(root: Element) {
  turnOnce()
  const touch = ({ x, y, target }: PointerEvent) => {
    touched = { x, y, at: performance.now() }
    tapped = (target as Element).closest('button')
  }
  addEventListener('pointerdown', touch, true)
  new MutationObserver((changes) => {
    const turned = changes.flatMap(layersOf).filter(hasTurned)
    if (isTappedAway() || turned.length) holdTaps()
  }).observe(root, { subtree: true, childList: true, attributes: true, attributeFilter: ['class', 'style'] })
}
