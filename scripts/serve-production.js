// Builds the application as a provider does, for a service at another address, and serves it with the headers that the
// README names: SERVICE=http://localhost:5300 PORT=5301 node scripts/serve-production.js
import { createReadStream, existsSync, readFileSync, statSync } from 'node:fs'
import { createServer } from 'node:http'
import { extname, join } from 'node:path'
import { build, loadEnv } from 'vite'
import { contentPolicy } from './contentPolicy.js'

/**
 * An unset `PORT` gives NaN, and that falls back to 5301 just as 0 does.
 */
const port = Number(process.env.PORT) || 5301
const service = process.env.SERVICE ?? 'http://localhost:5300'
const samples = loadEnv('demo', process.cwd(), 'VITE_')
/**
 * The order matters: the addresses below replace those of the demo settings, while the other
 * samples stay.
 */
const settings = {
  ...samples,
  VITE_BASE_URL: `${service}/api`,
  VITE_IMAGE_SERVER: `${service}/api`,
  VITE_INFLUX_URL: `${service}/influx`,
  VITE_MESSAGING_HOST: `${service}/messaging`,
  VITE_HEALTH_DEVICE_URL: `${service}/health-device`,
  VITE_BACK_OFFICE: service,
  VITE_MAP_URL: `${service}/map-service`,
  VITE_MAP_TILES: `${service}/map-service/tile/{z}/{x}/{y}`,
}
// Must come before the build, since Vite prefers variables of the process to those of its env
// files.
Object.assign(process.env, settings)

/**
 * The port is in the name, so that servers on two ports do not overwrite each other's build.
 */
const folder = `node_modules/.cache/production-${port}`
await build({ mode: 'production', logLevel: 'error', build: { outDir: folder, emptyOutDir: true } })

const TYPES = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.wasm': 'application/wasm',
  '.webmanifest': 'application/manifest+json',
}
/**
 * Made from the same settings as the build, so the hosts that the pages ask are the ones that the
 * header allows.
 */
const policy = contentPolicy(readFileSync('index.html', 'utf8'), settings)
createServer((request, response) => {
  const path = join(folder, new URL(request.url, 'http://host').pathname)
  // A path without a file, such as `/pages/ranking/ranking`, gets `index.html` with status 200,
  // and so does a folder or a missing script.
  const file = existsSync(path) && statSync(path).isFile() ? path : join(folder, 'index.html')
  const type = TYPES[extname(file)] ?? 'application/octet-stream'
  response.writeHead(200, { 'content-type': type, 'content-security-policy': policy })
  createReadStream(file).pipe(response)
}).listen(port, () => console.log(`The production build: http://localhost:${port}/`))
