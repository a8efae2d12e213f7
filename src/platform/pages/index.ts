export { above, back, fetchAhead, open, stack, topPage } from './stack'
export type { OpenMode, PageEntry, PageLoader } from './stack'
export { ask, pageKey, toUrl, usePage } from './page'
export type { Page, Question } from './page'
