import type { IncomingMessage, ServerResponse } from 'node:http'
import { Readable } from 'node:stream'
import { pipeline } from 'node:stream/promises'
import type { Connect, Plugin } from 'vite'
import { mounts } from './index.ts'
import { createWorlds } from './worlds.ts'

/** Mounts the local back end on the dev and preview servers: one process, one address for everything. */
export function localBackend(): Plugin {
  const answer = createWorlds()

  async function serve(incoming: IncomingMessage, outgoing: ServerResponse) {
    const hasBody = !['GET', 'HEAD'].includes(incoming.method ?? 'GET')
    const request = new Request(`http://${incoming.headers.host}${incoming.url}`, {
      method: incoming.method,
      headers: incoming.headers as Record<string, string>,
      body: hasBody ? (Readable.toWeb(incoming) as ReadableStream<Uint8Array>) : undefined,
      duplex: 'half',
    } as RequestInit)
    const response = await answer(request)
    outgoing.writeHead(response.status, Object.fromEntries(response.headers))
    outgoing.flushHeaders()
    if (response.body) await pipeline(Readable.fromWeb(response.body as never), outgoing)
    else outgoing.end()
  }

  const mount = (middlewares: Connect.Server) => {
    middlewares.use((incoming, outgoing, next) => {
      if (!mounts.some((path) => incoming.url?.startsWith(path))) return next()
      serve(incoming, outgoing).catch((error) => {
        if (outgoing.headersSent) return outgoing.destroy() // the phone or the answer went away half-way
        console.error('back end:', error)
        outgoing.writeHead(500, { 'content-type': 'application/json' })
        outgoing.end(JSON.stringify({ code: 500, msg: '' }))
      })
    })
  }

  return {
    name: 'local-backend',
    configureServer: (server) => mount(server.middlewares),
    configurePreviewServer: (server) => mount(server.middlewares),
  }
}
