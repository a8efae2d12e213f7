// Measures the built application in a phone-sized browser with a slowed processor: npm run bench [part of a name]
// Every file of scripts/bench exports `measurements`: { name, unit, target, runs, run(phone) } with a number as result.
// The median of the runs counts; the target is its upper bound.
import { readdirSync } from 'node:fs'
import { chromium } from '@playwright/test'
import { build, preview } from 'vite'
import { findChromium } from './chromium.js'
import { phoneOf } from './bench/phone.js'

const folder = new URL('./bench/', import.meta.url)
const files = readdirSync(folder).filter((name) => name.endsWith('.bench.js'))
const modules = await Promise.all(files.map((name) => import(new URL(name, folder).href)))
const wanted = modules
  .flatMap((module) => module.measurements)
  .filter(({ name }) => name.includes(process.argv[2] ?? ''))

const port = Number(process.env.PORT) || 5198
const log = console.log
console.log = () => {} // the servers' own lines
await build({ mode: 'bench', logLevel: 'error' })
const server = await preview({ mode: 'bench', logLevel: 'error', preview: { port } })
console.log = log

const browser = await chromium.launch({ executablePath: findChromium(), args: ['--js-flags=--expose-gc'] })
const rows = {}
for (const { name, unit, target, runs = 5, run } of wanted) {
  const values = []
  for (let count = 0; count < runs; count++) {
    const phone = await phoneOf(browser, `http://localhost:${port}/`)
    values.push(await run(phone))
    await phone.context.close()
  }
  const median = values.sort((a, b) => a - b)[Math.floor(values.length / 2)]
  const rounded = Math.round(median)
  rows[name] = {
    figure: `${rounded} ${unit}`,
    target: `${target} ${unit}`,
    met: rounded <= target ? 'yes' : 'NO',
  }
}
console.table(rows)
await browser.close()
await server.close()
process.exit()
