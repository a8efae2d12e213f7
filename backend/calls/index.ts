/*
 * Puts the call exchange on HTTP. Applications send commands as JSON posts that name their client
 * and call, and the exchange pushes events back over a long event stream that each opens at
 * `connect`. One exchange is made per area, and the handlers share it.
 */
import { readFileSync } from 'node:fs'
import { open, type Area, type Call, type Handler } from '../core.ts'
import { createExchange } from './exchange.ts'

const encoder = new TextEncoder()

interface Command {
  client: string
  callId: string
}

/** The messaging service: applications stay connected, and call each other. */
export const calls: Area = () => {
  const exchange = createExchange()

  const withKey = (handler: Handler): Handler =>
    open((call: Call) =>
      call.query.key === process.env.VITE_MESSAGING_KEY ? handler(call) : new Response('', { status: 401 }),
    )
  // `Object` turns a missing body into an empty object, so that the commands can take it apart. A
  // command without a result answers null, because JSON would drop an undefined `answer`.
  const command = <Body>(act: (body: Command & Body) => unknown) =>
    withKey(({ body }) => ({ answer: act(Object(body) as Command & Body) ?? null }))

  /** The other phone: a page to call the application from. */
  const page = (name: string, type: string) =>
    open(() => {
      // Read anew at each request, so a changed page shows without a restart.
      const text = readFileSync(new URL(`./phone/${name}`, import.meta.url), 'utf8')
      const content = text.replace('{{key}}', process.env.VITE_MESSAGING_KEY ?? '')
      return new Response(content, { headers: { 'content-type': `${type}; charset=utf-8` } })
    })

  return {
    'GET /messaging/connect': withKey(({ query: { client = '', id = '', name = '', avatar = '' } }) => {
      // `start` runs while the stream is being constructed and puts the real function here;
      // `cancel` looks it up when the browser leaves.
      let close = () => {}
      const stream = new ReadableStream<Uint8Array>({
        start(controller) {
          const write = (text: string) => controller.enqueue(encoder.encode(text))
          // A line that begins with a colon is a comment in an event stream, so no listener hears
          // it.
          write(': connected\n\n')
          close = exchange.connect(client, { id, name, avatar }, (event, data) =>
            write(`event: ${event}\ndata: ${JSON.stringify(data)}\n\n`),
          )
        },
        cancel: () => close(),
      })
      return new Response(stream, { headers: { 'content-type': 'text/event-stream' } })
    }),
    'POST /messaging/accept': command(({ client, callId }) => exchange.accept(client, callId)),
    'POST /messaging/end': command(({ client, callId }) => exchange.end(client, callId)),
    'POST /messaging/signal': command<{ data: object }>(({ client, callId, data }) =>
      exchange.signal(client, callId, data),
    ),
    'POST /messaging/mute': command<{ micMuted?: boolean; cameraMuted?: boolean }>(
      ({ client, callId, ...muted }) => exchange.mute(client, callId, muted),
    ),

    'GET /messaging/phone': page('phone.html', 'text/html'),
    'GET /messaging/phone.js': page('phone.js', 'text/javascript'),
    'GET /messaging/people': withKey(() => exchange.people()),
    'POST /messaging/call': command<{ to: string; mediaType: 0 | 1; ringsFor?: number }>(
      ({ client, to, mediaType, ringsFor }) => exchange.call(client, to, mediaType, ringsFor),
    ),
  }
}
