// Measures the built application in a phone-sized browser with a slowed processor: npm run bench [part of a name]
//
// Every file of scripts/bench exports `measurements`: { name, unit, target, runs, run(phone) } with a number as result;
// the target is its upper bound. A time also names what it stands beside, as `against`: both are measured in turn, and
// the target is how many times as long it may take. On a busy machine both are slow. The quickest run counts: what else
// the machine does only adds to the others.
import { readdirSync } from 'node:fs'
import { chromium } from '@playwright/test'
import { preview } from 'vite'
import { references } from './bench/references.js'
import { phoneOf } from './bench/phone.js'
import { buildForTests } from './build-for-tests.js'
import { findChromium } from './chromium.js'

const folder = new URL('./bench/', import.meta.url)
const files = readdirSync(folder).filter((name) => name.endsWith('.bench.js'))
const modules = await Promise.all(files.map((name) => import(new URL(name, folder).href)))
const wanted = modules
  .flatMap((module) => module.measurements)
  .filter(({ name }) => name.includes(process.argv[2] ?? ''))

console.log(`${wanted.length} to measure, after a build`)
const port = Number(process.env.PORT) || 5198
const log = console.log
console.log = () => {} // the servers' own lines
await buildForTests('bench', ['bare', 'field'])
const server = await preview({ mode: 'bench', logLevel: 'error', preview: { port } })
console.log = log

const browser = await chromium.launch({ executablePath: findChromium(), args: ['--js-flags=--expose-gc'] })

async function measure(run) {
  const phone = await phoneOf(browser, `http://localhost:${port}/`)
  const value = await run(phone)
  await phone.context.close()
  return value
}

for (const [index, { name, unit, target, against, runs = 5, run }] of wanted.entries()) {
  const [values, plain] = [[], []]
  for (let count = 0; count < runs; count++) {
    if (against) plain.push(await measure(references[against]))
    values.push(await measure(run))
  }
  const figure = Math.min(...values)
  const beside = Math.min(...plain)
  const result = against ? figure / beside : figure
  const measured = `${Math.round(figure)} ${unit}`
  const told = against
    ? `${measured} beside ${Math.round(beside)} ${unit} (${against}): ${result.toFixed(2)} times, at most ${target}`
    : `${measured}, at most ${target}`
  console.log(`${result <= target ? '✓' : '✕'} ${index + 1}/${wanted.length} ${name}: ${told}`)
}
await browser.close()
await server.close()
process.exit()
