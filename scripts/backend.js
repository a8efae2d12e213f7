// The local back end alone, as a service at an address of its own: PORT=5300 node scripts/backend.js
import { createServer } from 'node:http'
import { loadEnv, runnerImport } from 'vite'

const port = Number(process.env.PORT) || 5300
// it checks with the sample keys of the application
Object.assign(process.env, loadEnv('demo', process.cwd(), 'VITE_'))
const { module } = await runnerImport('./backend/server.ts')
createServer(module.loneBackend(`http://localhost:${port}`)).listen(port, () =>
  console.log(`The local back end: http://localhost:${port}/api`),
)
