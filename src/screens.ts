import type { PageLoader } from '@/platform/pages/stack'

/** The code of every screen, by its file. Named in lower case: components that stand beside them begin with a capital. */
const screens = import.meta.glob('./pages/**/[a-z]*.vue') as Record<string, PageLoader>

/** The screen at an address, or a page that says that it is not built yet. */
export const loadScreen = (path: string) =>
  (screens[`.${path}.vue`] ?? (() => import('@/components/NotBuilt.vue')))()
