import { build, resolveConfig } from 'vite'

/** The test page of the bedside tools, below the address of an application that was built for tests. */
export const FIELD_PAGE = 'field/tests/e2e/field/index.html'

/** Builds the application as it is, and beside it the test page, which the application does not know. */
export async function buildForTests(mode) {
  const { outDir } = (await resolveConfig({ mode }, 'build', mode)).build
  await build({ mode, logLevel: 'warn' })
  await build({
    mode,
    logLevel: 'warn',
    base: '/field/',
    build: { outDir: `${outDir}/field`, rollupOptions: { input: 'tests/e2e/field/index.html' } },
  })
}
