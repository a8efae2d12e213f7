import { NoSuchPage, type PageLoader } from '@/platform/pages/stack'
import { routes } from './routes'

const known = new Set<string>(routes)

/** The code of every screen, by its file. Named in lower case: components that stand beside them begin with a capital. */
const screens = import.meta.glob('./pages/**/[a-z]*.vue') as Record<string, PageLoader>

/** The screens beside one and below it in the folders: what can be reached from there. */
export function screensNear(path: string): string[] {
  const folder = `.${path.slice(0, path.lastIndexOf('/') + 1)}`
  return Object.keys(screens).flatMap((file) =>
    file.startsWith(folder) ? file.slice('.'.length, -'.vue'.length) : [],
  )
}

export function loadScreen(path: string) {
  if (!known.has(path)) throw new NoSuchPage(path)
  return screens[`.${path}.vue`]!()
}
