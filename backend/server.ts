import type { IncomingMessage, ServerResponse } from 'node:http'
import { Readable } from 'node:stream'
import { pipeline } from 'node:stream/promises'
import type { Connect, Plugin } from 'vite'
import { mounts } from './index.ts'
import { createWorlds } from './worlds.ts'

type Answer = (request: Request) => Promise<Response>

/** Answers Node's requests by a function from a `Request` to a `Response`. */
const listener = (answer: Answer) => async (incoming: IncomingMessage, outgoing: ServerResponse) => {
  const hasBody = !['GET', 'HEAD'].includes(incoming.method ?? 'GET')
  try {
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
  } catch (error) {
    if (outgoing.headersSent) return void outgoing.destroy() // the phone or the answer went away half-way
    console.error('back end:', error)
    outgoing.writeHead(500, { 'content-type': 'application/json' })
    outgoing.end(JSON.stringify({ code: 500, msg: '' }))
  }
}

/** Mounts the local back end on the dev and preview servers: one process, one address for everything. */
export function localBackend(): Plugin {
  const listen = listener(createWorlds())
  const mount = (middlewares: Connect.Server) => {
    middlewares.use((incoming, outgoing, next) =>
      mounts.some((path) => incoming.url?.startsWith(path)) ? void listen(incoming, outgoing) : next(),
    )
  }
  return {
    name: 'local-backend',
    configureServer: (server) => mount(server.middlewares),
    configurePreviewServer: (server) => mount(server.middlewares),
  }
}

const FROM_ELSEWHERE = {
  'access-control-allow-origin': '*',
  'access-control-allow-headers': 'authorization, content-type, na',
  'access-control-allow-methods': 'GET, POST, PUT, DELETE',
  'access-control-max-age': '600',
}

/** The back end at an address of its own, as the real service is: it takes requests from every host, and names its own. */
export function loneBackend(address: string) {
  const answer = createWorlds()
  return listener(async (request) => {
    if (request.method === 'OPTIONS') return new Response(null, { status: 204, headers: FROM_ELSEWHERE })
    const response = await answer(request)
    const headers = new Headers(response.headers)
    Object.entries(FROM_ELSEWHERE).forEach(([name, value]) => headers.set(name, value))
    const isJson = headers.get('content-type')?.includes('json')
    const body = isJson ? (await response.text()).replaceAll('"/api/', `"${address}/api/`) : response.body
    return new Response(body, { status: response.status, headers })
  })
}
