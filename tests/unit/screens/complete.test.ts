/*
 * Keeps the screen files, the routes and the test tables in step: files and routes must match
 * exactly, and each file's route must appear in some table beside this test.
 */
import { expect, test } from 'vitest'
import { routes } from '@/routes'

/**
 * Only file names that begin with a small letter count as screens. `/src/pages/mine/changePwd.vue`
 * becomes `/pages/mine/changePwd`.
 */
const built = Object.keys(import.meta.glob('/src/pages/**/[a-z]*.vue')).map((file) =>
  file.slice('/src'.length, -'.vue'.length),
)
/**
 * The tables are read as plain text, so none of their tests run here.
 */
const tables = import.meta.glob<string>('./*.test.ts', { eager: true, query: '?raw', import: 'default' })

test('every address has a screen, and every screen an address', () => {
  expect([...built].sort()).toEqual([...routes].sort())
})

test('every screen has a row that opens it', () => {
  const rows = Object.values(tables).join('\n')
  // The quotes are part of the search: they keep a route from matching inside a longer one, and a
  // table must write its routes in single quotes.
  const missing = built.filter((route) => !rows.includes(`'${route}'`))
  if (missing.length) {
    expect.fail(`Add these screens to the tables in tests/unit/screens, with the query and the account that their
real opening has:\n\n${missing.join('\n')}`)
  }
})
