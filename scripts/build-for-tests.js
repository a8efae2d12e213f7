import { build, resolveConfig } from 'vite'

/** Pages for tests and measurements alone, each built by itself: the application does not know them. */
const PAGES = {
  /** The tools that nurses use at the bedside. */
  field: 'tests/e2e/field/index.html',
  /** As little as a page can be. */
  bare: 'scripts/bench/bare/index.html',
}

/** Where a page stands beside the application. */
export const addressOf = (page) => `/${page}/${PAGES[page]}`

/** Builds the application as it is, and some of the pages beside it. */
export async function buildForTests(mode, pages) {
  // without its last word the settings would be read, and all of this built, for development
  const { outDir } = (await resolveConfig({ mode }, 'build', mode, 'production')).build
  await build({ mode, logLevel: 'error' })
  for (const page of pages) {
    const input = PAGES[page]
    await build({
      mode,
      logLevel: 'error',
      base: `/${page}/`,
      build: { outDir: `${outDir}/${page}`, rollupOptions: { input } },
    })
  }
}
