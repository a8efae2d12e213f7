/** What the phone tells of itself. */
export interface SystemInfo {
  brand: string
  model: string
  pixelRatio: number
  windowWidth: number
  windowHeight: number
}

/** Android names its model between the system version and "Build" or the closing bracket. */
function modelOf(agent: string): string {
  const android = /Android[^;)]*;\s*([^;)]+?)\s*(?:Build|[;)])/.exec(agent)?.[1]
  return android ?? /\((iPhone|iPad|Macintosh|Windows|X11)/.exec(agent)?.[1] ?? ''
}

export function systemInfo(): SystemInfo {
  const model = modelOf(navigator.userAgent)
  return {
    brand: /iPhone|iPad|Macintosh/.test(model) ? 'Apple' : (model.split(/[ -]/)[0] ?? ''),
    model,
    pixelRatio: devicePixelRatio || 1,
    windowWidth: innerWidth,
    windowHeight: innerHeight,
  }
}

export const isOnline = () => navigator.onLine !== false

/** The first screen has been drawn, or nobody is looking. Browsers are idle even before that, while they wait for a frame. */
const firstDrawn = new Promise<void>((resolve) => {
  requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(resolve)))
  setTimeout(resolve, 3000)
})

/** Runs a task once the screen has nothing better to do. */
export const whenIdle = (task: () => void) =>
  void firstDrawn.then(() =>
    typeof requestIdleCallback === 'function'
      ? requestIdleCallback(task, { timeout: 3000 })
      : setTimeout(task, 500),
  )

export const restartApplication = () => location.reload()
