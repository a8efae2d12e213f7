// The server of the browser tests. They start it themselves; PORT names its port.
import { preview } from 'vite'
import { buildForTests } from './build-for-tests.js'

await buildForTests('e2e', ['field'])
await preview({ mode: 'e2e' })
