import type { PageLoader } from '@/platform/pages'
import { routes } from './routes'

// Screens are named in lower case; components that stand beside them begin with a capital.
const screens = import.meta.glob(['./pages/**/[a-z]*.vue', '!./pages/login/index.vue']) as Record<
  string,
  PageLoader
>
const known = new Set<string>(routes)

/** A screen's code; that of a page which says so when the screen is not built yet. Nothing for an unknown route. */
export async function loadScreen(path: string) {
  if (!known.has(path)) return void console.error(`no such page: ${path}`)
  return (screens[`.${path}.vue`] ?? (() => import('@/components/NotBuilt.vue')))()
}
