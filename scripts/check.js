// Runs npm scripts side by side and shows what each of them printed, once it has ended: node scripts/check.js lint types
import { spawn } from 'node:child_process'

const run = (script) =>
  new Promise((resolve) => {
    const child = spawn('npm', ['run', '--silent', script], { env: { ...process.env, FORCE_COLOR: '1' } })
    const printed = []
    child.stdout.on('data', (part) => printed.push(part))
    child.stderr.on('data', (part) => printed.push(part))
    child.on('close', (code) => {
      console.log(`${code ? '✕' : '✓'} npm run ${script}`)
      process.stdout.write(Buffer.concat(printed))
      resolve(code === 0)
    })
  })

const passed = await Promise.all(process.argv.slice(2).map(run))
process.exitCode = passed.every(Boolean) ? 0 : 1
